/** The dossier that one offer's lender receives, as a page to print. */
import type { DossierPme } from '../../engine/plan/dossierOffre';
import { num } from '../../engine/formulas/calculer';
import { argentManquant } from '../../engine/finances/financement';
import { ecartAuCent } from '../../engine/formulas/ecartAuCent';
import { estFiche } from '../../engine/formulas/fiche';
import { ans, dateLisible, usd } from '../../engine/formulas/format';
import { nombreConnu } from '../../engine/formulas/nombreConnu';
import { estTexteDit } from '../../engine/formulas/reponses';
import { pretARaconter } from '../../engine/plan/motsPlan';
import { htmlAnnexePieces, htmlPiecesACocher, type ContexteAnnexe } from '../annexe';
import { pageHtml } from '../cadre';
import { celluleMontant, cellulePart, MANQUANT } from '../cellules';
import { garder, note } from '../elements';
import { nomGarantie, noteRetenu } from '../garanties';
import { bandeau, bandeauPret, pastille } from '../marques';
import { contenuMarque, tableauHtml, type ValeurCellule } from '../tableau';
import {
  hausseDesVentes,
  indicateursDuComite,
  noteSoldeDeDepart,
  noteTaux,
  sansEcheancier,
  tableauComptes,
  tableauEcheancier,
  tableauGrille,
  tableauSituations,
  tableauTresorerie,
  TRESORERIE_A_VENIR,
  type Tableau,
} from '../tableauxBancaires';
import { echapper, enUnMorceau } from '../typographie';
import { STYLE_DOSSIER } from './style';

/** `textes`: those that take the place of the sections' own, by section key. */
export function htmlDossierPme(
  dossier: DossierPme,
  titre: string,
  textes: Readonly<Record<string, string | undefined>>,
  dateJour: string,
  annexe?: ContexteAnnexe,
): string {
  const { programme, sections, env } = dossier;
  // Each name is escaped before the join, so the subtitle below is ready HTML and must not be
  // escaped again.
  const sous = [programme.nom.fr, programme.financeur].map(echapper);
  // Blocks with nothing to show return an empty string, which the filter drops before the join, so
  // a dossier without guarantees or pieces has no empty heading. In the sections, `||` makes an
  // empty replacement text fall back on the section's own.
  return pageHtml(
    `${titre} · Dossier de financement`,
    STYLE_DOSSIER,
    [
      `<h1>${echapper(titre)}</h1>`,
      `<div class="sous">${quiAppeler(env)}Dossier de financement · ${sous.join(' · ')} · ${enUnMorceau(dateLisible(dateJour))}</div>`,
      synthese(dossier),
      grilleAnalyse(dossier),
      ...sections.map(
        ({ cle, titre: sien, texte }) =>
          `<h2>${echapper(sien)}</h2>${paragraphes(textes[cle] || texte)}`,
      ),
      comptes(dossier),
      tresorerie(dossier),
      resistance(dossier),
      echeancier(dossier),
      garanties(dossier),
      piecesAJoindre(dossier),
      note(
        'Valeurs déclarées par le promoteur ; les prix de référence du métier sont des estimations à confirmer sur le terrain.',
      ),
      annexe ? htmlAnnexePieces(annexe) : '',
    ]
      .filter(Boolean)
      .join('\n'),
  );
}

/** Her name and her number, as soon as told. */
function quiAppeler(env: DossierPme['env']): string {
  // Either one may stand alone, and the separator appears when both are told. The line break
  // belongs to this result, so the subtitle does not open with a blank line when neither is.
  const dits = [env.nom_complet, env.telephone_promoteur].filter(estTexteDit);
  return dits.length > 0 ? `${dits.map(enUnMorceau).join(' · ')}<br>` : '';
}

