/** What the marks of a page mean. Only those that it holds are explained. */
import type { Marque } from '../engine/plan/motsPlan';
import type { PlanNiveau4 } from '../engine/plan/plan';
import { CLASSE_MARQUE, pastille } from './marques';
import { echapper } from './typographie';

type SourceChiffres = PlanNiveau4['sourceChiffres'];

const SENS_ESTIME: Readonly<Record<SourceChiffres, string>> = {
  modele: 'calculé à partir des prix de référence du métier',
  import: 'calculé à partir des chiffres réels de l’entreprise',
};

const sensDesMarques = (source: SourceChiffres): readonly (readonly [Marque, string])[] => [
  ['confirme', 'donné et confirmé par l’entrepreneur'],
  ['justifie', 'appuyé par une pièce jointe'],
  ['estime', SENS_ESTIME[source]],
  ['hypothese', 'condition retenue, pas encore confirmée'],
  ['araconter', 'pas encore donné'],
];

/** `html` is finished: texts from data are escaped, so that none can pass for a mark. */
export function legende(html: string, source: SourceChiffres): string {
  const presentes = sensDesMarques(source).filter(([marque]) => {
    const classe = CLASSE_MARQUE[marque];
    return html.includes(`class="${classe}"`) || html.includes(`class="bandeau ${classe}"`);
  });
  if (presentes.length === 0) return '';
  const reperes = presentes.map(
    ([marque, sens]) => `<span class="repere">${pastille(marque)} ${echapper(sens)}</span>`,
  );
  return `<p class="reperes">Repères : ${reperes.join(' · ')}.</p>`;
}
