import { compteDe } from './acces';
import { routesAdministration } from './administration';
import { routesFinancement } from './financement';
import { routesImpression } from './impression';
import { routesMesures } from './mesures';
import { routesModele } from './modele';
import { json, type Routes } from './route';
import { creerSuiviQv } from './suiviQv';
import { routesVersion } from './versionAppli';

/** Every call of the server. Each feature answers its own, in a file of its own. */
export const ROUTES: Routes = {
  'GET /sante': { repondre: () => json({ etat: 'ok' }) },
  ...routesImpression,
  ...routesFinancement,
  ...routesMesures,
  ...creerSuiviQv(compteDe),
  ...routesVersion,
  ...routesModele,
  ...routesAdministration,
};
