/** A loan officer's five questions about a project: what is known, and what remains to be told. */
import { fr, type Langue, type Modele, type TexteLocalise, type Valeur } from '../../data/schema';
import type { Offre } from '../../data/schema-offre';
import type { Socle } from '../../data/schema-socle';
import { argentDemande, type ArgentDemande } from './argentDemande';
import { evaluerCapacite, type CapaciteRemboursement } from './capaciteRemboursement';
import { confirmeePar } from '../interview/confirmation';
import {
  biensEnGarantie,
  constatCapacite,
  constatCapital,
  constatCaractere,
  constatCollateral,
  constatConditions,
} from './constatsCinqC';
import { parcoursComplet, programmeOffre } from '../interview/parcours';
import { environnementProgramme } from '../interview/environnementProgramme';
import { PASSEE, type Environnement, type Params, type Reponses } from '../formulas/reponses';

/**
 * CINQ_C and `criteres` are both records over these keys, so a new key does not compile until each
 * of them has its entry.
 */
export type CleCinqC = 'caractere' | 'capacite' | 'capital' | 'collateral' | 'conditions';

/**
 * These lists decide the statuses: a criterion is 'renseigne' only once every variable in its list
 * is told. One more name under `capacite` also makes `recevable` harder to reach, since that
 * criterion has to be complete.
 */
export const CINQ_C: Readonly<
  Record<
    CleCinqC,
    {
      readonly variables: readonly string[];
      readonly titre: TexteLocalise;
      readonly pictogramme: string;
    }
  >
> = {
  caractere: {
    variables: ['experience_annees', 'antecedents_credit', 'credits_en_cours'],
    titre: fr('Caractère : ton parcours'),
    pictogramme: 'poignee_main',
  },
  capacite: {
    variables: [
      'autres_revenus_menage_usd',
      'depenses_menage_mensuelles_usd',
      'credits_en_cours_mensuels_usd',
      'personnes_a_charge',
    ],
    titre: fr('Capacité : ce qui reste chaque mois'),
    pictogramme: 'balance',
  },
  capital: {
    variables: ['epargne_usd', 'apport_usd'],
    titre: fr('Capital : ce que tu mets'),
    pictogramme: 'tirelire',
  },
  collateral: {
    variables: ['caution_personne', 'groupe_solidaire', 'garanties_simples'],
    titre: fr('Garanties : ce qui rassure'),
    pictogramme: 'maison',
  },
  conditions: {
    variables: ['objet_credit', 'duree_pret_mois', 'mois_difficiles'],
    titre: fr('Conditions : à quoi sert le crédit'),
    pictogramme: 'calendrier',
  },
};

export interface CritereCinqC {
  readonly cle: CleCinqC;
  readonly titre: TexteLocalise;
  readonly pictogramme: string;
  readonly statut: 'renseigne' | 'partiel' | 'manquant';
  /** Null until told. */
  readonly valeurs: Environnement;
  /**
   * In the order of the list in CINQ_C; empty exactly when `statut` is 'renseigne'.
   */
  readonly manquants: readonly string[];
  /** The estimated figures on which the finding rests. */
  readonly estimations: readonly string[];
  readonly constat: string;
}

export interface EvaluationCinqC {
  readonly criteres: Readonly<Record<CleCinqC, CritereCinqC>>;
  readonly capacite: CapaciteRemboursement;
  /** The goods that she pledges, told at whatever level; null until told. */
  readonly biens: readonly Valeur[] | null;
  /**
   * True only if no criterion is wholly untold, capacity is told in full, and money is left at the
   * end of the month.
   */
  readonly recevable: boolean;
  readonly fondeSurEstimation: boolean;
}

/** Of who asks for a grant, or for nothing. */
const CONDITIONS_SANS_CREDIT = fr("Conditions : à quoi sert l'argent");

/** Anything but a yes or a no leaves these two unknown. */
const OUI_OU_NON: ReadonlySet<string> = new Set(['caution_personne', 'groupe_solidaire']);

export interface OptionsCinqC {
  readonly beneficeImporteMois?: number | null;
  /** What the plan asks for; without a plan, what a first one would. */
  readonly argent?: ArgentDemande;
}

