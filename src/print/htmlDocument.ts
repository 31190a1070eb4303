/** The plan of one level as one HTML page, ready to print. */
import type { Plan, PlanNiveau4 } from '../engine/plan/plan';
import { htmlAnnexePieces, htmlPiecesACocher, type ContexteAnnexe } from './annexe';
import { blocValorisation } from './blocValorisation';
import { blocFinances, blocRisques } from './blocsNiveau2';
import { blocsNiveau3 } from './blocsNiveau3';
import { pagePlan } from './cadre';
import { blocChiffresCles } from './chiffresCles';
import { blocChiffresEntreprise } from './chiffresEntreprise';
import { blocCinqC } from './cinqC';
import { liste, note } from './elements';
import { blocPlanFinancement } from './financement';
import { blocGaranties } from './garanties';
import { legende } from './legende';
import { ecrireMontantFc, type EcrireMontant } from './tableau';
import { echapper, paragraphes } from './typographie';

/** What is computed, and the key of the section under which it belongs. */
interface Bloc {
  /**
   * Compared with the `cle` of the plan's sections. It differs between levels for the same
   * content, so a new key must match the one that the sections of that level use.
   */
  readonly ancre: string;
  /**
   * Finished HTML, printed without further escaping. `placer` also uses it to know whether a block
   * has already been placed.
   */
  readonly html: string;
}

/** The rewritten texts, by section. */
type TextesIA = Readonly<Record<string, string | undefined>>;

const NOTE_FINALE: Readonly<Record<PlanNiveau4['sourceChiffres'], string>> = {
  modele:
    'Les chiffres marqués « estimé » viennent des prix de référence du métier, pas de la comptabilité de l’entrepreneur.',
  import: 'Les chiffres de l’historique sont des chiffres réels confirmés par l’entrepreneur.',
};

/**
 * The body is built before the legend, although it is printed after it: the legend explains just
 * the marks found in the key figures and the body. The warning, the closing note and the annex are
 * not searched.
 */
export function htmlDocument(
  plan: Plan,
  textesIA: TextesIA,
  tauxUsdCdf?: number,
  contexte?: ContexteAnnexe,
): string {
  // One writer for the key figures and the blocks, so that an amount is rounded in the same way
  // wherever it goes through it: with a step of 500, 1 234 $ at 2 800 gives 3 455 000 FC in both.
  const ecrire: EcrireMontant = (montant) => ecrireMontantFc(montant, tauxUsdCdf, plan.arrondiCdf);
  const cles = blocChiffresCles(plan, ecrire, contexte);
  const { html: sections, vides } = placer(plan, textesIA, blocsDuPlan(plan, ecrire, tauxUsdCdf));
  const corps = [
    blocages(plan),
    sections,
    aRaconter(plan, vides),
    piecesAJoindre(plan, contexte),
  ].join('\n');
  const { avertissementEstimation } = plan;
  // Only a level 4 plan carries the source of its figures. The lower levels count as resting on
  // the trade's reference prices.
  const source = plan.niveau === 4 ? plan.sourceChiffres : 'modele';
  return pagePlan(
    plan,
    [
      cles,
      avertissementEstimation ? note(echapper(avertissementEstimation)) : '',
      legende(cles + corps, source),
      corps,
      note(echapper(NOTE_FINALE[source])),
      // A plan goes round: identity documents are never listed in it.
      contexte ? htmlAnnexePieces({ ...contexte, inclureIdentite: false }) : '',
    ].join('\n'),
  );
}

/**
 * The order of the list matters: it is the order in which blocks without a section are printed.
 * The early returns also narrow the type, so that each field is read only at levels that have it.
 */
function blocsDuPlan(plan: Plan, ecrire: EcrireMontant, taux?: number): readonly Bloc[] {
  const cinqC = { ancre: 'cinq_c', html: blocCinqC(plan.cinqC, ecrire) };
  if (plan.niveau === 1) return [cinqC];

  const financement = blocPlanFinancement(plan.planFinancement, ecrire);
  const risques = { ancre: 'risques', html: blocRisques(plan.risques) };
  if (plan.niveau === 2) {
    return [
      cinqC,
      { ancre: 'plan_financement', html: financement },
      { ancre: 'finances', html: blocFinances(plan) },
      risques,
    ];
  }
  const banque = blocsNiveau3(plan);
  // Level 4 joins the company's figures, the funding and the bank's tables into one block, so they
  // move together under `etats_financiers`. Level 3 keeps funding and tables apart, each with its
  // own key.
  const chiffres =
    plan.niveau === 3
      ? [
          { ancre: 'financement', html: financement },
          { ancre: 'finances', html: banque },
        ]
      : [
          {
            ancre: 'etats_financiers',
            html: blocChiffresEntreprise(plan) + financement + banque,
          },
          { ancre: 'valorisation', html: blocValorisation(plan, taux) },
        ];
  return [cinqC, ...chiffres, { ancre: 'garanties', html: blocGaranties(plan) }, risques];
}

