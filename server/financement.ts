/*
 * Serves the offers, stamped with the time of the answer.
 */
import { estAdministrateur } from './acces';
import { OFFRES } from './offres';
import { json, type Routes } from './route';

export const routesFinancement: Routes = {
  'GET /financement': {
    repondre: async ({ url, jeton }) => {
      // Presence alone counts, so `?brouillons=0` asks for drafts too; without the parameter, the
      // token is not checked.
      const brouillons = url.searchParams.has('brouillons') && (await estAdministrateur(jeton));
      const offres = OFFRES.filter(
        ({ statut_publication }) => brouillons || statut_publication !== 'brouillon',
      );
      return json({ lu_le: new Date().toISOString(), offres });
    },
  },
};
