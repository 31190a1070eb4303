/** The calls to the app's server about the enterprise platform. None fails: each gives what came of it. */
import { avecDelai } from '../core/server/requete';
import { signalerFaute } from '../core/signaler';
import { estFiche, texteOu } from '../core/storage/fiche';
import {
  lireEtatServeur,
  type CorpsAccords,
  type CorpsPdf,
  type CorpsProjet,
  type EtatServeur,
} from './protocole';

export const DELAI_SUIVI_MS = 15_000;
export const DELAI_PDF_MS = 60_000;
/** She waits for this one. */
export const DELAI_ARRET_MS = 8000;

export interface ConfigSuivi {
  readonly base: string;
  /** The user's own access token, which only the default server may have. */
  readonly jeton: string;
  readonly delaiMs?: number;
  readonly annulation?: AbortSignal;
}

export interface ReponseSuivi<Donnees = unknown> {
  readonly ok: boolean;
  /** Null when no answer came. */
  readonly statut: number | null;
  /** The server's word for what is wrong. */
  readonly code: string | null;
  readonly donnees: Donnees | null;
  /** The wait that the server asks for, in seconds. */
  readonly retryApresS: number | null;
}

/** What a refusal says of the account itself. Another 404 may be a page that stands in the server's place. */
export function motSurLeCompte({ statut, code }: ReponseSuivi): 'inerte' | 'introuvable' | null {
  if (statut === 403 && code === 'compte_non_pris_en_charge') return 'inerte';
  return statut === 404 && code === 'introuvable' ? 'introuvable' : null;
}

/** Of a request that was taken. Nothing depends on it. */
export interface Resultat {
  readonly resultat: string | null;
}

export function lireSuivi(config: ConfigSuivi): Promise<ReponseSuivi<EtatServeur>> {
  return appeler(config, 'GET', '/suivi-qv', null, lireEtatServeur);
}

export function envoyerAccords(
  config: ConfigSuivi,
  corps: CorpsAccords,
): Promise<ReponseSuivi<Resultat>> {
  return appeler(config, 'PUT', '/suivi-qv/accords', corps, lireResultat);
}

export function declarerProjet(
  config: ConfigSuivi,
  projetId: string,
  corps: CorpsProjet,
): Promise<ReponseSuivi<Resultat>> {
  return appeler(config, 'PUT', cheminProjet(projetId), corps, lireResultat);
}

export function confierPdf(
  config: ConfigSuivi,
  projetId: string,
  corps: CorpsPdf,
): Promise<ReponseSuivi<Resultat>> {
  const avecTemps = { delaiMs: DELAI_PDF_MS, ...config };
  return appeler(avecTemps, 'PUT', `${cheminProjet(projetId)}/pdf`, corps, lireResultat);
}

function cheminProjet(projetId: string): string {
  return `/suivi-qv/projets/${encodeURIComponent(projetId)}`;
}

function lireResultat(contenu: unknown): Resultat {
  return { resultat: estFiche(contenu) ? texteOu(contenu.resultat, null) : null };
}

const SANS_REPONSE = { ok: false, statut: null, code: null, donnees: null, retryApresS: null };

/** What `lire` makes nothing of was not answered, whatever the status says. */
export async function appeler<Donnees>(
  { base, jeton, delaiMs = DELAI_SUIVI_MS, annulation }: ConfigSuivi,
  method: 'GET' | 'PUT',
  chemin: string,
  corps: object | null,
  lire: (contenu: unknown) => Donnees | null,
): Promise<ReponseSuivi<Donnees>> {
  try {
    return await avecDelai(
      delaiMs,
      async (signal) => {
        const reponse = await fetch(base.replace(/\/+$/, '') + chemin, {
          method,
          headers: {
            Authorization: `Bearer ${jeton}`,
            ...(corps && { 'Content-Type': 'application/json' }),
          },
          ...(corps && { body: JSON.stringify(corps) }),
          // Her facts and her plan go to no other host.
          redirect: 'error',
          signal,
        });
        const contenu = lireJson(await reponse.text());
        if (reponse.ok && contenu === undefined) return SANS_REPONSE;
        const donnees = reponse.ok ? lire(contenu) : null;
        return {
          ok: donnees !== null,
          statut: reponse.status,
          code: !reponse.ok && estFiche(contenu) ? texteOu(contenu.erreur, null) : null,
          donnees,
          retryApresS: secondesDemandees(reponse.headers.get('Retry-After')),
        };
      },
      annulation,
    );
  } catch (erreur) {
    signalerFaute(erreur);
    return SANS_REPONSE;
  }
}

/** Undefined for a page: a Wi-Fi that asks for a sign-in puts one in the place of every answer. */
function lireJson(texte: string): unknown {
  try {
    return texte.trim() === '' ? null : JSON.parse(texte);
  } catch {
    return undefined;
  }
}

/** The header holds seconds, or a date. */
function secondesDemandees(entete: string | null): number | null {
  if (entete === null) return null;
  if (/^\d+$/.test(entete)) return Number(entete);
  const reste = (Date.parse(entete) - Date.now()) / 1000;
  return Number.isFinite(reste) ? Math.max(0, Math.ceil(reste)) : null;
}
