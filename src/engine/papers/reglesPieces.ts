/** Supporting documents: their kinds and limits, and what they prove. */
import type { PieceExigeeModele } from '../../data/schema';
import type { PieceExigeeSocle } from '../../data/schema-socle';
import { compte } from '../formulas/format';

export type FormatPiece = 'image/jpeg' | 'application/pdf';

/** The steps under which screens file the documents, in the order shown. */
export const LIBELLE_ETAPE = {
  activite_lieu: 'Ton activité et ton lieu',
  chiffres: 'Tes chiffres',
  besoin: 'Ton besoin d’argent',
  garanties: 'Tes garanties',
  identite_entreprise: 'Toi et ton entreprise',
  data_room: 'Dossier de l’investisseur',
} as const;

export type EtapePiece = keyof typeof LIBELLE_ETAPE;

export const LIBELLE_NATURE = {
  lieu: 'Photo du lieu',
  stock: 'Photo du stock',
  materiel: 'Photo du matériel',
  cahier_caisse: 'Cahier de caisse',
  facture: 'Facture',
  recu: 'Reçu',
  releve_mobile_money: 'Relevé Mobile Money',
  releve_bancaire: 'Relevé de banque ou de COOPEC',
  devis: 'Devis',
  bien_garantie: 'Photo du bien en garantie',
  titre_garantie: 'Titre ou papier du bien',
  identite: 'Pièce d’identité',
  document_entreprise: 'Document de l’entreprise',
  contrat_client: 'Contrat ou lettre d’un client',
  logo: 'Logo',
  data_room: 'Document du dossier investisseur',
  autre: 'Autre pièce',
} as const;

export type CodeNature = keyof typeof LIBELLE_NATURE;

export interface NaturePiece {
  readonly etape: EtapePiece;
  readonly formats: readonly FormatPiece[];
  /** Which limits its photos keep. */
  readonly profil: 'scene' | 'document';
  /** Whether the server may read its photos. */
  readonly lisibleIa: boolean;
  /** The required document that a new piece provides when no other is named. */
  readonly exigee: string | null;
}

const PHOTO: readonly FormatPiece[] = ['image/jpeg'];
const PHOTO_OU_PDF: readonly FormatPiece[] = ['image/jpeg', 'application/pdf'];

function scene(etape: EtapePiece, exigee: string | null = null): NaturePiece {
  return { etape, formats: PHOTO, profil: 'scene', lisibleIa: false, exigee };
}

function papier(
  etape: EtapePiece,
  formats: readonly FormatPiece[],
  exigee: string | null = null,
): NaturePiece {
  return { etape, formats, profil: 'document', lisibleIa: false, exigee };
}

function lisible(nature: NaturePiece): NaturePiece {
  return { ...nature, lisibleIa: true };
}

export const NATURES_PIECE: Readonly<Record<CodeNature, NaturePiece>> = {
  lieu: scene('activite_lieu'),
  stock: scene('activite_lieu'),
  materiel: scene('activite_lieu'),
  cahier_caisse: lisible(papier('chiffres', PHOTO, 'comptes_annee_passee')),
  facture: lisible(papier('chiffres', PHOTO_OU_PDF)),
  recu: lisible(papier('chiffres', PHOTO)),
  releve_mobile_money: lisible(papier('chiffres', PHOTO_OU_PDF)),
  releve_bancaire: lisible(papier('chiffres', PHOTO_OU_PDF, 'releves_bancaires')),
  devis: lisible(papier('besoin', PHOTO_OU_PDF, 'proforma')),
  bien_garantie: scene('garanties'),
  titre_garantie: papier('garanties', PHOTO_OU_PDF, 'titres_garanties'),
  identite: papier('identite_entreprise', PHOTO, 'piece_identite'),
  document_entreprise: papier('identite_entreprise', PHOTO_OU_PDF),
  contrat_client: papier('chiffres', PHOTO_OU_PDF, 'contrats_clients'),
  logo: scene('identite_entreprise', 'logo'),
  data_room: papier('data_room', PHOTO_OU_PDF),
  autre: papier('activite_lieu', PHOTO_OU_PDF),
};

export interface LimitesImage {
  /** The longest side in pixels; a smaller photo keeps its size. */
  readonly cote: number;
  /** The JPEG quality of the first attempt, then of the next ones. */
  readonly qualites: readonly [number, number];
  /** The longest side of the last attempt. */
  readonly coteRepli: number;
  readonly octetsMax: number;
}

const LIMITES_SCENE: LimitesImage = {
  cote: 1280,
  qualites: [0.6, 0.45],
  coteRepli: 1024,
  octetsMax: 300_000,
};

const LIMITES_DOCUMENT: LimitesImage = {
  cote: 1600,
  qualites: [0.7, 0.55],
  coteRepli: 1280,
  octetsMax: 600_000,
};

