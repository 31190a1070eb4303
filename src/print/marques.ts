/** The marks that tell where a printed figure comes from, and the banners of a loan not yet settled. */
import { marquePret, MOT_MARQUE, phrasePret, type Marque } from '../engine/plan/motsPlan';
import type { ConditionsPret } from '../engine/finances/pret';
import { echapper } from './typographie';

export const CLASSE_MARQUE: Readonly<Record<Marque, string>> = {
  confirme: 'reel',
  justifie: 'jus',
  estime: 'est',
  hypothese: 'hyp',
  araconter: 'rac',
};

/** A criterion of a credit grid that rests on the loan's terms. Not global: it is tested row by row. */
export const DEPEND_DU_PRET = /dscr|rembours|tr[ée]sorerie/i;

export const CSS_PASTILLES = `
.est, .reel, .hyp, .rac, .jus {
  display: inline-block; padding: 0 5px; border-radius: 4px;
  font-size: 8pt; font-weight: 700; line-height: 1.5; vertical-align: middle; white-space: nowrap;
}
.reel { color: #0A5C47; background: #E3F3EE; }
.jus { color: #0A4A7A; background: #E3EEF8; }
.est { color: #8A4A0B; background: #FEF3C7; }
.hyp { color: #4B4540; background: #E6E1DB; }
.rac { color: #6B625B; background: #FFFFFF; border: 1px dashed #6B625B; }
p.bandeau {
  display: block; margin: 4px 0 8px; padding: 6px 10px; border-radius: 6px;
  font-size: 10pt; font-weight: 400; line-height: 1.45; white-space: normal;
}
p.bandeau.hyp { color: #4B4540; background: #EFEBE6; }
p.bandeau.rac { color: #4B4540; background: #FFFFFF; border: 1px dashed #6B625B; }
`;

export function pastille(marque: Marque): string {
  const signe = marque === 'justifie' ? '📎 ' : '';
  return `<span class="${CLASSE_MARQUE[marque]}">${signe}${MOT_MARQUE[marque]}</span>`;
}

export function bandeau(marque: Marque, phrase: string): string {
  return `<p class="bandeau ${CLASSE_MARQUE[marque]}">${echapper(phrase)}</p>`;
}

/** Nothing for a loan that is confirmed, or for none. */
export function bandeauPret(pret: ConditionsPret): string {
  const marque = marquePret(pret);
  const phrase = phrasePret(pret);
  return marque && phrase ? bandeau(marque, phrase) : '';
}
