import { estAdministrateur } from './acces';
import { imprimer } from './impression';
import { recevoirLot } from './mesures';
import { OFFRES } from './offres';
import { lireManifeste, lirePaquet } from './versionAppli';

/** What a route is given. `signal` fires when nobody waits for the answer any more. */
export type Demande = Readonly<{
  url: URL;
  corps: Buffer;
  /** The access token that came along. */
  jeton: string | null;
  signal: AbortSignal;
}>;

export type Reponse = Readonly<{ statut: number; type: string; corps: Buffer | string }>;

export type Route = Readonly<{
  /** The largest body taken, in bytes; a route without it takes none. */
  corpsMax?: number;
  /** Only the app in a browser may ask: a phone does the same by itself. */
  navigateurSeul?: true;
  repondre: (demande: Demande) => Promise<Reponse> | Reponse;
}>;

export function json(valeur: unknown, statut = 200): Reponse {
  return { statut, type: 'application/json', corps: JSON.stringify(valeur) };
}

/** A model would do it. This server has none, and never pretends. */
function sansModele(quoi: string, corpsMax: number): Route {
  const erreur = `Ce serveur d’essai ne sait pas ${quoi}.`;
  return { corpsMax, repondre: () => json({ erreur }, 503) };
}

/** Every call of the server, by method and path; "*" stands for the path's last name. */
export const ROUTES: Readonly<Record<string, Route>> = {
  'GET /sante': { repondre: () => json({ etat: 'ok' }) },
  'POST /pdf': {
    navigateurSeul: true,
    corpsMax: 20_000_000,
    repondre: async ({ corps, signal }) => {
      const pdf = await imprimer(corps.toString('utf8'), signal);
      return { statut: 200, type: 'application/pdf', corps: pdf };
    },
  },

  'GET /financement': {
    repondre: async ({ url, jeton }) => {
      const brouillons = url.searchParams.has('brouillons') && (await estAdministrateur(jeton));
      const offres = OFFRES.filter(
        ({ statut_publication }) => brouillons || statut_publication !== 'brouillon',
      );
      return json({ lu_le: new Date().toISOString(), offres });
    },
  },
  'POST /mesures': {
    corpsMax: 100_000,
    // A batch that is refused does not come again.
    repondre: ({ corps }) =>
      recevoirLot(corps.toString('utf8')) ? json({}) : json({ erreur: 'lot illisible' }, 400),
  },

  'GET /appli/version': { repondre: async () => json(await lireManifeste()) },
  'GET /telechargements/*': {
    repondre: async () => {
      const corps = await lirePaquet();
      const type = 'application/vnd.android.package-archive';
      return corps ? { statut: 200, type, corps } : json({ erreur: 'lance « npm run apk »' }, 404);
    },
  },

  'POST /transcrire': sansModele('écrire un vocal', 20_000_000),
  'POST /extraire': sansModele('lire un récit', 1_000_000),
  'POST /extraire-image': sansModele('lire une photo', 3_000_000),
  'POST /rediger': sansModele('récrire un texte', 1_000_000),
};
