/** Finds what the phone holds of the tracking, also as an older version left it. */
import type { Ecritures } from '../core/storage/ecritures';
import { estFiche, texteOu } from '../core/storage/fiche';
import { lireDeuxFois, valeurLue, type Lecture } from '../core/storage/stockage';
import {
  CLE_SUIVI,
  relirePart,
  relireSuivi,
  SUIVI_PERDU,
  SUIVI_VIDE,
  type SuiviStocke,
} from './stockeSuivi';

export interface Ouverture {
  readonly stocke: SuiviStocke;
  /** False when some of it could not be read: it may be there still, and only her own answer replaces it. */
  readonly lu: boolean;
  /** Keys of an older version are still there. */
  readonly restes: boolean;
}

export type EcrituresSuivi = Pick<Ecritures, 'lire' | 'ecrire' | 'stocker'>;

/** Consents, states and queue of one account, and what the others had said that the server did not know yet. */
const CLES_ANCIENNES = [
  'suivi-qv:accords',
  'suivi-qv:projets',
  'suivi-qv:file',
  'suivi-qv:dus',
] as const;

/** `projets`: the ids of those on the phone. */
export async function ouvrirSuivi(
  ecritures: EcrituresSuivi,
  projets: readonly string[],
): Promise<Ouverture> {
  const lire = (cle: string) => lireDeuxFois(ecritures.lire, cle);
  const [lecture, anciennes] = await Promise.all([
    lire(CLE_SUIVI),
    Promise.all(CLES_ANCIENNES.map(lire)),
  ]);
  const restes = anciennes.some(({ etat }) => etat !== 'absent');
  switch (lecture.etat) {
    case 'ok':
      return { stocke: relireSuivi(lecture.valeur), lu: true, restes };
    case 'illisible':
      return { stocke: SUIVI_PERDU, lu: false, restes };
    case 'absent':
      return {
        stocke: migrer(anciennes, projets),
        lu: anciennes.every(({ etat }) => etat !== 'illisible'),
        restes,
      };
  }
}

function migrer(anciennes: readonly Lecture[], projets: readonly string[]): SuiviStocke {
  const [accords, locaux, file, dus] = anciennes.map(valeurLue);
  const compte = estFiche(accords) ? texteOu(accords.compte, null) : null;
  const autres = Object.entries(estFiche(dus) ? dus : {}).map(
    ([autre, siens]) => [autre, relirePart({ accords: siens })] as const,
  );
  const illisible = anciennes.some(({ etat }) => etat === 'illisible');
  const stocke = {
    ...SUIVI_VIDE,
    comptes: Object.fromEntries(autres),
    incomplet: illisible || (accords !== null && compte === null),
  };
  if (compte === null) return stocke;

  const sienne = relirePart({ accords, locaux, file });
  const siens = sienne.accords?.ecran1VuLe ? projets : [];
  return {
    ...stocke,
    comptes: { ...stocke.comptes, [compte]: sienne },
    dernier: compte,
    projets: Object.fromEntries(siens.map((id) => [id, compte])),
  };
}

/** The old keys go once the record that takes their place is stored. */
export async function remplacerAnciennes(
  ecritures: EcrituresSuivi,
  stocke: SuiviStocke,
): Promise<void> {
  ecritures.ecrire(CLE_SUIVI, stocke);
  if (!(await ecritures.stocker(CLE_SUIVI))) return;
  for (const cle of CLES_ANCIENNES) ecritures.ecrire(cle, null);
}
