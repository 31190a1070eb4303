/*
 * Keeps a group of screens for administrators: the role read from the session decides both what is
 * drawn and whether the user is sent elsewhere.
 */
import { useEffect } from 'react';
import { useAller } from '../core/navigation/useAller';
import { ROUTES } from '../core/routes';
import { useSession } from '../core/session/useSession';
import { ROLE_ADMIN } from '../core/session/jetons';
import { PileEcrans } from './PileEcrans';

/** Sends everybody but an administrator to the profile tab. */
export function AdminLayout() {
  const administrateur = useSession((s) => s.aLeRole(ROLE_ADMIN));
  const aller = useAller();
  // Moving to another route must wait until the drawing is done. It also runs if the role is lost
  // while the screens are open.
  useEffect(() => {
    if (!administrateur) aller(ROUTES.moi);
  }, [administrateur, aller]);
  return administrateur ? <PileEcrans /> : null;
}
