/** What only a level-4 plan holds: the enterprise's value, the deal, and the papers to show. */
import type { PieceDataRoom } from '../../data/schema-socle';
import { hypothese, type ChiffresDuPlan } from './chiffresDuPlan';
import { estListe } from '../formulas/fiche';
import { valeurDe } from '../formulas/formaterValeur';
import { nombreConnu } from '../formulas/nombreConnu';
import { fluxProjet } from '../finances/flux';
import type { Environnement } from '../formulas/reponses';
import type { SujetPlan } from './sujetPlan';
import {
  assemblerValorisation,
  valoriserMultiples,
  type Valorisation,
} from '../finances/valorisation';
import {
  emploisDesFonds,
  structureOperation,
  type StructureOperation,
  type TypeOperation,
} from '../finances/operation';
import { valoriserDcf } from '../finances/dcf';

/**
 * A paper from the base's list, with whether the entrepreneur ticked it.
 */
export interface DocumentDataRoom extends PieceDataRoom {
  readonly fourni: boolean;
}

export interface BlocsInvestisseur {
  readonly valorisation: Valorisation;
  readonly operation: StructureOperation;
  readonly dataRoom: readonly DocumentDataRoom[];
}

/**
 * The three blocks are built independently. The deal takes its amount from the money asked for in
 * `sujet`, and its other terms from the computed variables.
 */
export function blocsInvestisseur(sujet: SujetPlan, chiffres: ChiffresDuPlan): BlocsInvestisseur {
  return {
    valorisation: valorisationDuPlan(sujet, chiffres),
    operation: operationDuPlan(chiffres.env, sujet.argent.montant),
    dataRoom: dataRoomDuPlan(sujet.socle.data_room, chiffres.env),
  };
}

/** Their names for the texts. */
export function variablesInvestisseur({
  valorisation: { fourchette },
  operation,
}: BlocsInvestisseur): Environnement {
  // Without a range both bounds are null, so the names exist for the texts in either case.
  return {
    valorisation_bas_usd: fourchette?.bas ?? null,
    valorisation_haut_usd: fourchette?.haut ?? null,
    valeur_post_money_usd: operation.valeurPostMoney,
  };
}

/**
 * Joins two methods, discounted flows and sector multiples. Each may have nothing to give: the
 * first needs a rate and a growth, the second needs checked multiples for the sector.
 */
function valorisationDuPlan(
  sujet: SujetPlan,
  { env, entrees, finance, tauxActualisation: taux }: ChiffresDuPlan,
): Valorisation {
  const { modele, socle, confirmee } = sujet;
  const croissance = hypothese(sujet, 'croissance_terminale');
  // An unconfirmed debt stays null even when the variables hold a value for it, so that a default
  // does not pass for something the entrepreneur said.
  const detteNette = confirmee('dette_nette_usd') ? nombreConnu(env, 'dette_nette_usd') : null;
  // The money paid at the start is spent: only what comes after has a value.
  const [, ...flux] = fluxProjet(finance, entrees);
  // The tests are on null because 0 is a valid growth: a growth of 0 still gives a valuation.
  const dcf =
    taux.valeur === null || croissance.valeur === null
      ? null
      : valoriserDcf({
          flux,
          taux: taux.valeur,
          croissanceTerminale: croissance.valeur,
          detteNette,
        });
  // A year that begins without sales would make the enterprise look worth less than it is.
  const annee = finance.annees[entrees.delaiDemarrageMois > 0 ? 1 : 0];
  // A sector without multiples gives an empty list, not an error.
  const multiples = socle.parametres.multiples_secteur[modele.secteur] ?? [];
  const statuts = {
    taux: taux.statut,
    croissanceTerminale: croissance.statut,
    detteNette: detteNette === null ? 'a_raconter' : 'confirme',
  } as const;
  // The valuation counts as confirmed only when the rate, the growth and the net debt all are; one
  // assumption among the three is enough to refuse it.
  return assemblerValorisation(
    dcf,
    valoriserMultiples({
      ca: annee?.ventes ?? 0,
      ebe: annee?.excedentBrut ?? 0,
      resultatNet: annee?.resultatNet ?? 0,
      detteNette,
      multiples: multiples.filter(({ statut }) => statut === 'valide'),
    }),
    Object.values(statuts).every((statut) => statut === 'confirme'),
    statuts,
  );
}

const TYPES_OPERATION: readonly TypeOperation[] = ['dette', 'fonds_propres', 'mixte'];

/**
 * The type is looked up in the known list, which also narrows it for the compiler; an absent or
 * unknown one becomes debt. An exit that is not text is passed as null.
 */
function operationDuPlan(env: Environnement, montant: number): StructureOperation {
  const sortie = valeurDe(env, 'sortie_envisagee');
  return structureOperation({
    type: TYPES_OPERATION.find((type) => type === env.type_operation) ?? 'dette',
    montant,
    emplois: emploisDesFonds(env),
    partCapitalOfferte: nombreConnu(env, 'part_capital_offerte'),
    sortie: typeof sortie === 'string' ? sortie : null,
    horizonAns: nombreConnu(env, 'horizon_sortie_ans'),
  });
}

function dataRoomDuPlan(
  documents: readonly PieceDataRoom[],
  env: Environnement,
): readonly DocumentDataRoom[] {
  // An answer that is not a list means that nothing is ticked. Ticked ids are compared as text,
  // and one that matches no document is ignored, since the result follows the base's list.
  const { pieces_data_room: choix } = env;
  const cochees = estListe(choix) ? choix.map(String) : [];
  return documents.map(({ id, libelle }) => ({ id, libelle, fourni: cochees.includes(id) }));
}
