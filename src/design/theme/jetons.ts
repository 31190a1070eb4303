/** What is the same in both looks: fonts, text styles, and every measure. The colours are in palettes.ts. */
import type { TextStyle } from 'react-native';

/** While false, every theme is light whatever the settings say. */
export const SOMBRE_ACTIF: boolean = true;

/** Title texts are large already: beyond this they would push the rest off a small screen. */
export const PLAFOND_TITRES = 1.2;

/** A style that names none of these uses the phone's own font. */
export const polices = {
  titre: 'Onest_800ExtraBold',
  titreGras: 'Onest_700Bold',
  titreMoyen: 'Onest_600SemiBold',
  mono: 'monospace',
} as const;

export const poids = { moyen: '500', gras: '700' } as const;

export type StyleTexte = Readonly<TextStyle> & {
  readonly fontSize: number;
  readonly lineHeight: number;
};

const { titre, titreGras, titreMoyen } = polices;
/** Digits of one width: a figure that changes does not make its neighbours jump. */
const tabulaire: Pick<TextStyle, 'fontVariant'> = { fontVariant: ['tabular-nums'] };

const styles = {
  titreBienvenue: { fontFamily: titre, fontSize: 36, lineHeight: 40, letterSpacing: -0.8 },
  titreEcran: { fontFamily: titre, fontSize: 30, lineHeight: 36, letterSpacing: -0.5 },
  titreEcranLong: { fontFamily: titre, fontSize: 28, lineHeight: 34, letterSpacing: -0.4 },
  titreQuestion: { fontFamily: titre, fontSize: 29, lineHeight: 34, letterSpacing: -0.6 },
  titreHeros: { fontFamily: titre, fontSize: 24, lineHeight: 30, letterSpacing: -0.3 },
  titreBloc: { fontFamily: titre, fontSize: 22, lineHeight: 28, letterSpacing: -0.3 },
  titreCarte: { fontFamily: titre, fontSize: 22, lineHeight: 26, letterSpacing: -0.3 },
  titreBulle: { fontFamily: titre, fontSize: 20, lineHeight: 26, letterSpacing: -0.2 },
  phrase: { fontFamily: titreGras, fontSize: 19, lineHeight: 26 },
  option: { fontFamily: titreMoyen, fontSize: 19, lineHeight: 24 },
  titreSection: {
    fontFamily: titreGras,
    fontSize: 13,
    lineHeight: 18,
    letterSpacing: 1.04,
    textTransform: 'uppercase',
  },

  chiffreGeant: {
    fontFamily: titre,
    fontSize: 64,
    lineHeight: 68,
    letterSpacing: -1.5,
    ...tabulaire,
  },
  chiffreHeros: {
    fontFamily: titre,
    fontSize: 44,
    lineHeight: 48,
    letterSpacing: -0.8,
    ...tabulaire,
  },
  chiffreL: { fontFamily: titre, fontSize: 34, lineHeight: 38, letterSpacing: -0.5, ...tabulaire },
  chiffreChamp: {
    fontFamily: titre,
    fontSize: 28,
    lineHeight: 32,
    letterSpacing: -0.56,
    ...tabulaire,
  },
  chiffre: { fontFamily: titre, fontSize: 22, lineHeight: 28, ...tabulaire },
  chiffreBarre: { fontFamily: titre, fontSize: 17, lineHeight: 22, ...tabulaire },
  chiffreVocal: { fontSize: 15, lineHeight: 20, fontWeight: '700', ...tabulaire },

  corpsL: { fontSize: 17, lineHeight: 24 },
  corps: { fontSize: 16, lineHeight: 24 },
  corpsS: { fontSize: 15, lineHeight: 21 },
  aide: { fontSize: 14, lineHeight: 18 },
  mini: { fontSize: 13, lineHeight: 18 },
  miniGras: { fontSize: 13, lineHeight: 18, fontWeight: '700' },

  bouton: { fontSize: 17, lineHeight: 22, fontWeight: '700' },
  lien: { fontSize: 16, lineHeight: 22, fontWeight: '700' },
  libelle: { fontSize: 17, lineHeight: 22, fontWeight: '700' },
  libelleResultat: { fontSize: 19, lineHeight: 24, fontWeight: '700' },
  libelleLigne: { fontSize: 16, lineHeight: 22, fontWeight: '500' },
  libelleTuile: { fontSize: 15, lineHeight: 19, fontWeight: '600' },
  etiquette: { fontSize: 13, lineHeight: 16, fontWeight: '700' },
  choix: { fontSize: 15, lineHeight: 20, fontWeight: '700' },
  choixInactif: { fontSize: 15, lineHeight: 20, fontWeight: '500' },
} satisfies Record<string, StyleTexte>;