export const LIMITES_PIECES = {
  scene: LIMITES_SCENE,
  document: LIMITES_DOCUMENT,
  pdf: { octetsMax: 5_242_880 },
  vignette: { cote: 320, qualite: 0.6 },
  piecesParProjet: 50,
  imageLectureOctetsMax: 1_500_000,
} as const;

export interface CiblePiece {
  readonly questionId: string | null;
  readonly variables: readonly string[];
}

/** What the engine reads of a project's document. */
export interface Piece {
  readonly id: string;
  readonly nature: CodeNature;
  readonly format: FormatPiece;
  readonly cibles: readonly CiblePiece[];
  readonly pieceExigeeId: string | null;
}

export const REF_PIECE = 'piece:';

/** The answer of a photo question that points to a document. */
export function refPiece(id: string): string {
  return REF_PIECE + id;
}

export function idDeRef(valeur: unknown): string | null {
  if (typeof valeur !== 'string' || !valeur.startsWith(REF_PIECE)) return null;
  return valeur.slice(REF_PIECE.length) || null;
}

/** A document that the trade or the base asks for. */
export type PieceExigee = PieceExigeeSocle | PieceExigeeModele;

export type PieceCochee<Exigee extends PieceExigee = PieceExigee> = Exigee & {
  readonly fournie: boolean;
  readonly piecesIds: readonly string[];
};

const COMPTES_TENUS = [
  'cahier_ventes',
  'cahier_commandes',
  'cahier_versements',
  'releves_mobile_money',
];

/** The trades' papers that a kind of document is, whatever it was shown for. */
const PAPIERS_DE_NATURE: Partial<Record<CodeNature, readonly string[]>> = {
  cahier_caisse: COMPTES_TENUS,
  releve_mobile_money: COMPTES_TENUS,
  devis: ['proforma_marchandises', 'proforma_materiel', 'proforma_moto'],
  contrat_client: ['bon_commande_ecole'],
  lieu: [
    'photo_atelier',
    'photo_boutique',
    'photo_cuisine_local',
    'photo_etal',
    'photo_etangs',
    'photo_four_local',
    'photo_local',
    'photo_planches',
    'photo_poulailler',
    'photo_salon',
  ],
};

export function piecesCochees<Exigee extends PieceExigee>(
  exigees: readonly Exigee[],
  pieces: readonly Piece[],
): readonly PieceCochee<Exigee>[] {
  return exigees.map((exigee) => {
    const piecesIds = pieces.filter((piece) => fournit(piece, exigee)).map(({ id }) => id);
    return { ...exigee, fournie: piecesIds.length > 0, piecesIds };
  });
}

/** A piece provides the document that it names or is, and the one that it was asked for as. */
function fournit({ pieceExigeeId, nature, cibles }: Piece, exigee: PieceExigee): boolean {
  const { id } = exigee;
  // A photo of the thing pledged is no title to it.
  const pasUnTitre = nature === 'bien_garantie' && id === NATURES_PIECE.titre_garantie.exigee;
  const question = 'question' in exigee && !pasUnTitre ? exigee.question : undefined;
  return (
    pieceExigeeId === id ||
    (PAPIERS_DE_NATURE[nature]?.includes(id) ?? false) ||
    cibles.some(
      ({ questionId, variables }) =>
        variables.includes(id) ||
        // A target may name no question either.
        (question !== undefined && questionId === question),
    )
  );
}

export interface Justification {
  readonly niveau: 'justifie' | 'estime' | 'a_raconter';
  readonly pieces: readonly string[];
}

/** How well each figure that a document backs is established. */
export function justifications(
  pieces: readonly Piece[],
  confirmee: (variable: string) => boolean,
  aUneValeur: (variable: string) => boolean,
): ReadonlyMap<string, Justification> {
  const parVariable = new Map<string, Justification>();
  for (const { id, cibles } of pieces) {
    for (const variable of new Set(cibles.flatMap(({ variables }) => variables))) {
      const niveau = confirmee(variable)
        ? 'justifie'
        : aUneValeur(variable)
          ? 'estime'
          : 'a_raconter';
      const dejaLa = parVariable.get(variable)?.pieces ?? [];
      parVariable.set(variable, { niveau, pieces: [...dejaLa, id] });
    }
  }
  return parVariable;
}

/** "justifié par 3 photos et 1 PDF" */
export function phraseJustifiePar(pieces: readonly Pick<Piece, 'format'>[]): string {
  if (pieces.length === 0) return '';
  const pdf = pieces.filter(({ format }) => format === 'application/pdf').length;
  const photos = pieces.length - pdf;
  const parties = [photos > 0 ? compte(photos, 'photo') : '', pdf > 0 ? `${pdf} PDF` : ''];
  return `justifié par ${parties.filter(Boolean).join(' et ')}`;
}

/** The short form of a SHA-256, for the user. */
export function empreinteCourte(empreinte: string): string {
  return empreinte.slice(0, 12);
}
