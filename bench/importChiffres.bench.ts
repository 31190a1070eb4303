import { lireCsvChiffres } from '../src/engine/finances/importChiffres';
import { RUBRIQUES_IMPORT } from '../src/engine/finances/rubriquesImport';
import { mesure } from './mesure';

/** The largest file that the import takes. */
const OCTETS_MAX = 10 * 1024 * 1024;
const QUELQUES_SECONDES_MS = 5000;

/** Monthly accounts in francs, as a French spreadsheet writes them, for as many years as it takes. */
function grosFichier(): string {
  const rangees = ['Rubrique;Période;Montant;Devise;Taux USD-CDF'];
  let octets = 0;
  for (let mois = 1000 * 12; octets < OCTETS_MAX; mois += 1) {
    const periode = `${Math.floor(mois / 12)}-${String((mois % 12) + 1).padStart(2, '0')}`;
    for (const rubrique of RUBRIQUES_IMPORT) {
      const rangee = `${rubrique};${periode};"12 500 000,50";CDF;2800`;
      rangees.push(rangee);
      octets += rangee.length + 2;
    }
  }
  return rangees.join('\r\n');
}

export const MESURES = [
  mesure({
    nom: 'a 10 MB table of real figures',
    preparer: grosFichier,
    faire: lireCsvChiffres,
    butMs: QUELQUES_SECONDES_MS,
  }),
];
