import * as alertes from '../src/platform/alertes';
import { coffreSecret } from '../src/platform/coffreSecret';
import { demander } from '../src/platform/dialogue';
import { adresse, fichiers } from '../src/platform/fichiers';
import { magasin } from '../src/platform/magasin';
import { partager } from '../src/platform/partage';
import { imprimerPdf } from '../src/platform/pdf';

const couche = {
  adresse,
  alertes,
  coffreSecret,
  demander,
  fichiers,
  imprimerPdf,
  magasin,
  partager,
};

declare global {
  /** The platform layer, in the hands of the road that tries it. */
  var plateforme: typeof couche;
}

globalThis.plateforme = couche;