function synthese(dossier: DossierPme): string {
  const { env, finance, pret } = dossier;
  const aTrouver = argentManquant(finance.ecartFinancement);
  const indicateurs = indicateursDuComite(dossier);
  const besoin = nomDuBesoin(dossier);
  // Four of the six values come from `indicateursDuComite` as finished cells, marks included. The
  // other two are plain amounts, made into cells here.
  const chiffres: readonly (readonly [string, ValeurCellule])[] = [
    ['Montant sollicité', celluleMontant(num(env, 'montant_sollicite_usd'))],
    [besoin, celluleMontant(finance.besoinTotal)],
    ['Apport', indicateurs.apport],
    ['DSCR minimum', indicateurs.dscr],
    ['Couverture des garanties', indicateurs.garanties],
    ['Trésorerie la plus basse (an 1)', indicateurs.tresorerieMin],
  ];
  // The labels go in unescaped, which holds because each is a literal, the one from `nomDuBesoin`
  // included. A label built from an answer would have to pass through `echapper`.
  const cles = chiffres.map(
    ([libelle, valeur]) =>
      `<div class="cle"><span>${libelle}</span><b>${contenuMarque(aRaconter(valeur))}</b></div>`,
  );
  // A gap of zero or less writes nothing. Without a loan, the sentence speaks of the money asked
  // for instead, since there is no loan to add to the contribution.
  const manque =
    aTrouver > 0
      ? `<p class="insuffisant">Financement insuffisant : il manque ${montant(aTrouver)} entre le ${besoin.toLowerCase()} et l'apport plus ${pret.statut === 'sans_pret' ? "l'argent demandé" : 'le prêt'}.</p>`
      : '';
  return `<h2>Synthèse pour le comité</h2>${bandeauPret(pret)}<div class="cles">${cles.join('')}</div>${manque}`;
}

/**
 * The plans of the first levels leave working capital out: where it makes the need larger, the lender who
 * holds both papers must not read two amounts under one name.
 */
function nomDuBesoin({ env, finance }: DossierPme): string {
  // Two conditions for the longer name: the need with working capital exceeds the one in
  // `besoins_depart_usd`, and `a_payer_usd` is not known. With 1,500 against 1,000 and nothing
  // known to pay, the label is "Besoin avec fonds de roulement"; once `a_payer_usd` is known, it
  // is "Besoin total" again.
  const enPlus = ecartAuCent(finance.besoinFondsRoulement, num(env, 'besoins_depart_usd'));
  return enPlus > 0 && nombreConnu(env, 'a_payer_usd') === null
    ? 'Besoin avec fonds de roulement'
    : 'Besoin total';
}

function grilleAnalyse({ grille, pret }: DossierPme): string {
  if (grille.criteres.length === 0) return '';
  // Compared with null, not tested for truth: a score of 0 is still printed, as " : 0 / 100".
  const score = grille.score === null ? '' : ` : ${echapper(String(grille.score))} / 100`;
  return `<h2>Grille d'analyse${score}</h2>${bandeauPret(pret)}${tableau(tableauGrille(grille, pret))}`;
}

function comptes(dossier: DossierPme): string {
  const { env, finance, pret, programme } = dossier;
  const { duree_amortissement_ans: duree, taux_impot } = programme.parametres;
  // `hausseDesVentes` returns text that is already escaped, so it goes in as it is. The tax rate
  // is handled like a table cell, so that a missing one shows its mark inside the sentence.
  const hypotheses = `Hypothèses : ${hausseDesVentes(env)}, dépenses fixes constantes, amortissement linéaire sur ${echapper(ans(String(duree)))}, impôt de ${contenuMarque(aRaconter(cellulePart(taux_impot)))} sur le résultat positif (taux à valider). Fonds de roulement : ${montant(finance.besoinFondsRoulement)}.`;
  const corps = tableau(tableauComptes(dossier), 'comptes');
  return `<h2>Comptes prévisionnels sur 5 ans (USD) ${pastille('estime')}</h2>${garder(corps, bandeauPret(pret), note(hypotheses))}`;
}

