/** Whether two states of a project show the same plan, told without keeping either. */
import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';
import type { Piece } from '../core/documents/piece';
import type { Projet } from '../core/projects/projets';
import type { ReglagesAppli } from '../core/settings/reglages';
import { sansRepereVocal } from '../core/projects/vocaux';

export interface SujetContenu {
  readonly dossier: Projet;
  readonly pieces: readonly Piece[];
  readonly reglages: Pick<ReglagesAppli, 'tauxUsdCdf' | 'devise' | 'ville'>;
}

/** All that the plan is made of, but for the day's date: a print of tomorrow is the same version. */
export function contenuCanonique({ dossier, pieces, reglages }: SujetContenu): string {
  const { modeleId, niveau, reponses, textesIA, chiffresReels, offresVisees = [] } = dossier;
  const montrees = pieces.filter(({ nature }) => nature !== 'identite');
  return jsonCanonique({
    v: 1,
    modele: modeleId,
    niveau,
    reponses: sansRepereVocal(reponses),
    textes: textesIA,
    chiffres_reels: niveau === 4 ? (chiffresReels ?? null) : null,
    offres: [...offresVisees].sort(),
    // Sorted as the texts that the pairs make.
    pieces: montrees.map(({ id, sha256 }) => [id, sha256]).sort(),
    taux: reglages.tauxUsdCdf,
    devise: reglages.devise,
    ville: reglages.ville,
  });
}

/**
 * The one JSON text of a value: keys in the order of their UTF-16 codes, no spaces.
 * `JSON.stringify` of a sorted copy would not do: it writes the key "9" before "10".
 */
export function jsonCanonique(valeur: unknown): string {
  if (Array.isArray(valeur)) {
    return `[${Array.from(valeur, (element) => jsonCanonique(element)).join(',')}]`;
  }
  if (typeof valeur === 'object' && valeur !== null) {
    const champs: Readonly<Record<string, unknown>> = { ...valeur };
    const membres = Object.keys(champs)
      .filter((cle) => champs[cle] !== undefined)
      .sort()
      .map((cle) => `${JSON.stringify(cle)}:${jsonCanonique(champs[cle])}`);
    return `{${membres.join(',')}}`;
  }
  // Nothing comes out for what has no JSON form, whatever the type says.
  return (JSON.stringify(valeur) as string | undefined) ?? 'null';
}

/** The SHA-256 of the text, in hexadecimal. */
export function empreinteTexte(texte: string): Promise<string> {
  return digestStringAsync(CryptoDigestAlgorithm.SHA256, texte);
}

/** Names an account on the phone without saying whose it is. */
export async function cleCompte(sujet: string): Promise<string> {
  return (await empreinteTexte(sujet)).slice(0, 16);
}
