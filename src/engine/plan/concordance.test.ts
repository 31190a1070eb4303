/** Random people of every trade: whatever they told, each figure agrees with the one beside it. */
import { offreEssai } from '../../../testing/offreEssai';
import { entretienComplet } from '../../../testing/entretienEssai';
import { PARAMS, plan, socle } from '../../../testing/planEssai';
import type { Modele, Valeur } from '../../data/schema';
import { usd } from '../formulas/format';
import type { Reponses } from '../formulas/reponses';
import { texteQuestion } from '../interview/entretien';
import { etatNiveau } from '../interview/etatNiveau';
import { MODELES } from '../interview/modeles';
import { NIVEAUX, type Niveau } from '../interview/niveaux';
import { questionsProgramme } from '../interview/questionsProgramme';
import { parcoursNiveau } from '../interview/parcours';
import { orienter } from '../offers/orientation';
import { genererDossierOffre } from './dossierOffre';

/**
 * Also the step between the seeds of two trades, so changing it changes the people drawn for all
 * trades but the first.
 */
const PERSONNES = 6;

/** Always the same people, so that one who fails is found again. */
function tirage(graine: number) {
  let etat = graine;
  const hasard = () => {
    // From a seed between 1 and 2147483646 the state stays in that range, so the fraction is below
    // 1 and the index below stays within the choices. A seed of 0 would stay 0 for good. The
    // product remains under 2^53, hence exact.
    etat = (etat * 48271) % 2147483647;
    return etat / 2147483647;
  };
  return <T>(...choix: readonly T[]): T => choix[Math.floor(hasard() * choix.length)]!;
}

/** What she tells about money; null is what she leaves out. */
function argentDe(graine: number): Reponses {
  const tirer = tirage(graine);
  // Null is an amount left out, while 0 is an amount told; the checks below treat them
  // differently.
  const montant = () => tirer<Valeur>(null, 0, 700, 2800, 9000, 35_000, 250_000);
  // Each answer takes the next draw, in the order written. Adding, moving or removing one changes
  // the answers after it for the same seed.
  return {
    q_apport: tirer(0, 500, 9500, 60_000),
    q_montant_sollicite: montant(),
    q_nature_souhaitee: tirer('pret', 'subvention', 'ne_sait_pas'),
    q_montant_operation: montant(),
    q_type_operation: tirer('dette', 'fonds_propres', 'mixte'),
    q_emplois_fonds: tirer<Valeur>(null, [{ poste: 'Un camion', montant_usd: 48_000 }]),
    q_delai_clients: tirer(0, 30, 90),
    q_delai_fournisseurs: tirer(0, 14),
    q_jours_stock: tirer(2, 30, 60),
    q_duree: tirer(6, 24, 60),
    q_taux: tirer<Valeur>(null, 0, 0.24),
    q_differe: tirer(0, 3),
    q_depenses_menage: tirer(40, 400),
    q_stade: tirer('a_creer', 'existe', 'agrandir'),
  };
}

const MANIERE = { choix: 'premier', raconteTout: false, passeCeQuiPeutLEtre: false } as const;

/** Half of them keep the trade's usual figures. */
function personnes(modele: Modele, rang: number): readonly Reponses[] {
  // The interview yields its successive states; the last one holds the complete answers.
  const reponses = [...entretienComplet(modele, socle, PARAMS, 4, MANIERE)].at(-1)?.reponses ?? {};
  const duMetier = new Set(modele.entretien.map(({ id }) => id));
  const duSocle = Object.entries(reponses).filter(([id]) => !duMetier.has(id));
  // An odd `n` keeps all the answers, an even one loses those to the trade's own questions. The
  // money is spread last, so it replaces what the interview gave. Seeds start at 1 and do not
  // overlap: 1 to 6 for the first trade, 7 to 12 for the second.
  return Array.from({ length: PERSONNES }, (_, n) => ({
    ...(n % 2 ? reponses : Object.fromEntries(duSocle)),
    ...argentDe(1 + n + PERSONNES * rang),
  }));
}

