import { useEffect, useState } from 'react';
import { useSession } from './FournisseurSession';
import { aLeRole, ROLE_ADMIN, rolesSiValide } from './jetons';

/**
 * Whether an administrator is signed in. Her role ends with each access token, every few minutes: she
 * keeps it until a new token lacks it.
 */
export function useAdministrateur(): boolean {
  const dit = useSession((s) => s.aLeRole(ROLE_ADMIN));
  const sub = useSession((s) => (s.etat === 'connecte' ? (s.utilisateur?.sub ?? null) : null));
  const jetonAcces = useSession((s) => s.jetonAcces);
  const [connu, setConnu] = useState<{ readonly sub: string | null; readonly admin: boolean }>();

  if (dit && (connu?.sub !== sub || !connu.admin)) setConnu({ sub, admin: true });
  const enDoute = !dit && sub !== null && connu?.sub === sub && connu.admin;
  useEffect(() => {
    if (!enDoute) return;
    let vivant = true;
    void jetonAcces().then((jeton) => {
      const roles = rolesSiValide(jeton);
      if (vivant && roles) setConnu({ sub, admin: aLeRole(roles) });
    });
    return () => {
      vivant = false;
    };
  }, [enDoute, jetonAcces, sub]);

  return dit || enDoute;
}
