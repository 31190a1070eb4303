import { useRouter } from 'expo-router';
import { useEffect } from 'react';
import { ROUTES } from '../core/routes';

/** Where the sign-in page comes back to. The session has the answer already: this only leaves. */
export function RetourConnexion() {
  const router = useRouter();
  useEffect(() => {
    if (router.canGoBack()) router.back();
    else router.replace(ROUTES.moi);
  }, [router]);
  return null;
}