const nombre = (valeur: Valeur | undefined) => (typeof valeur === 'number' ? valeur : null);

/** At work, what her money and the loan pay, and no more than she has named; null for the others. */
function coutDit(reponses: Reponses, niveau: Niveau): number | null {
  const dit = montantDit(reponses, niveau);
  if (dit === null || reponses.q_stade === 'a_creer') return null;
  // The price of the truck in `q_emplois_fonds`, written again here: the two must change together.
  // It counts at level 4 only.
  const emplois = niveau === 4 && reponses.q_emplois_fonds ? 48_000 : 0;
  // With 500 of her own, 9 000 asked and the truck named, the cost is 500 + 48 000 = 48 500.
  // Without the truck it is 9 500.
  return Number(reponses.q_apport) + Math.max(dit, emplois);
}

/** Only the level-4 plan and an investor are asked for the money of the deal. */
function montantDit(reponses: Reponses, niveau: Niveau): number | null {
  const operation = niveau === 4 ? nombre(reponses.q_montant_operation) : null;
  // `??` keeps an operation of 0 as told; only a missing one falls back to the amount asked for.
  return operation ?? nombre(reponses.q_montant_sollicite);
}

describe.each(MODELES.map((modele, rang) => [modele.id, modele, rang] as const))(
  '%s',
  (_id, modele, rang) => {
    // Built once for the trade, so all levels and both kinds of offer are checked on the same
    // people.
    const elles = personnes(modele, rang);

    test.each(NIVEAUX)('the plan of level %i and the interview', (niveau) => {
      const question = questionsProgramme(parcoursNiveau(socle, niveau)).find(
        (paire) => paire.question.id === 'q_montant_sollicite',
      )!.question;
      for (const reponses of elles) {
        // What is left in `reste` depends on the level, hence the `in` checks before the financing
        // plan and the accounts are read.
        const { chiffres, cinqC, pret, env, alertes, ...reste } = plan(niveau, reponses, {
          modele,
        });
        const { besoinTotal, apport, montantDemande } = chiffres;
        expect(montantDemande).toBeCloseTo(Math.max(0, besoinTotal - apport), 2);
        // The interview works out its own figures, apart from the plan. The question must quote
        // the very amount that the plan finds missing.
        const envSocle = etatNiveau(modele, socle, reponses, PARAMS, niveau).socle!.env;
        expect(texteQuestion(question, modele, envSocle, 'fr')).toContain(
          `environ ${usd(montantDemande)} à trouver`,
        );

        const dit = montantDit(reponses, niveau);
        const cout = coutDit(reponses, niveau);
        if (cout !== null) {
          expect(besoinTotal).toBeCloseTo(cout, 2);
          // `dit` cannot be null here, since `coutDit` gives a cost only when an amount was told.
          const manque = Math.max(0, cout - apport - dit!);
          expect(envSocle.manque_financement_usd).toBeCloseTo(manque, 2);
        }
        // An amount left out is replaced by what remains to be found, but a told 0 stays 0.
        const montant = dit ?? montantDemande;
        // Level 4 goes by the type of operation, the other levels by the wish. Only pure equity or
        // a grant rules out a loan: `mixte` and `ne_sait_pas` still count as one.
        const aRembourser =
          montant > 0 &&
          (niveau === 4
            ? reponses.q_type_operation !== 'fonds_propres'
            : reponses.q_nature_souhaitee !== 'subvention');
        expect(pret.montant).toBeCloseTo(aRembourser ? montant : 0, 2);
        if ('planFinancement' in reste) {
          const { besoins, ressources, ecart } = reste.planFinancement;
          const total = besoins.reduce((somme, ligne) => somme + ligne.montant, 0);
          expect(total).toBeCloseTo(besoinTotal, 2);
          expect(ressources[1]?.montant).toBeCloseTo(montant, 2);
          // The gap is signed: 500 of her own and 2 800 asked for a need of 3 600 leave -300.
          expect(ecart).toBeCloseTo(apport + montant - besoinTotal, 1);
        }
        if ('finance' in reste) {
          const { finance } = reste;
          const [premier] = finance.tresorerie;
          if (premier && cout !== null) {
            // Undoes the first month to find the opening balance: 900 at its end, after 1 000
            // received and 700 paid, means 600 at the start.
            const depart = premier.solde - premier.encaissements + premier.decaissements;
            expect(depart).toBeCloseTo(apport + dit! - cout, 2);
          }
          expect(envSocle.mensualite_estimee_usd).toBe(env.mensualite_estimee_usd);
          expect(finance.besoinTotal).toBeCloseTo(besoinTotal, 2);
          expect(finance.indicateurs.apportPart).toBe(env.part_apport);
          // Who loses on each sale is better off without sales.
          if (finance.indicateurs.pointMortVentesMois !== null) {
            const caisse = finance.scenarios.map(({ tresorerieMin }) => tresorerieMin ?? 0);
            // The first scenario must hold the highest of the lowest cash balances; a missing
            // minimum counts as 0.
            expect(Math.max(...caisse)).toBe(caisse[0]);
          }
        }

        const messages = new Map(alertes.map(({ regle, message }) => [regle.id, message]));
        const tropDemande = messages.get('r_demande_superieure_besoin');
        // For a need of 10 000 the alert begins above 12 000, not at 12 000 itself. An amount that
        // was not told must not raise it.
        expect(tropDemande !== undefined).toBe(dit !== null && dit > 1.2 * besoinTotal);
        if (dit !== null && tropDemande) expect(tropDemande).toContain(`Tu demandes ${usd(dit)}`);

        const { verdict, echeanceDemandee, echeanceSupportable } = cinqC.capacite;
        if (echeanceDemandee !== null && echeanceSupportable !== null) {
          // Half a cent of tolerance, so that two instalments equal but for rounding are still
          // bearable.
          expect(verdict).toBe(
            echeanceDemandee <= echeanceSupportable + 0.005 ? 'supportable' : 'non_supportable',
          );
        }
        // Holds one way only: the alert implies the verdict, but an unbearable instalment without
        // the alert does not fail here.
        if (messages.has('r_echeance_trop_lourde')) expect(verdict).toBe('non_supportable');
      }
    });

    test.each(['pret', 'participation'] as const)('an offer, "%s"', (nature) => {
      const offre = offreEssai('o', { nature, montant_usd: { min: 1000, max: 40_000 } });
      for (const reponses of elles) {
        // An equity offer reads the money of the deal, as level 4 does; a loan offer reads the
        // amount asked for.
        const dit = montantDit(reponses, nature === 'participation' ? 4 : 3);
        const { env, raisons, finance, pret } = genererDossierOffre(
          modele,
          socle,
          offre,
          reponses,
          PARAMS,
        );
        const montant = dit ?? Number(env.montant_demande_usd);
        expect(env.montant_sollicite_usd).toBeCloseTo(montant, 2);
        // Also for who wishes a grant: it is this loan that the offer gives.
        expect(pret.montant).toBeCloseTo(nature === 'pret' ? montant : 0, 2);
        expect(env.besoin_total_usd).toBe(finance.besoinTotal);
        const cout = coutDit(reponses, nature === 'participation' ? 4 : 3);
        if (cout !== null) expect(finance.besoinTotal).toBeCloseTo(cout, 2);
        // Of the amounts drawn, 0, 700 and 250 000 fall outside the offer's bounds and give one
        // reason; 2 800, 9 000 and 35 000 give none. An amount left out gives none either.
        expect(raisons).toHaveLength(dit !== null && (dit < 1000 || dit > 40_000) ? 1 : 0);
        // Ranking the offers must give the same reasons as the dossier, in the same order.
        const [orientee] = orienter(modele, socle, [offre], reponses, PARAMS);
        expect(orientee?.raisons).toEqual(raisons.map(({ message }) => message));
      }
    });
  },
);
