/** The dossier that one offer's lender receives, as a page to print. */
import type { Valeur } from '../../data/schema';
import type { DossierPme } from '../../engine/plan/dossierOffre';
import { num } from '../../engine/formulas/calculer';
import { estFiche } from '../../engine/formulas/fiche';
import { ans, dateLisible, nombreLisible, pourcent, usd } from '../../engine/formulas/format';
import { marquePret, pretARaconter } from '../../engine/plan/motsPlan';
import { nombreConnu } from '../../engine/formulas/nombreConnu';
import type { AnneePme } from '../../engine/finances/comptesPme';
import { htmlAnnexePieces, htmlPiecesACocher, type ContexteAnnexe } from '../annexe';
import { pageHtml } from '../cadre';
import { dscrSansObjet, MOT_STATUT } from '../cellules';
import { garder, note } from '../elements';
import { bandeau, bandeauPret, DEPEND_DU_PRET, pastille } from '../marques';
import { echapper } from '../typographie';
import { STYLE_DOSSIER } from './style';

const MANQUANT = pastille('araconter');

/** `textes`: those that take the place of the sections' own, by section key. */
export function htmlDossierPme(
  dossier: DossierPme,
  titre: string,
  textes: Readonly<Record<string, string | undefined>>,
  dateJour: string,
  annexe?: ContexteAnnexe,
): string {
  const { programme, sections } = dossier;
  const sous = [programme.nom.fr, programme.financeur, dateLisible(dateJour)].map(echapper);
  return pageHtml(
    `${titre} · Dossier de financement`,
    STYLE_DOSSIER,
    [
      `<h1>${echapper(titre)}</h1>`,
      `<div class="sous">Dossier de financement · ${sous.join(' · ')}</div>`,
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
      garanties(dossier.env.garanties),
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

function synthese({ env, finance, pret }: DossierPme): string {
  const { besoinTotal, ecartFinancement, indicateurs } = finance;
  const demande = nombreConnu(env, 'montant_sollicite_usd') ?? num(env, 'montant_pret_usd');
  const cles = [
    ['Montant sollicité', montant(demande)],
    ['Besoin total', montant(besoinTotal)],
    ['Apport', part(indicateurs.apportPart)],
    ['DSCR minimum', dscr(indicateurs.dscrMin, pret)],
    ['Couverture des garanties', part(indicateurs.couvertureGaranties)],
    ['Trésorerie la plus basse (an 1)', duPret(montant(indicateurs.tresorerieMin), pret)],
  ].map(([libelle, valeur]) => `<div class="cle"><span>${libelle}</span><b>${valeur}</b></div>`);
  const manque =
    ecartFinancement < 0
      ? `<p class="insuffisant">Financement insuffisant : il manque ${montant(-ecartFinancement)} entre le besoin total et l'apport plus ${pret.statut === 'sans_pret' ? "l'argent demandé" : 'le prêt'}.</p>`
      : '';
  return `<h2>Synthèse pour le comité</h2>${bandeauPret(pret)}<div class="cles">${cles.join('')}</div>${manque}`;
}

function grilleAnalyse({ grille, pret }: DossierPme): string {
  const score = grille.score === null ? '' : ` : ${echapper(String(grille.score))} / 100`;
  const lignes = grille.criteres.map(({ critere, valeur, statut }) => {
    const trouve = nombre(valeur);
    return `${cellules([
      echapper(critere.libelle),
      DEPEND_DU_PRET.test(critere.libelle) ? duPret(trouve, pret) : trouve,
      nombre(critere.seuil_ok),
    ])}<td class="${statut}">${MOT_STATUT[statut]}</td>`;
  });
  return `<h2>Grille d'analyse${score}</h2>${bandeauPret(pret)}${tableau(['Critère', 'Valeur', 'Seuil', 'Statut'], lignes)}`;
}

function comptes({ finance, pret, programme }: DossierPme): string {
  const { annees, pretIncomplet, besoinFondsRoulement } = finance;
  const ligne = (libelle: string, valeur: (annee: AnneePme) => string) =>
    cellules([libelle, ...annees.map(valeur)]);
  const termes = (libelle: string, champ: 'interets' | 'serviceDette') =>
    ligne(libelle, (an) => (pretIncomplet ? MANQUANT : duPret(montant(an[champ]), pret)));
  const corps = tableau(
    ['', ...annees.map(({ annee }) => `An ${annee}`)],
    [
      ligne('Ventes', ({ ventes }) => montant(ventes)),
      ligne('Achats', ({ achats }) => montant(achats)),
      ligne('Dépenses fixes', ({ depensesFixes }) => montant(depensesFixes)),
      ligne('Excédent brut', ({ excedentBrut }) => montant(excedentBrut)),
      ligne('Amortissements', ({ amortissements }) => montant(amortissements)),
      termes('Intérêts', 'interets'),
      ligne('Impôt', ({ impot }) => montant(impot)),
      ligne(pretIncomplet ? 'Résultat avant intérêts du prêt' : 'Résultat net', ({ resultatNet }) =>
        duPret(montant(resultatNet), pret),
      ),
      termes('Remboursement (capital + intérêts)', 'serviceDette'),
      ligne('DSCR', (an) => dscr(an.dscr, pret)),
    ],
    'comptes',
  );
  const { duree_amortissement_ans: duree, taux_impot } = programme.parametres;
  const hypotheses = `Hypothèses : dépenses fixes constantes, amortissement linéaire sur ${echapper(ans(String(duree)))}, impôt de ${part(taux_impot)} sur le résultat positif (taux à valider). Fonds de roulement : ${montant(besoinFondsRoulement)}.`;
  return `<h2>Comptes prévisionnels sur 5 ans (USD) ${pastille('estime')}</h2>${garder(corps, bandeauPret(pret), note(hypotheses))}`;
}

function tresorerie({ finance, pret }: DossierPme): string {
  const corps = finance.pretIncomplet
    ? note(
        'Pas de trésorerie pour l’instant : elle sera calculée dès que le taux et la durée du prêt seront connus.',
      )
    : tableau(
        ['Mois', 'Encaissements', 'Décaissements', duPret('Solde', pret)],
        finance.tresorerie.map(({ rang, encaissements, decaissements, solde }) =>
          cellules([String(rang), ...[encaissements, decaissements, solde].map(montant)]),
        ),
      );
  return `<h2>Trésorerie de la première année (USD)</h2>${bandeauPret(pret)}${corps}`;
}

function resistance({ finance, pret }: DossierPme): string {
  const lignes = finance.scenarios.map(({ libelle, dscrMin, tresorerieMin }) =>
    cellules([echapper(libelle), dscr(dscrMin, pret), duPret(montant(tresorerieMin), pret)]),
  );
  return `<h2>Tests de résistance</h2>${bandeauPret(pret)}${tableau(['Situation', 'DSCR minimum', 'Trésorerie la plus basse'], lignes)}`;
}

function echeancier({ finance, pret }: DossierPme): string {
  const titre = '<h2>Échéancier du prêt</h2>';
  if (pret.statut === 'a_raconter') {
    const { titre: quoi, manquants } = pretARaconter(pret);
    const liste = manquants.map((manquant) => `<li>${echapper(manquant)}</li>`).join('');
    return `${titre}${bandeau('araconter', quoi)}${liste && `<ul>${liste}</ul>`}`;
  }
  if (finance.echeancier.length === 0) return titre + note('Aucun prêt à rembourser.');
  const lignes = finance.echeancier.map(({ mois, capitalDebut, interets, principal, echeance }) =>
    cellules([String(mois), ...[capitalDebut, interets, principal, echeance].map(montant)]),
  );
  const tetes = ['Mois', 'Capital restant', 'Intérêts', 'Capital remboursé'];
  return `${titre}${bandeauPret(pret)}${tableau([...tetes, duPret('Échéance', pret)], lignes, 'echeancier')}`;
}

function garanties(declarees: Valeur | undefined): string {
  const fiches = Array.isArray(declarees) ? declarees.filter(estFiche) : [];
  if (fiches.length === 0) return '';
  const lignes = fiches.map(({ description, type_garantie, valeur_usd }) =>
    cellules([
      echapper(String(description || type_garantie || '')),
      montant(typeof valeur_usd === 'number' ? valeur_usd : null),
    ]),
  );
  return `<h2>Garanties proposées</h2>${tableau(['Garantie', 'Valeur déclarée'], lignes)}`;
}

function piecesAJoindre({ pieces }: DossierPme): string {
  return pieces.length === 0 ? '' : `<h2>Pièces à joindre</h2>${htmlPiecesACocher(pieces)}`;
}

/** Unlike a plan's, these keep empty pieces and leave what is to tell as plain text. */
function paragraphes(texte: string): string {
  return texte
    .split(/(?:\r?\n){2,}/)
    .map((morceau) => `<p>${echapper(morceau).replace(/\r?\n/g, '<br>')}</p>`)
    .join('');
}

function montant(dollars: number | null): string {
  return estConnu(dollars) ? echapper(usd(dollars)) : MANQUANT;
}

function part(ratio: number | null): string {
  return estConnu(ratio) ? echapper(pourcent(ratio)) : MANQUANT;
}

function nombre(valeur: number | null): string {
  return estConnu(valeur) ? echapper(nombreLisible(valeur, 2)) : MANQUANT;
}

function estConnu(valeur: number | null): valeur is number {
  return Number.isFinite(valeur);
}

function dscr(valeur: number | null, pret: DossierPme['pret']): string {
  return valeur === null ? (dscrSansObjet(pret) ?? MANQUANT) : duPret(nombre(valeur), pret);
}

/** What rests on the loan says so when the loan rests on the offer's terms. */
function duPret(html: string, pret: DossierPme['pret']): string {
  return marquePret(pret) === 'hypothese' && html !== MANQUANT
    ? `${html} ${pastille('hypothese')}`
    : html;
}

function cellules(contenus: readonly string[]): string {
  return contenus.map((html) => `<td>${html}</td>`).join('');
}

function tableau(tetes: readonly string[], lignes: readonly string[], classe = ''): string {
  const tete = tetes.map((html) => `<th>${html}</th>`).join('');
  const corps = lignes.map((ligne) => `<tr>${ligne}</tr>`).join('');
  return `<table${classe && ` class="${classe}"`}><thead><tr>${tete}</tr></thead><tbody>${corps}</tbody></table>`;
}
