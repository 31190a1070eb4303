/** What the marks of a page mean. Only those that it holds are explained. */
import type { Marque } from '../engine/plan/motsPlan';
import { CLASSE_MARQUE, pastille } from './marques';
import { echapper } from './typographie';

const SENS_MARQUE: readonly (readonly [Marque, string])[] = [
  ['confirme', 'donné et confirmé par l’entrepreneur'],
  ['justifie', 'appuyé par une pièce jointe'],
  ['estime', 'calculé à partir des prix de référence du métier'],
  ['hypothese', 'condition retenue, pas encore confirmée'],
  ['araconter', 'pas encore donné'],
];

/** `html` is finished: texts from data are escaped, so that none can pass for a mark. */
export function legende(html: string): string {
  const presentes = SENS_MARQUE.filter(([marque]) => {
    const classe = CLASSE_MARQUE[marque];
    return html.includes(`class="${classe}"`) || html.includes(`class="bandeau ${classe}"`);
  });
  if (presentes.length === 0) return '';
  const reperes = presentes.map(
    ([marque, sens]) => `<span class="repere">${pastille(marque)} ${echapper(sens)}</span>`,
  );
  return `<p class="reperes">Repères : ${reperes.join(' · ')}.</p>`;
}