/** Asks for the facts of the first level, and reads all that was told, like the rest of the plan. */
export function evaluerCinqC(
  modele: Modele,
  socle: Socle,
  reponses: Reponses,
  params: Params,
  _langue: Langue = 'fr',
  offre?: Offre | null,
  {
    beneficeImporteMois,
    argent = argentDemande({ modele, socle, reponses, params, niveau: 1, offre }),
  }: OptionsCinqC = {},
): EvaluationCinqC {
  const parcours = parcoursComplet(socle);
  // An offer replaces the parameters alone; the rest of the programme stays that of the full
  // interview.
  const programme = offre
    ? { ...parcours, parametres: programmeOffre(socle, offre).parametres }
    : parcours;
  const env = environnementProgramme(modele, programme, reponses, params);
  const confirmee = confirmeePar(reponses, programme, modele, env);
  // Told means confirmed, not passed over and, for the two yes-or-no facts, a real boolean. So
  // `false` for `groupe_solidaire` is an answer, while a text there leaves it missing.
  const racontee = (variable: string): boolean =>
    confirmee(variable) &&
    env[variable] !== PASSEE &&
    (!OUI_OU_NON.has(variable) || typeof env[variable] === 'boolean');
  // Only told variables get a key, and the presence of that key is what `critere` tests
  // afterwards. A told variable without a value is kept as null, so it still counts as told.
  const dites = Object.fromEntries(
    Object.values(CINQ_C)
      .flatMap(({ variables }) => variables)
      .filter(racontee)
      .map((variable) => [variable, env[variable] ?? null]),
  );
  const capacite = evaluerCapacite({ env, dites, argent, offre, beneficeImporteMois });
  // Goods may be told under either name, but the list itself is read from `env.garanties` in both
  // cases.
  const garantiesDites = racontee('garanties_simples') || racontee('garanties');
  const biens = garantiesDites ? biensEnGarantie(env.garanties) : null;
  const { fondeSurEstimation } = capacite;

  // Relies on `dites` and `fondeSurEstimation`, so both must be ready before the first call. The
  // finding is passed in because each of the five is built from different data.
  const critere = (cle: CleCinqC, constat: string): CritereCinqC => {
    const { variables, titre, pictogramme } = CINQ_C[cle];
    // Looks for the key rather than the value: in `valeurs` an untold fact and a told one without
    // a value are both null, and only this list tells them apart.
    const manquants = variables.filter((variable) => !Object.hasOwn(dites, variable));
    return {
      cle,
      titre,
      pictogramme,
      statut: statutDe(variables.length, manquants.length),
      valeurs: Object.fromEntries(variables.map((nom) => [nom, dites[nom] ?? null])),
      manquants,
      estimations: cle === 'capacite' && fondeSurEstimation ? ['benefice_mensuel_usd'] : [],
      constat,
    };
  };
  // For the conditions, the other title is spread last so that it overrides the one from CINQ_C.
  // When there is a loan the condition gives `false`, which spreads to nothing.
  const criteres = {
    caractere: critere('caractere', constatCaractere(dites)),
    capacite: critere('capacite', constatCapacite(capacite)),
    capital: critere('capital', constatCapital(dites)),
    collateral: critere('collateral', constatCollateral(dites, biens)),
    conditions: {
      ...critere('conditions', constatConditions(dites, argent)),
      ...(argent.pret.statut === 'sans_pret' && { titre: CONDITIONS_SANS_CREDIT }),
    },
  };
  // What is left must be above 0: a household that ends the month with exactly 0 is not eligible.
  // Partial answers are accepted for the other four criteria, but not for capacity.
  return {
    criteres,
    capacite,
    biens,
    recevable:
      Object.values(criteres).every(({ statut }) => statut !== 'manquant') &&
      criteres.capacite.statut === 'renseigne' &&
      capacite.resteMensuel !== null &&
      capacite.resteMensuel > 0,
    fondeSurEstimation,
  };
}

/**
 * With the four variables of capacity, 0 missing gives 'renseigne', 1 to 3 give 'partiel' and 4
 * give 'manquant'.
 */
function statutDe(nombre: number, manquants: number): CritereCinqC['statut'] {
  if (manquants === 0) return 'renseigne';
  return manquants < nombre ? 'partiel' : 'manquant';
}
