/** What keeps a year of real accounts from standing for what the activity does today. */
import { enumerer, MOIS } from '../formulas/format';
import { LIBELLE_RUBRIQUE, type LigneChiffres, type RubriqueImport } from './rubriquesImport';

export interface ManqueReel {
  readonly rubrique: RubriqueImport;
  readonly annee: number;
  /** From 0 for January. */
  readonly mois: readonly number[];
}

type Chiffre = Pick<LigneChiffres, 'rubrique' | 'periode' | 'montantUsd'>;

const TOUS_LES_MOIS = MOIS.map((_, mois) => mois);

/** None when the year holds its sales and what they cost: a cost left out would pass for profit. */
export function manquesDeLAnnee(lignes: readonly Chiffre[], annee: number): readonly ManqueReel[] {
  const siennes = lignes.filter(({ periode }) => periode.startsWith(String(annee)));
  const moisAbsents = (rubrique: RubriqueImport): readonly number[] => {
    const chiffres = siennes.filter((ligne) => ligne.rubrique === rubrique);
    const periodes = new Set(chiffres.map(({ periode }) => periode));
    // An activity cannot be judged on a year in which it sold nothing.
    const sansVente = rubrique === 'ventes' && !chiffres.some(({ montantUsd }) => montantUsd > 0);
    if (sansVente) return TOUS_LES_MOIS;
    if (periodes.has(String(annee))) return [];
    return TOUS_LES_MOIS.filter((rang) => !periodes.has(`${annee}-${deuxChiffres(rang + 1)}`));
  };
  const paieSeulementDesSalaires =
    moisAbsents('depenses_fixes').length === 12 && moisAbsents('salaires').length < 12;
  const frais = paieSeulementDesSalaires ? 'salaires' : 'depenses_fixes';
  return (['ventes', 'achats', frais] as const)
    .map((rubrique) => ({ rubrique, annee, mois: moisAbsents(rubrique) }))
    .filter(({ mois }) => mois.length > 0);
}

/** "tes achats et tes dépenses fixes d'avril à décembre 2025" */
export function direManques(manques: readonly ManqueReel[], article: 'tes' | 'les'): string {
  const periodes = [...new Set(manques.map(periodeDite))];
  return enumerer(
    periodes.map((periode) => {
      const rubriques = manques
        .filter((manque) => periodeDite(manque) === periode)
        .map(({ rubrique }) => `${article} ${LIBELLE_RUBRIQUE[rubrique].toLowerCase()}`);
      return `${enumerer(rubriques)} ${periode}`;
    }),
  );
}

export function phraseManques(manques: readonly ManqueReel[]): string {
  return `Il manque ${direManques(manques, 'tes')}. Écris 0 si tu n'en as pas eu.`;
}

/** "de 2025", "de mai 2025", "de mars et d'octobre à décembre 2025" */
function periodeDite({ annee, mois }: ManqueReel): string {
  if (mois.length === 12) return `de ${annee}`;
  const fins = mois.filter((rang) => !mois.includes(rang + 1));
  const suites = mois
    .filter((rang) => !mois.includes(rang - 1))
    .map((debut, i) => {
      const fin = fins[i] ?? debut;
      return deMois(debut) + (fin > debut ? ` à ${MOIS[fin]}` : '');
    });
  return `${enumerer(suites)} ${annee}`;
}

function deMois(rang: number): string {
  const nom = MOIS[rang] ?? '';
  return /^[ao]/.test(nom) ? `d'${nom}` : `de ${nom}`;
}

function deuxChiffres(nombre: number): string {
  return String(nombre).padStart(2, '0');
}
