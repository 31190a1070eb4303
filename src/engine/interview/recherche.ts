/** Finds trades from a few typed words, whatever their accents and capitals. */
import type { Modele } from '../../data/schema';
import { sansAccents } from '../formulas/sansAccents';

/** The best match first; equal matches keep the order of the list. */
export function rechercherMetier(modeles: readonly Modele[], recherche: string): readonly Modele[] {
  const mots = motsDe(recherche);
  return lesMeilleurs(modeles, (modele) => pointsDe(modele, mots));
}

/** What its keywords do not say: "habits" finds the trade that sews them. */
export function rechercherDansDescription(
  modeles: readonly Modele[],
  recherche: string,
): readonly Modele[] {
  const mots = motsDe(recherche);
  return lesMeilleurs(modeles, ({ description_simple }) => {
    const dits = motsDe(description_simple.fr);
    return mots.filter((mot) => dits.some((dit) => dit.startsWith(mot))).length;
  });
}

/** Without accents nor capitals. Those of one or two letters say nothing. */
export function motsDe(texte: string): readonly string[] {
  return plier(texte)
    .split(/\s+/)
    .filter((mot) => mot.length > 2);
}

function lesMeilleurs(
  modeles: readonly Modele[],
  noter: (modele: Modele) => number,
): readonly Modele[] {
  return modeles
    .map((modele) => ({ modele, points: noter(modele) }))
    .filter(({ points }) => points > 0)
    .sort((a, b) => b.points - a.points)
    .map(({ modele }) => modele);
}

function pointsDe({ mots_cles, nom }: Modele, mots: readonly string[]): number {
  const cles = (mots_cles ?? []).map(plier);
  const nomPlie = plier(nom.fr);
  let points = 0;
  for (const mot of mots) {
    for (const cle of cles) {
      if (cle === mot) points += 3;
      else if (cle.includes(mot) || mot.includes(cle)) points += 2;
    }
    if (nomPlie.includes(mot)) points += 2;
  }
  return points;
}

function plier(texte: string): string {
  return sansAccents(texte.toLowerCase()).replace(/[^a-z0-9 ]/g, ' ');
}