/** Each block goes under the first section of its key; those that no section names follow the last one. */
function placer(
  { sections }: Plan,
  textesIA: TextesIA,
  blocs: readonly Bloc[],
): { readonly html: string; readonly vides: readonly string[] } {
  const places = new Set<string>();
  // Takes the blocks that are wanted and not yet placed, and notes them as placed. Calling it
  // changes what later calls return, so sections must be visited in their printed order: of two
  // with the key `cinq_c`, the first gets the table.
  const prendre = (estVoulu: (ancre: string) => boolean): string => {
    const pris = blocs.filter(({ ancre, html }) => estVoulu(ancre) && !places.has(html));
    pris.forEach(({ html }) => places.add(html));
    return pris.map(({ html }) => html).join('');
  };

  const ecrites: string[] = [];
  const vides: string[] = [];
  for (const { cle, titre, texte } of sections) {
    const blocsIci = prendre((ancre) => ancre === cle);
    // The table of the five Cs says, a line each, all that the section's text says, rewritten or not.
    const estDitDansLeBloc = cle === 'cinq_c' && blocsIci !== '';
    // Even an empty rewritten text takes the place of the section's own.
    const [premier = '', ...suite] = paragraphes(estDitDansLeBloc ? '' : (textesIA[cle] ?? texte));
    // A section with a block but no text is still printed. One with neither leaves no heading
    // behind: its title goes to `vides`, which `aRaconter` turns into a sentence.
    if (premier || blocsIci) ecrites.push(ecrireSection(titre, premier, suite, blocsIci));
    else vides.push(titre);
  }
  const cles = sections.map(({ cle }) => cle);
  ecrites.push(prendre((ancre) => !cles.includes(ancre)));
  return { html: ecrites.join('\n'), vides };
}

/** The heading stays on the page of the first paragraph. Some blocks bring the same heading. */
function ecrireSection(
  titre: string,
  premier: string,
  suite: readonly string[],
  blocs: string,
): string {
  const entete = `<h2>${echapper(titre)}</h2>`;
  // Compared after escaping, and only at the very start: a block that opens with the same heading
  // loses it, so the title is not printed twice. Any other heading stays.
  const calcule = blocs.startsWith(entete) ? blocs.slice(entete.length) : blocs;
  return `<div class="tete">${entete}${premier}</div>${suite.join('')}${calcule}`;
}

function blocages({ blocages: messages }: Plan): string {
  if (messages.length === 0) return '';
  const lignes = messages.map(({ message }) => `<p>${echapper(message)}</p>`);
  return `<div class="encadre alerte-doux">${lignes.join('')}</div>`;
}

function aRaconter({ manquants }: Plan, vides: readonly string[]): string {
  // Empty sections and missing facts are independent: either one is enough for the heading to
  // appear, and the part without content is left out.
  if (manquants.length === 0 && vides.length === 0) return '';
  const rubriques =
    vides.length > 0 ? `<p>${echapper(`Rubriques encore vides : ${vides.join(' ; ')}.`)}</p>` : '';
  const faits = manquants.map(({ libelle }) => echapper(libelle));
  return `<div class="tete"><h2>À raconter pour compléter ce plan</h2>${rubriques}</div>${faits.length > 0 ? liste(faits, 'manquants') : ''}`;
}

function piecesAJoindre({ pieces }: Plan, contexte?: ContexteAnnexe): string {
  if (pieces.length === 0) return '';
  const identites = (contexte?.pieces ?? []).filter(({ nature }) => nature === 'identite');
  // The ids of the identity documents, which the annex leaves out, so that the checklist can tell
  // them from those that go along. Without a context the set is empty.
  const horsAnnexe = new Set(identites.map(({ id }) => id));
  return `<h2>Pièces à joindre</h2>${htmlPiecesACocher(pieces, horsAnnexe)}`;
}
