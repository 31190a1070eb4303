/** The page of a printed plan around its blocks: head, footer text and header. */
import { dateLisible, texte } from '../engine/formulas/format';
import { NOMS_NIVEAU, type Niveau } from '../engine/interview/niveaux';
import type { Plan } from '../engine/plan/plan';
import { MARQUE_PDF_PNG_BASE64 } from './marquePdf';
import { stylePlan } from './style';
import { echapper, echapperHtml, enUnMorceau } from './typographie';

export const TITRES_NIVEAU: Readonly<Record<Niveau, string>> = {
  1: 'Fiche de crédit',
  2: 'Plan d’affaires simplifié',
  3: 'Plan d’affaires bancaire',
  4: 'Mémorandum d’information',
};

export const LOGO_MARQUE_HTML = `<img src="data:image/png;base64,${MARQUE_PDF_PNG_BASE64}" alt="Zembrio" width="28" height="28">`;

type PlanTitre = Pick<Plan, 'niveau' | 'nomProjet' | 'metier' | 'ville' | 'dateJour'>;

/** A whole document that needs nothing from outside. A printed file takes `titre` as its own. */
export function pageHtml(titre: string, style: string, corps: string): string {
  return `<!doctype html>
<html lang="fr"><head><meta charset="utf-8"><title>${echapperHtml(titre)}</title><style>${style}</style></head><body>
${apostrophes(corps)}
</body></html>`;
}

/** Her words and the app's come with either apostrophe: a paragraph that holds both keeps one. */
function apostrophes(html: string): string {
  return html.replace(/<(p|td|li)\b[^]*?<\/\1>/g, (paragraphe) =>
    paragraphe.includes('’') ? paragraphe.replace(/(?<=\p{L})(?:'|&#39;)/gu, '’') : paragraphe,
  );
}

export function pagePlan(plan: PlanTitre, corps: string): string {
  const titre = `${plan.nomProjet} · ${TITRES_NIVEAU[plan.niveau]}`;
  return pageHtml(titre, stylePlan(chaineCss(secable(titre))), `${entete(plan)}\n${corps}`);
}

function entete({ niveau, nomProjet, metier, ville, dateJour }: PlanTitre): string {
  const nomNiveau = echapper(texte(NOMS_NIVEAU[niveau].nom, 'fr').toLowerCase());
  const sous = [
    `${TITRES_NIVEAU[niveau]} (niveau ${nomNiveau})`,
    ...[metier, ville].map(echapper),
    enUnMorceau(dateLisible(dateJour)),
  ];
  return `<header class="entete">
<div class="marque">${LOGO_MARQUE_HTML}<span>Mon Zembrio</span></div>
<h1>${echapper(nomProjet)}</h1>
<div class="sous">${sous.join(' · ')}</div>
</header>`;
}

/** In a page's margin, no style keeps an endless word off the page number. */
function secable(texte: string): string {
  return texte.replace(/\S{50}/gu, '$&\u200B');
}

/** For a quoted string of a style element, which neither a quote nor `</style>` may end. */
function chaineCss(contenu: string): string {
  return contenu
    .replace(/[\\"]/g, '\\$&')
    .replaceAll('<', '\\3C ')
    .replace(/[\r\n\f]+/g, ' ');
}
