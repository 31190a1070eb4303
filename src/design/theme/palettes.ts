/** What differs between the light look and the dark one. */
import type { ViewStyle } from 'react-native';

export type NomPalette = 'clair' | 'sombre';

const clair = {
  bg: '#FAF8F3',
  surface: '#FFFFFF',
  /** Tracks, neutral chips and marks. */
  surface2: '#ECE7DC',
  ink: '#17211D',
  inkDoux: '#3E4C46',
  muted: '#5E6B65',

  /** The one accent: links, chosen items, highlighted figures. */
  green: '#0F6A4D',
  onGreen: '#FFFFFF',
  greenSoft: '#E8F1EC',
  btn: '#0C4535',
  onBtn: '#FFFFFF',
  nav: '#FFFFFF',

  pos: '#0F5E46',
  posBg: '#E8F1EC',
  warn: '#8A5A00',
  warnBg: '#FBF1DC',
  neg: '#B42318',
  negBg: '#FBE9E7',
  negBord: '#F0CFCB',
  badge: '#D92D20',
  enLigne: '#3DBE84',

  heros: '#0C4535',
  surHeros: '#FFFFFF',
  surHeros2: '#C9D9D2',
  surHerosDoux: '#2E5F51',
  accentHeros: '#A6E3C5',
  /** Progress still to make, on a hero block. */
  progOff: '#386659',
  /** Chart bars that are not selected. */
  dataOff: '#639A83',

  separateur: '#EFEAE0',
  bord: '#E7E1D5',
  /** Outlines that alone show where a control is. */
  bordFort: '#7F8F87',
  photoFond: '#E9E4D9',
};

export type CleCouleur = keyof typeof clair;
export type Palette = Readonly<Record<CleCouleur, string>>;

const sombre: Palette = {
  bg: '#0F1311',
  surface: '#1A201D',
  surface2: '#2A312D',
  ink: '#F1F5F2',
  inkDoux: '#C3CCC7',
  muted: '#A9B6AF',

  green: '#3FD8A4',
  onGreen: '#04261A',
  greenSoft: '#17392D',
  btn: '#F1F5F2',
  onBtn: '#0F1311',
  nav: '#151A17',

  pos: '#5BE3B2',
  posBg: '#17392D',
  warn: '#FFC266',
  warnBg: '#3A2A10',
  neg: '#FF8A7E',
  negBg: '#3D1714',
  negBord: '#5A2420',
  badge: '#D92D20',
  enLigne: '#3DBE84',

  heros: '#124D3D',
  surHeros: '#FFFFFF',
  surHeros2: '#CDDDD6',
  surHerosDoux: '#336658',
  accentHeros: '#A6E3C5',
  progOff: '#3D6D60',
  dataOff: '#5C7268',

  separateur: '#262C29',
  bord: '#333A36',
  bordFort: '#6C7A73',
  photoFond: '#222724',
};

export const palettes: Readonly<Record<NomPalette, Palette>> = { clair, sombre };

const dessinClair = {
  trait: '#1F2E28',
  papier: '#FFFFFF',
  ligne: '#B9C4BE',
  vert: '#0D7A63',
  vertClair: '#BFE3D5',
  surVert: '#FFFFFF',
  ocre: '#E3A93B',
  sable: '#EBD9AE',
  terre: '#B97A4A',
  ardoise: '#6F8CA6',
  tomate: '#D65A42',
  rose: '#EDA2B8',
  tuile: '#E9EEEA',
};

/** The colours of the flat drawings. */
export type CouleursIllustration = Readonly<Record<keyof typeof dessinClair, string>>;

export const illustration: Readonly<Record<NomPalette, CouleursIllustration>> = {
  clair: dessinClair,
  sombre: {
    trait: '#DCE5E0',
    papier: '#2A302C',
    ligne: '#56625B',
    vert: '#2FB98A',
    vertClair: '#1E4A3B',
    surVert: '#04261A',
    ocre: '#E0A93F',
    sable: '#C9B27A',
    terre: '#A9764C',
    ardoise: '#7896B0',
    tomate: '#E06A52',
    rose: '#D78BA2',
    tuile: '#222724',
  },
};

type Ombre = Readonly<Pick<ViewStyle, 'boxShadow'>>;
export type Ombres = Readonly<Record<'carte' | 'champ' | 'heros' | 'flottant', Ombre>>;

/** Style fragments. On a dark background a shadow cannot be seen: there, an empty one stands for none. */
export const ombres: Readonly<Record<NomPalette, Ombres>> = {
  clair: {
    carte: { boxShadow: '0 1px 0 rgba(23,33,29,0.03), 0 2px 10px rgba(23,33,29,0.04)' },
    champ: { boxShadow: '0 1px 0 rgba(23,33,29,0.03), 0 4px 14px rgba(23,33,29,0.05)' },
    heros: { boxShadow: '0 10px 28px -12px rgba(12,69,53,0.45)' },
    flottant: { boxShadow: '0 22px 36px -16px rgba(0,0,0,0.55), 0 6px 14px -6px rgba(0,0,0,0.25)' },
  },
  sombre: {
    carte: {},
    champ: {},
    heros: { boxShadow: 'inset 0 0 0 1px rgba(255,255,255,0.07)' },
    flottant: {},
  },
};

/** One stop of a vertical gradient: 0 is the top, 1 the bottom. */
export interface ArretDegrade {
  readonly position: number;
  readonly couleur: string;
  readonly opacite: number;
}

/** Laid over the welcome photo: the status bar and the text stay readable, the faces stay clear. */
function bienvenue(haut: string, bas: string): readonly ArretDegrade[] {
  return [
    { position: 0, couleur: haut, opacite: 0.55 },
    { position: 0.22, couleur: haut, opacite: 0 },
    { position: 0.38, couleur: bas, opacite: 0 },
    { position: 0.7, couleur: bas, opacite: 0.8 },
    { position: 0.92, couleur: bas, opacite: 1 },
    { position: 1, couleur: bas, opacite: 1 },
  ];
}

export interface Degrades {
  readonly bienvenue: readonly ArretDegrade[];
}

export const degrades: Readonly<Record<NomPalette, Degrades>> = {
  clair: { bienvenue: bienvenue('#082F23', clair.heros) },
  sombre: { bienvenue: bienvenue('#06231A', sombre.heros) },
};

/** The scrim behind an open bottom sheet. */
export const voile: Readonly<Record<NomPalette, string>> = {
  clair: 'rgba(14,26,21,0.45)',
  sombre: 'rgba(0,0,0,0.6)',
};
