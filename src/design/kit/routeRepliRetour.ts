import { ROUTES } from '../../core/routes';

/** Where "back" leads when the app was opened on this path and has no history. */
export function routeRepliRetour(chemin: string | null | undefined) {
  const [sansSuite = ''] = (chemin ?? '').split(/[?#]/);
  const [premier] = sansSuite.split('/').filter((morceau) => morceau && !/^\(.*\)$/.test(morceau));
  return premier === 'moi' || premier === 'admin' ? ROUTES.moi : ROUTES.accueil;
}
