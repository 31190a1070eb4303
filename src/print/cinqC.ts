/** A loan officer's five questions, and what the household can repay each month. */
import type { CapaciteRemboursement } from '../engine/finances/capaciteRemboursement';
import type { CritereCinqC, EvaluationCinqC } from '../engine/finances/cinqC';
import { nombreLisible, texte, usd } from '../engine/formulas/format';
import {
  MENTION_OFFRE,
  MENTION_QUOTITE,
  MOT_VERDICT,
  phraseVerdictOffre,
  type Marque,
} from '../engine/plan/motsPlan';
import { MANQUANT } from './cellules';
import { pastille } from './marques';
import { tableauHtml, type EcrireMontant, type ValeurCellule } from './tableau';
import { echapper } from './typographie';

const ETAT: Readonly<Record<CritereCinqC['statut'], ValeurCellule>> = {
  renseigne: { t: '✓ Renseigné', classe: 'ok' },
  partiel: { t: '◐ En partie', classe: 'alerte' },
  manquant: { t: '… À raconter', classe: 'manque' },
};

/**
 * Writes the table of the five criteria, then a box with the monthly calculation and its
 * conclusions. Both read the same `cinqC.capacite`, so the remainder in the table and the one in
 * the box cannot differ.
 */
export function blocCinqC(cinqC: EvaluationCinqC, ecrire: EcrireMontant): string {
  const { caractere, capacite, capital, collateral, conditions } = cinqC.criteres;
  // The capacity row is a copy with a shorter `constat`; the evaluation received is not changed.
  const criteres = tableauHtml(
    ['Critère', 'État', 'Ce qu’on retient'],
    [
      caractere,
      { ...capacite, constat: constatReste(cinqC.capacite) },
      capital,
      collateral,
      conditions,
    ].map(({ titre, statut, constat }) => [texte(titre, 'fr'), ETAT[statut], constat]),
    { classe: 'cinq-c' },
  );
  // A null verdict means that no repayment is judged, as for shares. The same test drops the
  // repayment rows in `tableauCapacite`, and the two must stay in step or the title would announce
  // rows that are not there.
  const titre =
    cinqC.capacite.verdict === null ? 'Ce qui reste chaque mois' : 'Capacité de remboursement';
  return `<h2>Les 5 C du crédit</h2>
${criteres}
<div class="encadre"><h3>${titre}</h3>
${tableauCapacite(cinqC.capacite, ecrire)}
${conclusions(cinqC)}</div>`;
}

/** In one line: the calculation and what follows from it stand right below. */
function constatReste({ resteMensuel, fondeSurEstimation }: CapaciteRemboursement): string {
  // Only null means that nothing is known: a remainder of 0 is a result and is written as an
  // amount.
  if (resteMensuel === null) return 'Ce qui reste chaque mois est à raconter.';
  const source = fondeSurEstimation ? ' (estimation de la plateforme)' : '';
  return `Il reste ${usd(resteMensuel)} par mois${source}.`;
}

/**
 * Lays out figures that are already computed: `resteMensuel` is not added up again here. With 150
 * earned, 100 of other income, 40 spent and 10 of credits, the row of the remainder shows the 200
 * that it was given.
 */
function tableauCapacite(capacite: CapaciteRemboursement, ecrire: EcrireMontant): string {
  // An amount that is null or not finite becomes the missing cell, without its prefix, suffix or
  // mark, so no minus sign ever stands before a word.
  const montant = (
    valeur: number | null,
    {
      avant = '',
      apres = '',
      m = null,
    }: { avant?: string; apres?: string; m?: Marque | null } = {},
  ): ValeurCellule =>
    valeur !== null && Number.isFinite(valeur)
      ? { t: avant + ecrire(valeur) + apres, m }
      : MANQUANT;
  const { beneficeSource, quotiteHypothese, echeanceDemandee, echeanceHypotheseOffre } = capacite;
  // `quotite` is a fraction: 0.4 is written 40.
  const part = nombreLisible(capacite.quotite * 100);
  const origine = quotiteHypothese ? ` : ${MENTION_QUOTITE}` : ', fixé par l’offre';
  // The instalment with interest comes first. When it is null the one without interest takes its
  // place and says so, since it is lower than what would really be paid. The row of the offer's
  // terms is added only when there is an instalment for it, and is marked as a hypothesis.
  const remboursement = [
    [
      `Ce que le budget peut rembourser (${part} % du reste${origine})`,
      montant(capacite.echeanceSupportable, { m: quotiteHypothese ? 'hypothese' : null }),
    ],
    [
      'Échéance du crédit demandé',
      echeanceDemandee === null
        ? montant(capacite.echeanceHorsInterets, { apres: ' (sans les intérêts)' })
        : montant(echeanceDemandee),
    ],
    ...(echeanceHypotheseOffre === null
      ? []
      : [
          [
            `${MENTION_OFFRE} : échéance du crédit`,
            montant(echeanceHypotheseOffre, { m: 'hypothese' }),
          ],
        ]),
  ];
  // Spending and running credits are held as positive amounts, and the minus sign is only text put
  // before them: 40 becomes "- 40 $".
  return tableauHtml(
    ['Chaque mois', 'Montant'],
    [
      [
        'Ce que rapporte l’activité',
        montant(capacite.beneficeActiviteMois, {
          m: beneficeSource === 'estimation' ? 'estime' : 'confirme',
        }),
      ],
      ['Autres revenus de la maison', montant(capacite.autresRevenusMois)],
      ['Dépenses de la maison', montant(capacite.depensesMenageMois, { avant: '- ' })],
      ['Crédits en cours', montant(capacite.creditsEnCoursMois, { avant: '- ' })],
      [{ t: 'Il reste', classe: 'gras' }, reste(capacite, ecrire)],
      ...(capacite.verdict === null ? [] : remboursement),
    ],
    { classe: 'capacite' },
  );
}

function reste(
  { resteMensuel, fondeSurEstimation }: CapaciteRemboursement,
  ecrire: EcrireMontant,
): ValeurCellule {
  // `ecrire` puts its own word for an unknown amount, and the cell has no mark, as there is no
  // figure to qualify. Otherwise only a remainder above zero is `ok`; exactly 0 is `insuffisant`.
  if (resteMensuel === null) return { t: ecrire(null), classe: 'gras manque' };
  return {
    t: ecrire(resteMensuel),
    classe: `gras ${resteMensuel > 0 ? 'ok' : 'insuffisant'}`,
    m: fondeSurEstimation ? 'estime' : null,
  };
}

/** The conclusion says that it rests on an estimate; whether the loan is granted is the reader's to say. */
function conclusions({ capacite, recevable }: EvaluationCinqC): string {
  // The order is verdict, offer, then what the file lacks. The bold word needs a verdict, but the
  // conclusion is written without one too. The sentences are plain text and are escaped here,
  // while the mark is finished HTML and must not be.
  const { verdict, conclusion, verdictHypotheseOffre } = capacite;
  const avecOffre = phraseVerdictOffre(verdictHypotheseOffre);
  return [
    `<p class="verdict">${verdict ? `<b>${echapper(MOT_VERDICT[verdict])}.</b> ` : ''}${echapper(conclusion)}</p>`,
    avecOffre ? `<p class="verdict">${pastille('hypothese')} ${echapper(avecOffre)}</p>` : '',
    recevable
      ? ''
      : '<p>Le dossier n’est pas encore recevable : il manque des informations, ou il ne reste rien à la fin du mois.</p>',
  ].join('');
}
