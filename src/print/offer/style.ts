/** The stylesheet of an offer's dossier. */
import { CSS_ANNEXE } from '../annexe';
import { CSS_STATUTS } from '../cellules';
import { CSS_ELEMENTS } from '../elements';
import { FILET, GRIS } from '../encres';
import { CSS_PASTILLES } from '../marques';

/** What the entrepreneur offers as a guarantee may be cut anywhere: one endless word would shrink the page. */
const PAGE = `
@page { margin: 18mm 14mm; }
body {
  margin: 0; color: #1F1A17; font-family: -apple-system, Roboto, 'Segoe UI', sans-serif;
  font-size: 10.5pt; line-height: 1.45; overflow-wrap: break-word;
}
h1 { margin: 0 0 4px; font-size: 20pt; }
h2 { margin: 20px 0 6px; color: #0A5C47; font-size: 13pt; }
h2, h2 + .bandeau, h2 + .note { break-after: avoid; }
table:not(.pieces, .echeancier), tr, p, .cles { break-inside: avoid; }
.sous { margin-bottom: 14px; color: ${GRIS}; }
p, ul { margin: 6px 0; }
ul { padding-left: 20px; }
table { width: 100%; margin: 6px 0; border-collapse: collapse; font-size: 9pt; }
th, td { padding: 3px 5px; border-bottom: 1px solid ${FILET}; text-align: left; vertical-align: top; }
th + th, td + td { text-align: right; }
td:first-child:nth-last-child(2) { overflow-wrap: anywhere; }
.comptes td .hyp { display: block; width: fit-content; margin: 1px 0 0 auto; }
.cles { display: grid; grid-template-columns: repeat(3, 1fr); gap: 8px; }
.cle { padding: 6px 8px; border: 1px solid ${FILET}; border-radius: 6px; }
.cle > span { color: ${GRIS}; font-size: 8.5pt; }
.cle b { display: block; font-size: 12pt; }
.note { color: ${GRIS}; font-size: 8.5pt; }
`;

/**
 * `PAGE` comes first, so at equal specificity the shared rules after it win. `papier.test.ts`
 * removes `CSS_PASTILLES` from this string before it measures the colours, so that part must stay
 * in it whole and unaltered. In `PAGE`, the selector `td:first-child:nth-last-child(2)` matches
 * the first cell of two-column rows, which is where the guarantees' descriptions stand.
 */
export const STYLE_DOSSIER = PAGE + CSS_STATUTS + CSS_ELEMENTS + CSS_PASTILLES + CSS_ANNEXE;
