import { useRouter } from 'expo-router';
import { useEffect } from 'react';
import { useAller } from '../core/navigation/useAller';
import { ROUTES } from '../core/routes';

/** Where the sign-in page comes back to. The session has the answer already: this only leaves. */
export function RetourConnexion() {
  const router = useRouter();
  const aller = useAller();
  useEffect(() => {
    if (router.canGoBack()) router.back();
    else aller(ROUTES.moi);
  }, [router, aller]);
  return null;
}