function tresorerie(dossier: DossierPme): string {
  // The note on the first balance goes away with the table, because it is worked out from the
  // table's first month.
  const corps = dossier.finance.pretIncomplet
    ? TRESORERIE_A_VENIR
    : garder(tableau(tableauTresorerie(dossier)), noteSoldeDeDepart(dossier));
  return `<h2>Trésorerie de la première année (USD)</h2>${bandeauPret(dossier.pret)}${corps}`;
}

function resistance(dossier: DossierPme): string {
  return `<h2>Tests de résistance</h2>${bandeauPret(dossier.pret)}${tableau(tableauSituations(dossier))}`;
}

function echeancier(dossier: DossierPme): string {
  const { finance, pret } = dossier;
  const titre = '<h2>Échéancier du prêt</h2>';
  // This case must come before the test for an empty schedule: a loan whose terms are still to
  // tell could otherwise be announced as no loan to repay.
  if (pret.statut === 'a_raconter') {
    const { titre: quoi, manquants } = pretARaconter(pret);
    const liste = manquants.map((manquant) => `<li>${echapper(manquant)}</li>`).join('');
    // An empty `liste` short-circuits to an empty string, so no empty list is printed under the
    // banner.
    return `${titre}${bandeau('araconter', quoi)}${liste && `<ul>${liste}</ul>`}`;
  }
  if (finance.echeancier.length === 0) return titre + sansEcheancier(dossier);
  // The class `echeancier` exempts this table from the stylesheet's `break-inside: avoid`, so a
  // long schedule may run over several pages.
  return `${titre}${bandeauPret(pret)}${noteTaux(dossier)}${tableau(tableauEcheancier(dossier), 'echeancier')}`;
}

function garanties(dossier: DossierPme): string {
  const { garanties: declarees } = dossier.env;
  // The answer may be absent or of another shape: what is not a list counts as empty, and entries
  // that are not records are skipped.
  const fiches = Array.isArray(declarees) ? declarees.filter(estFiche) : [];
  if (fiches.length === 0) return '';
  // An empty description gives way to the name of the guarantee's type. A value told as text, such
  // as "500", is not converted: it is passed on as null. The description needs no escaping here,
  // since `contenuCellule` does it when the cell is written.
  const lignes = fiches.map(({ description, type_garantie, valeur_usd }) => [
    String(description || nomGarantie(type_garantie)),
    celluleMontant(typeof valeur_usd === 'number' ? valeur_usd : null),
  ]);
  const corps = tableau([['Garantie', 'Valeur déclarée'], lignes]);
  return `<h2>Garanties proposées</h2>${garder(corps, noteRetenu(dossier))}`;
}

function piecesAJoindre({ pieces }: DossierPme): string {
  return pieces.length === 0 ? '' : `<h2>Pièces à joindre</h2>${htmlPiecesACocher(pieces)}`;
}

/** Unlike a plan's, these keep empty pieces and leave what is to tell as plain text. */
function paragraphes(texte: string): string {
  // Two or more line ends separate paragraphs, and a single one becomes a line break: "A", a blank
  // line, "B", then "C" give one paragraph for A and one for B and C. Escaping comes first, or it
  // would also turn the added tags into visible text.
  return texte
    .split(/(?:\r?\n){2,}/)
    .map((morceau) => `<p>${echapper(morceau).replace(/\r?\n/g, '<br>')}</p>`)
    .join('');
}

function montant(dollars: number): string {
  return echapper(usd(dollars));
}

function tableau([tetes, lignes]: Tableau, classe?: string): string {
  // Body cells alone are converted; the headings pass through unchanged.
  const marquees = lignes.map((ligne) => ligne.map(aRaconter));
  return tableauHtml(tetes, marquees, { classe });
}

/** A dossier has no legend: what is still to tell stands out as a mark. */
function aRaconter(valeur: ValeurCellule): ValeurCellule {
  // The cell must be `MANQUANT` itself: one that wraps it with a class or a mark is left alone.
  // With its text empty, `contenuMarque` writes the mark and nothing before it.
  return valeur === MANQUANT ? { t: '', m: 'araconter' } : valeur;
}
