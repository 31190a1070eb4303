import { useEffect } from 'react';
import { useAller } from '../core/navigation/useAller';
import { ROUTES } from '../core/routes';
import { useAdministrateur } from '../core/session/useAdministrateur';
import { PileEcrans } from './PileEcrans';

/** Sends everybody but an administrator to the profile tab. */
export function AdminLayout() {
  const administrateur = useAdministrateur();
  const aller = useAller();
  useEffect(() => {
    if (!administrateur) aller(ROUTES.moi);
  }, [administrateur, aller]);
  return administrateur ? <PileEcrans /> : null;
}
