/** What the server is asked to read on the photo of a supporting document. */
import type { TexteLocalise } from '../../data/schema';
import type { ChampIA } from '../interview/extraction';
import type { CodeNature } from './reglesPieces';

/** Their reading is a list of operations. */
export const NATURES_OPERATIONS = [
  'cahier_caisse',
  'releve_mobile_money',
  'releve_bancaire',
] as const satisfies readonly CodeNature[];

/**
 * Spreading NATURES_OPERATIONS makes each kind of that list readable here too. `satisfies` checks
 * the codes against CodeNature yet keeps the literal types, from which NatureLecture is derived.
 */
export const NATURES_LECTURE = [
  ...NATURES_OPERATIONS,
  'facture',
  'recu',
  'devis',
] as const satisfies readonly CodeNature[];

export type NatureLecture = (typeof NATURES_LECTURE)[number];

/** Only the server reads these fields, in French. */
export interface ChampLecture extends Omit<ChampIA, 'options' | 'elements'> {
  readonly options?: readonly OptionLecture[];
  /**
   * Omitted from ChampIA and declared again so that nested fields, such as `sens` inside
   * `operations`, carry the same French-only options as top-level ones.
   */
  readonly elements?: readonly ChampLecture[];
}

interface OptionLecture {
  readonly valeur: string;
  readonly libelle: Pick<TexteLocalise, 'fr'>;
}

/**
 * operationDe accepts exactly these two codes and turns others into null, so a code added or
 * renamed here must change there too.
 */
const SENS: readonly OptionLecture[] = [
  { valeur: 'entree', libelle: { fr: 'reçu' } },
  { valeur: 'sortie', libelle: { fr: 'payé' } },
];

const DEVISES: readonly OptionLecture[] = [
  { valeur: 'CDF', libelle: { fr: 'francs congolais' } },
  { valeur: 'USD', libelle: { fr: 'dollars' } },
];

/**
 * Kept as text because a page may say "5 mars" with no year; dateEcrite does the parsing later.
 * Operations and whole documents share this one object.
 */
const DATE: ChampLecture = {
  variable: 'date',
  type: 'texte',
  description: 'la date écrite, telle quelle',
};

/**
 * One list field holds the whole page. operationsDeReponse looks it up as `operations`, and
 * operationDe reads the element names below, so both sides must be renamed together.
 */
const CHAMPS_OPERATIONS: readonly ChampLecture[] = [
  {
    variable: 'operations',
    type: 'liste',
    description: 'chaque opération écrite sur la page, une par ligne',
    elements: [
      DATE,
      {
        variable: 'libelle',
        type: 'texte',
        description: "ce qui est écrit pour l'opération (sans nom de personne)",
      },
      { variable: 'montant', type: 'montant', description: 'le montant écrit' },
      {
        variable: 'sens',
        type: 'choix_unique',
        description: 'argent reçu ou argent payé',
        options: SENS,
      },
      {
        variable: 'devise',
        type: 'choix_unique',
        description: 'la monnaie écrite',
        options: DEVISES,
      },
    ],
  },
];

/**
 * The first four names are also the keys of LIBELLES_DOCUMENT, and `articles` is read by name in
 * valeursDocument. A field added here alone is asked for but not displayed.
 */
const CHAMPS_DOCUMENT: readonly ChampLecture[] = [
  {
    variable: 'fournisseur',
    type: 'texte',
    description: 'le fournisseur ou le client écrit sur la pièce',
  },
  DATE,
  {
    variable: 'montant_total',
    type: 'montant',
    description: 'le total écrit sur la pièce (jamais calculé)',
  },
  { variable: 'devise', type: 'choix', description: 'la monnaie écrite', options: DEVISES },
  {
    variable: 'articles',
    type: 'liste',
    description: 'chaque article écrit sur la pièce',
    elements: [
      { variable: 'designation', type: 'texte', description: "ce qui est écrit pour l'article" },
      { variable: 'quantite', type: 'nombre', description: 'la quantité écrite' },
      { variable: 'montant', type: 'montant', description: "le prix écrit de l'article" },
    ],
  },
];

/**
 * The Record type demands an entry for each NatureLecture, so a new readable kind does not compile
 * until its fields are chosen.
 */
export const CHAMPS_LECTURE: Readonly<Record<NatureLecture, readonly ChampLecture[]>> = {
  cahier_caisse: CHAMPS_OPERATIONS,
  releve_mobile_money: CHAMPS_OPERATIONS,
  releve_bancaire: CHAMPS_OPERATIONS,
  facture: CHAMPS_DOCUMENT,
  recu: CHAMPS_DOCUMENT,
  devis: CHAMPS_DOCUMENT,
};

/**
 * Compares with the listed codes and does not look the key up in CHAMPS_LECTURE, where an
 * inherited name such as "toString" would be found.
 */
export function estNatureLecture(nature: string): nature is NatureLecture {
  return NATURES_LECTURE.some((sienne) => sienne === nature);
}

export function estNatureOperations(nature: string): boolean {
  return NATURES_OPERATIONS.some((sienne) => sienne === nature);
}
