import { json, type Route, type Routes } from './route';

/** A model would do it. This server has none, and never pretends: a road tells what to answer. */
function sansModele(quoi: string, corpsMax: number): Route {
  const erreur = `Ce serveur d’essai ne sait pas ${quoi}.`;
  return { corpsMax, repondre: () => json({ erreur }, 503) };
}

export const routesModele: Routes = {
  'POST /transcrire': sansModele('écrire un vocal', 20_000_000),
  'POST /extraire': sansModele('lire un récit', 1_000_000),
  'POST /extraire-image': sansModele('lire une photo', 3_000_000),
  'POST /rediger': sansModele('récrire un texte', 1_000_000),
};
