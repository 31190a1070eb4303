/** The stylesheet of a printed plan. */
import { CSS_ANNEXE } from './annexe';
import { CSS_STATUTS } from './cellules';
import { CSS_ELEMENTS } from './elements';
import { FILET, FILET_FORT, GRIS } from './encres';
import { CSS_PASTILLES } from './marques';

/** Sets no page size: the printing service knows the paper. */
const PAGE = (pied: string) => `
@page {
  margin: 15mm 15mm 17mm;
  @bottom-left { content: "${pied}"; font: 8pt sans-serif; color: ${GRIS}; }
  @bottom-right { content: "Page " counter(page) " / " counter(pages); font: 8pt sans-serif; color: ${GRIS}; white-space: nowrap; }
}
html { -webkit-print-color-adjust: exact; print-color-adjust: exact; }
`;

/** The padding: printers cut the last fraction of a pixel, and with it the frames' right edge. */
const TEXTE = `
body {
  margin: 0; padding-right: 1px; color: #1F1A17; font-family: -apple-system, Roboto, "Segoe UI", sans-serif;
  font-size: 12pt; line-height: 1.45; overflow-wrap: break-word;
}
.entete { border-top: 4px solid #0F7B5F; padding-top: 8px; margin-bottom: 14px; }
.marque { display: flex; align-items: center; gap: 8px; color: #0A5C47; font-size: 10pt; font-weight: 600; }
h1 { margin: 4px 0 2px; font-size: 24pt; line-height: 1.2; }
.sous { color: ${GRIS}; font-size: 10.5pt; }
h2 { margin: 24px 0 8px; padding-bottom: 3px; border-bottom: 1px solid #8DBFAE; color: #0A5C47; font-size: 15pt; line-height: 1.3; }
h3 { margin: 14px 0 6px; font-size: 12.5pt; line-height: 1.3; }

h2, h3, h2 + .bandeau, h2 + .note { break-after: avoid; }
.cles, .cle, tr, .encadre, .fourchette, .tete, table.court { break-inside: avoid; }
.tete + table.court:not(.cinq-c) { break-before: avoid; }
thead, table.long:not(.texte) :is(tr:nth-child(-n+2), tr:nth-last-child(-n+3):not(:last-child)) { break-after: avoid; }
thead { display: table-header-group; }

p { margin: 0 0 8px; text-align: justify; hyphens: manual; orphans: 3; widows: 3; }
`;

/**
 * Four traps. The rule over a total is double because a solid one, as thin, loses to that of the row above.
 * Where the entrepreneur's own words stand in a table, they may be cut anywhere: one endless word would
 * shrink the whole document. And what may not be cut leaves a blank when it does not fit: tables are set
 * close, and the capacity table has its marks beside the amounts, not under their francs. Only what is still
 * to tell may fill more than a page: it is cut between two facts.
 */
const BLOCS = `
.cles { display: grid; grid-template-columns: repeat(2, minmax(0, 1fr)); gap: 8px; margin-bottom: 10px; }
.cle { padding: 8px 10px; border: 1px solid ${FILET}; border-radius: 8px; line-height: 1.3; }
.cle > span { color: ${GRIS}; font-size: 9.5pt; }
.cle b { display: block; font-size: 15pt; font-variant-numeric: tabular-nums; }
.cle .fc { display: block; color: ${GRIS}; font-size: 9.5pt; font-weight: 400; }

table { width: 100%; margin: 6px 0 10px; border-collapse: collapse; font-size: 10.5pt; line-height: 1.25; font-variant-numeric: tabular-nums; }
th, td { padding: 3px 6px; border-bottom: 1px solid ${FILET}; text-align: left; vertical-align: top; }
th { border-bottom: 1.5px solid ${FILET_FORT}; background: #F3EFE9; color: ${GRIS}; font-size: 9.5pt; font-weight: 600; }
tbody tr:nth-child(even) { background: #FAF8F5; }
tbody tr.total { background: none; font-weight: 700; }
tr.total td { border-top: 1.5px double #1F1A17; }
th + th, td + td { text-align: right; }
table.cinq-c th, table.cinq-c td { text-align: left; }
table.cinq-c th:first-child { width: 25%; }
table.cinq-c td:nth-child(2) { white-space: nowrap; }
td .fc { display: block; color: ${GRIS}; font-size: 8.5pt; font-weight: 400; line-height: 1.1; white-space: nowrap; }
td:first-child:nth-last-child(2), table.cinq-c td:last-child { overflow-wrap: anywhere; }
table.capacite td + td { position: relative; padding-left: 76px; white-space: nowrap; }
table.capacite .fc + span { position: absolute; top: 3px; left: 6px; }
table.long:not(.texte) :is(th, td) { padding: 2px 6px; }
table.long:not(.texte) td:first-child { white-space: nowrap; }
table.comptes td .hyp { display: block; width: fit-content; margin: 1px 0 0 auto; }
table.texte th, table.texte td { width: 50%; text-align: left; }

.deux { display: grid; grid-template-columns: repeat(2, minmax(0, 1fr)); gap: 12px; align-items: start; }
.encadre { margin: 10px 0; padding: 8px 12px; border: 1.5px solid #0F7B5F; border-radius: 8px; }
.encadre table { margin: 2px 0 8px; }
.encadre > h3 { margin-bottom: 2px; }
.encadre > :first-child { margin-top: 0; }
.encadre > :last-child { margin-bottom: 0; }
.encadre.alerte-doux { border-color: #B45309; background: #FEF3C7; }
.fourchette { margin: 6px 0 10px; padding: 8px 12px; border: 1px solid ${FILET_FORT}; border-radius: 8px; font-size: 14pt; font-variant-numeric: tabular-nums; }
.liste { margin: 4px 0 10px; padding-left: 20px; font-size: 10.5pt; line-height: 1.4; }
.manquants { display: grid; grid-template-columns: repeat(2, minmax(0, 1fr)); column-gap: 32px; break-inside: avoid; }
.manquants li { break-before: auto; }
.note { color: ${GRIS}; font-size: 9.5pt; text-align: left; }
.reperes { margin-bottom: 12px; color: ${GRIS}; font-size: 9pt; line-height: 1.9; text-align: left; }
.repere { white-space: nowrap; }
`;

const MOTS = `
.manque { color: ${GRIS}; font-style: italic; }
.gras { font-weight: 700; }
`;

/** `pied`: the content of a quoted CSS string. */
export function stylePlan(pied: string): string {
  return (
    PAGE(pied) + TEXTE + BLOCS + CSS_ELEMENTS + CSS_PASTILLES + CSS_ANNEXE + CSS_STATUTS + MOTS
  );
}
