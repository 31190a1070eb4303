/** The settings: their defaults, their scales, and how a stored value is held to them. */
import type { Langue } from '../../data/schema';
import { API_PAR_DEFAUT } from '../server/adresse';

export const TAILLES_TEXTE = ['normal', 'grand', 'tres_grand'] as const;
export type TailleTexte = (typeof TAILLES_TEXTE)[number];

export const FACTEURS_TEXTE: Readonly<Record<TailleTexte, number>> = {
  normal: 1,
  grand: 1.2,
  tres_grand: 1.4,
};

/** As a multiple of the speech synthesiser's normal rate. */
export const VITESSES_VOIX = { lente: 0.75, normale: 0.95 } as const;
export type VitesseVoix = keyof typeof VITESSES_VOIX;

/** "telephone" follows the phone's own scheme. */
export const APPARENCES = ['telephone', 'clair', 'sombre'] as const;
export type Apparence = (typeof APPARENCES)[number];

export interface ReglagesAppli {
  readonly langue: Langue;
  readonly ville: string;
  readonly devise: 'CDF' | 'USD';
  /** Francs for one dollar. */
  readonly tauxUsdCdf: number;
  /** The server in use: always derived, never stored. */
  readonly apiUrl: string;
  readonly voix: { readonly lectureAuto: boolean; readonly vitesse: VitesseVoix };
  readonly tailleTexte: TailleTexte;
  readonly apparence: Apparence;
  readonly notifications: boolean;
  readonly mesuresUsage: boolean;
  /** Typed by hand, in development builds only. */
  readonly apiUrlManuelle?: string;
  /** An administrator asks for the draft offers too. */
  readonly voirBrouillons?: boolean;
}

export const REGLAGES_PAR_DEFAUT: ReglagesAppli = {
  langue: 'fr',
  ville: 'Kinshasa',
  devise: 'CDF',
  tauxUsdCdf: 2800,
  apiUrl: API_PAR_DEFAUT,
  voix: { lectureAuto: true, vitesse: 'normale' },
  tailleTexte: 'normal',
  apparence: 'telephone',
  notifications: true,
  mesuresUsage: true,
};

export function facteurTexte(taille: unknown): number {
  const connue = TAILLES_TEXTE.find((autre) => autre === taille);
  return connue ? FACTEURS_TEXTE[connue] : 1;
}

export function mettreALEchelle(taille: number, facteur: number): number {
  return Math.max(1, Math.round(taille * facteur));
}

/** The style with these fields put to scale. */
export function tailleEchelonnee<
  Champ extends string,
  Style extends Readonly<Record<Champ, number>>,
>(style: Style, champs: readonly Champ[], facteur: number): Style {
  const echelonnes = champs.map((champ) => [champ, mettreALEchelle(style[champ], facteur)]);
  return { ...style, ...Object.fromEntries(echelonnes) };
}

export function vitesseValide(valeur: unknown): VitesseVoix {
  return valeur === 'lente' ? valeur : 'normale';
}

export function tauxVoix(valeur: unknown): number {
  return VITESSES_VOIX[vitesseValide(valeur)];
}

export function apparenceValide(valeur: unknown): Apparence {
  return APPARENCES.find((apparence) => apparence === valeur) ?? 'telephone';
}
