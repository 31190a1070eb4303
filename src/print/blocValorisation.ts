/** What an investor reads: the enterprise's value, the deal, and the documents to show. */
import { ans, nombreLisible, pourcent } from '../engine/formulas/format';
import { baseLue, grilleValeurs, surLaBase } from '../engine/plan/grilleValeurs';
import {
  libelleBase,
  phraseAvertissement,
  phrasesHypotheses,
  type Marque,
} from '../engine/plan/motsPlan';
import type { PlanNiveau4 } from '../engine/plan/plan';
import type {
  BaseValorisation,
  Valorisation,
  ValorisationMultiple,
} from '../engine/finances/valorisation';
import type { StructureOperation, TypeOperation } from '../engine/finances/operation';
import { celluleMontant, cellulePart, MANQUANT } from './cellules';
import { garder, liste, note } from './elements';
import { pastille } from './marques';
import {
  ecrireMontant,
  ecrireMontantFc,
  tableauHtml,
  type EcrireMontant,
  type ValeurCellule,
} from './tableau';
import { echapper } from './typographie';

/**
 * The record is typed on the multiples' own keys, so a key added to the engine does not compile
 * until it has a label here.
 */
const MULTIPLE: Readonly<Record<ValorisationMultiple['cle'], string>> = {
  ve_ca: 'Valeur ÷ chiffre d’affaires',
  ve_ebe: 'Valeur ÷ excédent brut',
  per: 'Valeur ÷ résultat net',
};

const TYPE_OPERATION: Readonly<Record<TypeOperation, string>> = {
  dette: 'Dette',
  fonds_propres: 'Fonds propres',
  mixte: 'Dette et fonds propres',
};

/**
 * The four parts are joined in reading order, and a part with nothing to show returns an empty
 * string. The exchange rate serves the range alone; the tables below it stay in dollars.
 */
export function blocValorisation(
  { valorisation, operation, dataRoom, arrondiCdf, env }: PlanNiveau4,
  tauxUsdCdf?: number,
): string {
  return [
    valeurEntreprise(valorisation, (montant) => ecrireMontantFc(montant, tauxUsdCdf, arrondiCdf)),
    structure(operation, env.type_operation === 'dette'),
    emploiDesFonds(operation),
    documentsInvestisseur(dataRoom),
  ].join('');
}

function valeurEntreprise(valorisation: Valorisation, ecrire: EcrireMontant): string {
  const { dcf, fourchette, multiples, avertissements } = valorisation;
  // The base, shares or enterprise, is read once and handed down, so that the range, the methods
  // and the grid speak of the same value.
  const base = baseLue(valorisation);
  const hypotheses = phrasesHypotheses(valorisation);
  // This relies on order: the rate must be the first hypothesis and the growth the second. The
  // range and the DCF row go without a mark when both are confirmed; one that is not is enough to
  // mark them.
  const [taux, croissance] = hypotheses;
  const marque =
    taux.marque === 'confirme' && croissance.marque === 'confirme' ? null : 'hypothese';
  return [
    `<h2>Valeur de l’entreprise (fourchette) ${pastille('estime')}</h2>`,
    fourchette
      ? `<div class="fourchette">De <b>${echapper(ecrire(fourchette.bas))}</b> à <b>${echapper(ecrire(fourchette.haut))}</b> (${echapper(libelleBase(base))}) ${marque ? pastille(marque) : ''}</div>`
      : note('Fourchette non disponible : il manque des informations (à raconter).'),
    ...avertissements.map(
      ({ code, message }) =>
        `<p class="alerte">${echapper(phraseAvertissement(code, message))}</p>`,
    ),
    methodes(valorisation, base, marque),
    multiples.length === 0
      ? note('Multiples non disponibles : aucune source validée pour ce secteur.')
      : '',
    note('Ce que la valeur suppose :'),
    liste(hypotheses.map(({ texte, marque: sienne }) => `${echapper(texte)} ${pastille(sienne)}`)),
    dcf
      ? note(
          `Part de la valeur terminale dans le total : ${echapper(pourcent(dcf.partTerminale))}.`,
        )
      : '',
    sensibiliteDuDcf(valorisation, base),
  ].join('');
}

