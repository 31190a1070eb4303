/*
 * Checks that the whole first segment decides, so '/moins' is not '/moi', and that a query does
 * not count.
 */
import { ROUTES } from '../../core/routes';
import { routeRepliRetour } from './routeRepliRetour';

test.each([
  [ROUTES.reglagesLangue, ROUTES.moi],
  ['/moi?onglet=1', ROUTES.moi],
  ['//admin#offres', ROUTES.moi],
  ['/moins', ROUTES.accueil],
  ['/document?retour=/moi', ROUTES.accueil],
  ['/(onglets)', ROUTES.accueil],
  [undefined, ROUTES.accueil],
])('back from %s leads to %s', (chemin, attendu) => expect(routeRepliRetour(chemin)).toBe(attendu));