export type NomTexte = keyof typeof styles;
export type StylesTexte = Readonly<Record<NomTexte, StyleTexte>>;

/** Unscaled: screens take the theme's, which follow the text-size setting. */
export const texte: StylesTexte = styles;

export const espace = {
  xxs: 3,
  xs: 4,
  x5: 5,
  x6: 6,
  s: 8,
  x10: 10,
  m: 12,
  x14: 14,
  l: 16,
  x18: 18,
  /** The page's side margin. */
  gouttiere: 20,
  x22: 22,
  xl: 24,
  xxl: 28,
  xxxl: 32,
} as const;

export const rayon = {
  coin: 6,
  puce: 12,
  pastille: 12,
  pastilleM: 14,
  pastilleL: 16,
  carreDessin: 16,
  photo: 16,
  tuile: 16,
  bouton: 16,
  champ: 16,
  option: 18,
  bulle: 18,
  carte: 20,
  carteGrande: 20,
  heros: 24,
  /** Fully rounded ends. */
  pilule: 999,
} as const;

export const taille = {
  /** The smallest thing that a finger is asked to hit. */
  cible: 48,
  bouton: 56,
  boutonCompact: 52,
  rond: 48,
  rondBarre: 52,
  boutonEcoute: 40,
  micro: 96,
  microRecherche: 48,
  option: 56,
  champ: 60,
  champChiffre: 72,
  segmente: 46,
  ligneM2: 68,

  avatars: { S: 40, M: 56, L: 96 },
  /** Shares of the avatar's side; and its initials do not follow the phone's font scale. */
  badge: { rapportIcone: 0.5, rapportInitiales: 0.4, echelleTexteMax: 1 },
  badgeChiffre: { min: 22, cerne: 2 },
  badgeMot: 24,
  pointNonLu: { diametre: 10, cerne: 2 },

  navigation: 84,
  indicateurNav: { largeur: 64, hauteur: 32 },

  pastille: { s: 40, m: 52, l: 60 },
  iconePastille: { s: 22, m: 28, l: 32 },
  pastilleIcone: 60,
  pastilleStatut: 32,
  pastilleStatutCompacte: 28,
  pastilleReseau: 30,
  pastilleTitre: { largeur: 54, hauteur: 34 },
  vignetteProjet: 56,
  carreDessin: 52,
  dessinTuile: 44,
  dessinResultat: 48,
  flecheResultat: 40,
  photoSuggestion: 72,
  tuilePhoto: { photo: 76, min: 132 },
  carteBienvenue: 290,

  interrupteur: { largeur: 52, hauteur: 32 },
  pouce: { actif: 24, inactif: 16 },
  radio: { externe: 24, interne: 12, trait: 2 },
  poignee: { largeur: 40, hauteur: 5 },

  icone: { pastille: 14, petite: 16, normale: 20, ronde: 22, grande: 28, micro: 40 },
  /** The bars' heights start over when more are drawn. */
  onde: { barre: 3, hauteurs: [10, 20, 26, 14, 22, 8, 18, 26, 12, 20], hauteur: 28, point: 12 },
  entretien: {
    cocheChoix: 24,
    vignettePiece: 88,
    photoReponse: { largeur: 200, hauteur: 130 },
  },
  niveau: { ligne: 76, barreMontee: 12 },
  graphique: { hauteur: 128, barre: 124, barreMin: 3, rayonHaut: 6, rayonBas: 3 },
  segmentProgression: 5,
  barre: 8,

  retraitSeparateur: { icone: 72, texte: 18 },
  bordEpais: 1.5,
  fin: 1,

  opaciteDesactive: 0.4,
  opaciteNonCochee: 0.6,
  opaciteTrame: 0.045,
  pasTrame: 18,
  opaciteVoilePhoto: 0.12,
} as const;

export const mouvement = {
  pression: { echelle: 0.97, duree: 140 },
  /** Control points of a cubic Bézier curve: quick at first, then settling. */
  courbeSortie: [0.23, 1, 0.32, 1],
  rapide: 150,
  base: 250,
} as const;
