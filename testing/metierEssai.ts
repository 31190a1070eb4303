/** What every trade is tested for: a table each, and one test a row. */
import type { CleSectionMetier, Modele, Valeur } from '../src/data/schema';
import { alertes } from '../src/engine/interview/alertes';
import { calculer } from '../src/engine/formulas/calculer';
import { etatEntretien, texteQuestion } from '../src/engine/interview/entretien';
import type { Niveau } from '../src/engine/interview/niveaux';
import { remplir, remplirPhrases } from '../src/engine/formulas/remplir';
import type { Reponses } from '../src/engine/formulas/reponses';

const PARAMS = { taux_usd_cdf: 2800, ville: 'Kinshasa', date_jour: '2026-03-05' };

type Variables = Readonly<Record<string, Valeur>>;

/** `particulieres` completes the usual figures, so that every question is answered and no rule waits. */
export function metierEssai(modele: Modele, particulieres: Reponses) {
  const ordinaires: Reponses = {
    ...Object.fromEntries(modele.entretien.map((q) => [q.id, q.valeur_defaut])),
    ...particulieres,
  };

  const env = (reponses: Reponses) => calculer(modele, reponses, PARAMS).env;
  const question = (id: string) => modele.entretien.find((q) => q.id === id)!;
  const contexte = (reponses: Reponses) =>
    ({ modele, env: env(reponses), langue: 'fr', absent: 'à raconter' }) as const;

  /** The alerts of someone ordinary who changes these answers. */
  const alertesAvec = (changees: Reponses) => {
    const reponses = { ...ordinaires, ...changees };
    return alertes(modele, env(reponses), 'fr', null, { reponses });
  };
  const questionsPosees = (niveau: Niveau, reponses: Reponses) =>
    etatEntretien(modele, reponses, PARAMS, niveau).questions.map(({ id }) => id);
  const section = (cle: CleSectionMetier, reponses: Reponses) =>
    remplirPhrases(modele.sections_zr[cle].gabarit, contexte(reponses));
  const consignes = (cle: CleSectionMetier, reponses: Reponses) =>
    remplir(modele.sections_zr[cle].consignes_ia, contexte(reponses));

  return {
    env,
    question,
    alertes: alertesAvec,
    questionsPosees,
    section,
    consignes,

    /** Who, her answers, and the variables that follow. */
    chiffres(table: readonly (readonly [string, Reponses, Variables])[]): void {
      test.each(table)('chiffres : %s', (_, reponses, attendues) => {
        const calcul = calculer(modele, reponses, PARAMS);
        expect(calcul.erreurs).toEqual([]);
        for (const [nom, valeur] of Object.entries(attendues)) {
          const attendue = typeof valeur === 'number' ? expect.closeTo(valeur, 6) : valeur;
          expect([nom, calcul.env[nom]]).toEqual([nom, attendue]);
        }
      });
    },

    /** A rule, what someone ordinary answers differently, and whether the rule speaks. */
    regles(table: readonly (readonly [string, Reponses, boolean])[]): void {
      test.each(table)('%s avec %j : %s', (regle, changees, montree) => {
        expect(modele.regles_coherence.map(({ id }) => id)).toContain(regle);
        expect(alertesAvec(changees).some((alerte) => alerte.regle.id === regle)).toBe(montree);
      });
    },

    /** A question, the plan's level, the answers given, and whether it is asked. */
    questions(table: readonly (readonly [string, Niveau, Reponses, boolean])[]): void {
      test.each(table)('%s au niveau %i avec %j : posée %s', (id, niveau, reponses, posee) => {
        expect(questionsPosees(niveau, reponses).includes(id)).toBe(posee);
      });
    },

    /** A question and the amount that it proposes, in dollars and in francs. */
    montants(table: readonly (readonly [string, string, string])[]): void {
      test.each(table)('%s propose %s, ou %s', (id, dollars, francs) => {
        const texte = (devise: 'USD' | 'CDF') =>
          texteQuestion(question(id), modele, env({}), 'fr', devise);
        expect(texte('USD')).toContain(dollars);
        expect(texte('CDF')).toContain(francs);
      });
    },

    /** A plan in the making has one hole at most: first its name, then what sets it apart. */
    planSansTrou(): void {
      test.each<[Reponses, CleSectionMetier]>([
        [{}, 'resume'],
        [{ q_nom_projet: 'Chez Béa' }, 'concurrence'],
      ])('plan sans trou avec %j, sinon un dans %s', (reponses, permise) => {
        for (const cle of Object.keys(modele.sections_zr) as CleSectionMetier[]) {
          const trous = section(cle, reponses).split('à raconter').length - 1;
          expect([cle, trous]).toEqual([cle, cle === permise ? Math.min(trous, 1) : 0]);
        }
      });
    },
  };
}