function methodes(
  { dcf, sensibiliteDcf, multiples }: Valorisation,
  base: BaseValorisation,
  m: Marque | null,
): string {
  const lignes: (readonly ValeurCellule[])[] = [];
  // Without a DCF the row is left out altogether, whereas a DCF that lacks one of its figures on
  // this base keeps its row with three missing cells. The middle figure is the DCF itself, between
  // the bounds of its sensitivity. It is compared with null so that a value of 0 still counts as
  // one.
  if (dcf) {
    const bornes = sensibiliteDcf && surLaBase(base, sensibiliteDcf);
    const valeur = surLaBase(base, dcf);
    lignes.push([
      'Flux actualisés (DCF)',
      ...(bornes && valeur !== null
        ? [bornes.bas, valeur, bornes.haut].map((montant) => ({ t: ecrireMontant(montant), m }))
        : [MANQUANT, MANQUANT, MANQUANT]),
    ]);
  }
  // These rows carry no mark, since a multiple does not rest on the discount rate or the growth.
  for (const multiple of multiples) {
    const bornes = surLaBase(base, multiple);
    // The net profit is the owners' own: it says nothing of the enterprise with its debts.
    const absente =
      multiple.cle === 'per' && base !== 'fonds_propres'
        ? { t: 'non comparable (donne les parts)', classe: 'manque' }
        : MANQUANT;
    lignes.push([
      MULTIPLE[multiple.cle],
      ...(bornes
        ? [bornes.bas, bornes.median, bornes.haut].map(ecrireMontant)
        : [absente, absente, absente]),
    ]);
  }
  return tableauHtml([`Méthode (${libelleBase(base)})`, 'Bas', 'Médian', 'Haut'], lignes);
}

function sensibiliteDuDcf(valorisation: Valorisation, base: BaseValorisation): string {
  // No grid at all becomes an empty list, which leaves `tetes` undefined and ends the function
  // with nothing printed. Otherwise the first row holds the heads and the others the body.
  const [tetes, ...lignes] = grilleValeurs(valorisation, ecrireMontant) ?? [];
  if (!tetes) return '';
  const tableau = tableauHtml(tetes, lignes);
  return `<h3>Et si le taux ou la croissance changent ? ${pastille('estime')}</h3>${garder(tableau, note(`Valeurs en ${echapper(libelleBase(base))}.`))}`;
}

/**
 * `pretSeul` overrides the four rows about capital even when a figure is there. For the others, an
 * empty exit text counts as missing, while for the horizon only null does.
 */
function structure(operation: StructureOperation, pretSeul: boolean): string {
  const { type, montant, partCapitalOfferte, valeurPostMoney, sortie, horizonAns } = operation;
  // A lender takes no share of the capital: there is nothing to tell.
  const duCapital = (valeur: ValeurCellule) => (pretSeul ? 'sans objet' : valeur);
  // The value after the deal supposes that the whole amount buys capital: 1 000 $ for 25 % gives 4
  // 000 $. In a mixed deal part of the money is a loan, so a sentence takes the figure's place.
  const apres =
    type === 'mixte'
      ? 'non calculée : le montant comprend un prêt'
      : celluleMontant(valeurPostMoney);
  const tableau = tableauHtml(
    ['Élément', 'Valeur'],
    [
      ['Type d’opération', TYPE_OPERATION[type]],
      ['Montant', ecrireMontant(montant)],
      ['Part du capital offerte', duCapital(cellulePart(partCapitalOfferte))],
      ['Valeur de l’entreprise après l’apport', duCapital(apres)],
      ['Sortie envisagée', duCapital(sortie || MANQUANT)],
      [
        'Horizon de sortie',
        duCapital(horizonAns === null ? MANQUANT : ans(nombreLisible(horizonAns))),
      ],
    ],
  );
  return `<h2>Structure de l’opération</h2>${tableau}`;
}

function emploiDesFonds({ emplois, ecartEmplois }: StructureOperation): string {
  // Without uses the gap goes unsaid too: it would have no table to refer to.
  if (emplois.length === 0) return '';
  const tableau = tableauHtml(
    ['Poste', 'Montant'],
    emplois.map(({ poste, montant }) => [poste, ecrireMontant(montant)]),
  );
  return `<h3>Emploi des fonds</h3>${garder(tableau, resteAAffecter(ecartEmplois))}`;
}

/**
 * The gap is the money asked less the uses. The wording carries the sign, so the amount is written
 * as an absolute value: -43 reads as 43 $ too much.
 */
function resteAAffecter(ecart: number): string {
  if (ecart === 0) return '<p class="ok">Tout le montant est affecté.</p>';
  const montant = echapper(ecrireMontant(Math.abs(ecart)));
  return ecart > 0
    ? `<p class="alerte">Reste à affecter : ${montant}.</p>`
    : `<p class="alerte">Ces postes coûtent ${montant} de plus que le montant demandé.</p>`;
}

function documentsInvestisseur(dataRoom: PlanNiveau4['dataRoom']): string {
  // Labels are escaped here because the list is given ready HTML. The order of the documents is
  // kept, and a missing one also says so in words, beside its empty box.
  const documents = dataRoom.map(({ libelle, fourni }) =>
    fourni ? `☑ ${echapper(libelle)}` : `☐ ${echapper(libelle)} (à fournir)`,
  );
  return `<h2>Pièces pour l’investisseur (data room)</h2>${liste(documents, 'cases')}`;
}
