/** What is retained of each of the five Cs, in a sentence or two. `dites` holds only what the user told. */
import type { Valeur } from '../../data/schema';
import type { ArgentDemande } from './argentDemande';
import { RIEN_DEMANDE, type CapaciteRemboursement } from './capaciteRemboursement';
import { estFiche } from '../formulas/fiche';
import { ans, MOIS, nombreLisible, usd } from '../formulas/format';
import { nombreConnu } from '../formulas/nombreConnu';
import type { Environnement } from '../formulas/reponses';

/**
 * Each text completes a sentence that begins with "L'entrepreneur", so it starts with a verb and
 * has no final stop. A code that is absent here is printed as it stands.
 */
const ANTECEDENTS: ReadonlyMap<string, string> = new Map([
  ['aucun', "n'a jamais emprunté"],
  ['rembourse_a_l_heure', "a déjà emprunté et remboursé à l'heure"],
  ['rembourse_en_retard', 'a remboursé, mais avec du retard'],
  ['impaye', 'a un crédit resté impayé'],
]);

/**
 * Gives two sentences whatever is known, since a missing fact is replaced by a request for it.
 * Zero years of experience is a known number and is stated as such.
 */
export function constatCaractere(dites: Environnement): string {
  const annees = nombreConnu(dites, 'experience_annees');
  const { antecedents_credit: antecedents } = dites;
  return [
    annees === null
      ? "L'expérience dans le métier est à raconter."
      : `${ans(nombreLisible(annees, 1))} dans le métier.`,
    typeof antecedents === 'string'
      ? `L'entrepreneur ${ANTECEDENTS.get(antecedents) ?? antecedents}.`
      : 'Les crédits passés sont à raconter.',
  ].join(' ');
}

export function constatCapacite(capacite: CapaciteRemboursement): string {
  const { resteMensuel, conclusion } = capacite;
  // Without a remainder there is no sum to lay out, and the conclusion stands alone.
  if (resteMensuel === null) return conclusion;
  const source = capacite.fondeSurEstimation ? 'estimée' : 'tirée des chiffres réels';
  // The terms are read from `capacite` and not added up again here, so the sentence shows the same
  // figures as the evaluation.
  const calcul = [
    `Activité ${source} à ${usd(capacite.beneficeActiviteMois)} par mois`,
    `plus ${usd(capacite.autresRevenusMois)} d'autres revenus`,
    `moins ${usd(capacite.depensesMenageMois)} de dépenses de la maison`,
    `moins ${usd(capacite.creditsEnCoursMois)} de crédits en cours`,
  ];
  return `${calcul.join(', ')} : il reste ${usd(resteMensuel)}. ${conclusion}`;
}

/**
 * Compares with null, so an amount of 0 counts as told. With 200 brought in and 50 saved, the
 * sentence gives a capital of 250; with only one of them known, no total is given.
 */
export function constatCapital(dites: Environnement): string {
  const apport = nombreConnu(dites, 'apport_usd');
  const epargne = nombreConnu(dites, 'epargne_usd');
  if (apport !== null && epargne !== null) {
    const capital = usd(apport + epargne);
    return `Apport de ${usd(apport)} et épargne de ${usd(epargne)}, soit ${capital} de capital.`;
  }
  if (apport !== null) return `Apport de ${usd(apport)}. L'épargne est à raconter.`;
  if (epargne !== null) return `Épargne de ${usd(epargne)}. L'apport est à raconter.`;
  return "L'apport et l'épargne sont à raconter.";
}

/** `biens`: all of them, those told for a small credit included; null until told. */
export function constatCollateral(dites: Environnement, biens: readonly Valeur[] | null): string {
  // Each fact adds a phrase only if it is told, so a `false` reads as "pas de garant" while an
  // unknown adds nothing.
  const { caution_personne, groupe_solidaire } = dites;
  const phrases: string[] = [];
  if (typeof caution_personne === 'boolean') {
    phrases.push(caution_personne ? 'une personne se porte garante' : 'pas de garant');
  }
  if (typeof groupe_solidaire === 'boolean') {
    phrases.push(groupe_solidaire ? "membre d'un groupe solidaire" : 'pas de groupe solidaire');
  }
  // An empty list passes this test, unlike null: it was told that there are no goods, and the text
  // says "aucun bien en garantie". One gives "1 bien", three give "3 biens".
  if (biens) {
    const nombre = biens.length;
    phrases.push(`${nombre > 0 ? nombre : 'aucun'} bien${nombre > 1 ? 's' : ''} en garantie`);
  }
  const texte = phrases.join(', ');
  return texte
    ? `${texte.charAt(0).toUpperCase()}${texte.slice(1)}.`
    : 'Les garanties sont à raconter.';
}

/** A person who answers for the loan is no asset. Null until told. */
export function biensEnGarantie(garanties: Valeur | undefined): readonly Valeur[] | null {
  if (!Array.isArray(garanties)) return null;
  // Entries that are not records are kept as goods; the check also has to come first, before the
  // type is read.
  return garanties.filter(
    (garantie) => !estFiche(garantie) || garantie.type_garantie !== 'caution_personne',
  );
}

export function constatConditions(dites: Environnement, { montant, pret }: ArgentDemande): string {
  const { objet_credit: objet, mois_difficiles: mois } = dites;
  const aRembourser = pret.statut !== 'sans_pret';
  const constats: string[] = [];
  // Comes before the purpose: when nothing is asked for, even a purpose that was told is left out.
  if (!aRembourser && montant === 0) constats.push(RIEN_DEMANDE);
  else if (typeof objet === 'string') {
    const argent = aRembourser ? 'Le crédit' : "L'argent";
    constats.push(`${argent} servira à : ${avecPointFinal(objet)}`);
  } else {
    constats.push(`L'objet ${aRembourser ? 'du crédit' : 'de la demande'} est à raconter.`);
  }
  if (aRembourser) {
    // The duration comes from the loan, not from `dites`, and is stated only if its source is
    // 'dit'; one from any other source is still to be told.
    constats.push(
      pret.dureeSource === 'dit'
        ? `Remboursement en ${pret.dureeMois} mois.`
        : 'La durée est à raconter.',
    );
  }
  if (Array.isArray(mois) && mois.length > 0) {
    constats.push(`Mois difficiles : ${mois.map(nomDuMois).join(', ')}.`);
  }
  return constats.join(' ');
}

/** Stories are told in whole sentences. */
function avecPointFinal(recit: string): string {
  // Trimmed first, or a trailing space would hide the final mark and a second one would be added.
  const texte = recit.trim();
  return /[.…!?]$/.test(texte) ? texte : `${texte}.`;
}

/** Stories give the numbers as texts; January is 0. */
function nomDuMois(mois: unknown): string {
  const texte = String(mois);
  // '0' gives the first entry of MOIS. A text that is not all digits, or a number with no entry
  // there, is shown unchanged.
  return (/^\d+$/.test(texte) && MOIS[Number(texte)]) || texte;
}
