/** Her real accounts, from the file that she picked to what the project keeps of it. */
import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';
import type { ChiffresReels } from '../../core/projects/projets';
import {
  contenuNormalise,
  lireCsvChiffres,
  type ErreurImport,
} from '../../engine/finances/importChiffres';
import type { LigneChiffres, RubriqueImport } from '../../engine/finances/rubriquesImport';
import { MOIS } from '../../engine/formulas/format';

export const TAILLE_MAX_OCTETS = 10 * 1024 * 1024;
export const MESSAGE_CSV = 'Enregistre ton tableau en CSV.';

export type Verification = { readonly ok: true } | { readonly ok: false; readonly message: string };

/** `taille` is null when the picker does not tell it. */
export function verifierFichier(nom: string, taille: number | null): Verification {
  const extension = /\.([a-z0-9]+)$/i.exec(nom)?.[1]?.toLowerCase() ?? '';
  if (['xlsx', 'xls', 'xlsm', 'ods'].includes(extension)) return refuser(MESSAGE_CSV);
  if (!['csv', 'txt'].includes(extension)) {
    return refuser(`Ce type de fichier n’est pas pris. ${MESSAGE_CSV}`);
  }
  if (taille !== null && taille > TAILLE_MAX_OCTETS) {
    return refuser('Ce fichier est trop gros (10 Mo au plus).');
  }
  return { ok: true };
}

function refuser(message: string): Verification {
  return { ok: false, message };
}

/** Older spreadsheets write one byte a letter, of the same code; no decoder of a phone knows that. */
export function decoderCsv(octets: Uint8Array): string {
  const codes = codesDeuxOctets(octets);
  if (codes) return texteDe(codes);
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(octets);
  } catch {
    return texteDe(octets);
  }
}

/** Of a "Texte Unicode": two bytes a letter, and a mark before them that tells which one comes first. */
function codesDeuxOctets(octets: Uint8Array): Uint16Array | null {
  const [un, deux] = octets;
  const petitDAbord = un === 0xff && deux === 0xfe;
  if (!petitDAbord && !(un === 0xfe && deux === 0xff)) return null;
  const vue = new DataView(octets.buffer, octets.byteOffset, octets.byteLength);
  const codes = new Uint16Array(Math.floor(octets.length / 2) - 1);
  for (let i = 0; i < codes.length; i++) codes[i] = vue.getUint16(2 * i + 2, petitDAbord);
  return codes;
}

/** What a phone's engine takes as arguments at once. */
const CODES_A_LA_FOIS = 4096;

function texteDe(codes: Uint8Array | Uint16Array): string {
  let texte = '';
  for (let debut = 0; debut < codes.length; debut += CODES_A_LA_FOIS) {
    texte += String.fromCharCode(...codes.subarray(debut, debut + CODES_A_LA_FOIS));
  }
  return texte;
}

export interface ResumePeriode {
  readonly periode: string;
  readonly rubriques: readonly RubriqueImport[];
  readonly ventesUsd: number | null;
}

export interface AnalyseChiffres {
  readonly lignes: readonly LigneChiffres[];
  /** The rows that were refused. */
  readonly erreurs: readonly ErreurImport[];
  readonly periodes: readonly ResumePeriode[];
  readonly illisible: boolean;
}

export function analyserCsv(texte: string): AnalyseChiffres {
  const { lignes, erreurs } = lireCsvChiffres(texte);
  return { lignes, erreurs, periodes: resumerPeriodes(lignes), illisible: lignes.length === 0 };
}

/** The oldest first, a year before its months. */
export function resumerPeriodes(lignes: readonly LigneChiffres[]): readonly ResumePeriode[] {
  // In one pass: the largest file that is taken holds thousands of months.
  const parPeriode = new Map<string, LigneChiffres[]>();
  for (const ligne of lignes) {
    const siennes = parPeriode.get(ligne.periode);
    if (siennes) siennes.push(ligne);
    else parPeriode.set(ligne.periode, [ligne]);
  }
  return [...parPeriode.keys()].sort().map((periode) => {
    const siennes = parPeriode.get(periode) ?? [];
    const ventes = siennes.find(({ rubrique }) => rubrique === 'ventes');
    return {
      periode,
      rubriques: siennes.map(({ rubrique }) => rubrique),
      ventesUsd: ventes?.montantUsd ?? null,
    };
  });
}

export function sansPeriodes(
  lignes: readonly LigneChiffres[],
  ecartees: ReadonlySet<string>,
): readonly LigneChiffres[] {
  return lignes.filter(({ periode }) => !ecartees.has(periode));
}

export function messageErreur({ ligne, message }: ErreurImport): string {
  return `Ligne ${ligne} : ${message}`;
}

/** The lines as the project keeps them, with their digest; null when none is left. */
export async function scellerChiffres(
  lignes: readonly LigneChiffres[],
): Promise<ChiffresReels | null> {
  const empreinte = await digestStringAsync(CryptoDigestAlgorithm.SHA256, contenuNormalise(lignes));
  return construireChiffresReels(lignes, empreinte, new Date());
}

export function construireChiffresReels(
  lignes: readonly LigneChiffres[],
  empreinte: string,
  date: Date,
): ChiffresReels | null {
  if (lignes.length === 0 || !/^[0-9a-f]{64}$/.test(empreinte)) return null;
  return { lignes, confirmeLe: date.toISOString(), empreinte };
}

/** "2023-04" becomes "avril 2023". */
export function periodeLisible(periode: string): string {
  const [, annee, mois] = /^(\d{4})-(\d{2})$/.exec(periode) ?? [];
  const nom = MOIS[Number(mois) - 1];
  return nom ? `${nom} ${annee}` : periode;
}
