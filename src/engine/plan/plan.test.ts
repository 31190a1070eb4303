/*
 * Builds whole plans for a baker, and for the other trades where a rule must hold for them too,
 * through a helper that takes a level, answers by question id and optional overrides such as an
 * offer. Answers are written by hand or taken from a played interview, cut at a fraction of its
 * steps. Figures, texts, alerts and missing variables are read from the same call, so the tests
 * guard the agreement between the parts of one plan. The cases run over several levels guard the
 * agreement between levels.
 */
import { fr } from '../../data/schema';
import type { NatureOffre } from '../../data/schema-offre';
import { entretienComplet, type Maniere } from '../../../testing/entretienEssai';
import { etatNiveau } from '../interview/etatNiveau';
import { MODELES } from '../interview/modeles';
import { NIVEAUX, type Niveau } from '../interview/niveaux';
import { offreEssai } from '../../../testing/offreEssai';
import { modele, PARAMS, plan, socle } from '../../../testing/planEssai';
import { A_COMPLETER, estDite, PASSEE, type Reponses } from '../formulas/reponses';

const TOUT_DEMANDE: Maniere = { choix: 'premier', raconteTout: false, passeCeQuiPeutLEtre: false };
const QUI_PASSE: Maniere = { choix: 'dernier', raconteTout: false, passeCeQuiPeutLEtre: true };
const QUI_RACONTE: Maniere = { choix: 'premier', raconteTout: true, passeCeQuiPeutLEtre: false };

/** The answers of an interview, or of its first part. */
function repondre(niveau: Niveau, maniere = TOUT_DEMANDE, part = 1): Reponses {
  // The last step kept supplies the answers given up to there. With 10 steps and a part of 0.5
  // that is index 4; a part of 0 gives index -1, which finds no step and falls back to no answers.
  const etapes = [...entretienComplet(modele, socle, PARAMS, niveau, maniere)];
  return etapes[Math.round(etapes.length * part) - 1]?.reponses ?? {};
}

/**
 * The fields that a level has beyond those of level 1, hence the empty first list. They are
 * compared with sorted keys, so a new field must be put in at its alphabetical place; the two
 * spreads of level 4 also read as one sorted list.
 */
const CHAMPS: Readonly<Record<Niveau, readonly string[]>> = {
  1: [],
  2: ['planFinancement', 'projection', 'rentabilite', 'risques', 'tableauMensuel'],
  3: ['finance', 'grille', 'planFinancement', 'rentabilite', 'risques', 'sensibilite'],
  4: [
    ...[
      'dataRoom',
      'finance',
      'grille',
      'historique',
      'manquesReels',
      'operation',
      'planFinancement',
    ],
    ...['rentabilite', 'risques', 'sensibilite', 'sourceChiffres', 'valorisation'],
  ],
};

describe.each(NIVEAUX)('a baker’s plan of level %i', (niveau) => {
  test('has the fields of its level, and no others', () => {
    const communs = Object.keys(plan(1, {}));
    // Both plans are built without answers, so a field has to exist even when there is nothing to
    // put in it. A field that were merely left out for lack of data would fail here.
    const propres = Object.keys(plan(niveau, {})).filter((champ) => !communs.includes(champ));
    expect(propres.sort()).toEqual(CHAMPS[niveau]);
  });

  test.each([
    ['nothing', TOUT_DEMANDE, 0],
    ['half the answers', TOUT_DEMANDE, 0.5],
    ['half the stories', QUI_RACONTE, 0.5],
    ['all answers', TOUT_DEMANDE, 1],
    ['all that cannot be skipped', QUI_PASSE, 1],
    ['stories that tell all', QUI_RACONTE, 1],
  ])(
    'from %s: readable, and what the interview still asks is still to tell',
    (_, maniere, part) => {
      const reponses = repondre(niveau, maniere, part);
      const { sections, manquants, cinqC } = plan(niveau, reponses);
      const constats = Object.values(cinqC.criteres).map(({ constat }) => constat);
      const textes = sections.flatMap(({ texte, consignes_ia }) => [texte, consignes_ia]);
      // These are the traces of a value that went into a sentence without being formatted: a
      // missing or non-finite number, an object turned into a string, a placeholder left unfilled,
      // or the marker of a skipped answer.
      expect([...textes, ...constats].join('\n')).not.toMatch(
        /undefined|null|NaN|Infinity|\[object|\{\{|\(passée\)/,
      );

      // The expected list is rebuilt from the state of the interview at this very point, so
      // questions closed by the answers so far are not counted as missing. Photos are left out on
      // both sides, and voice questions among the base's.
      const { metier, socle: base } = etatNiveau(modele, socle, reponses, PARAMS, niveau);
      const posees = [
        ...metier.questions.filter(({ type }) => type !== 'photo'),
        ...(base?.questions ?? [])
          .map(({ question }) => question)
          .filter(({ type }) => type !== 'photo' && type !== 'vocal'),
      ];
      const aDire = posees
        .filter(({ id }) => !estDite(reponses[id]))
        .map(({ variable }) => variable);
      // Two questions may fill the same variable. The Set keeps the first occurrence, so manquants
      // has to name it once, the trade's variables first and then the base's, in the order of the
      // interview.
      expect(manquants.map(({ variable }) => variable)).toEqual([...new Set(aDire)]);
    },
  );
});

test('from nothing, the plan stands on the trade’s figures and says so', () => {
  const { nomProjet, pret, avertissementEstimation, env, chiffres, dateJour } = plan(4, {});
  expect(nomProjet).toBe('Boulangerie artisanale');
  expect(dateJour).toBe('2026-03-05');
  // The amount is not among the missing terms although nobody gave one; only the rate and the
  // duration are.
  expect(pret).toMatchObject({ statut: 'a_raconter', manquants: ['taux', 'duree'] });
  expect(avertissementEstimation).toBe(
    'Les prix de référence du métier sont des estimations pour Kinshasa, à confirmer sur le terrain.',
  );
  // What depends on her own answers stays null instead of becoming 0, which a text would print as
  // a fact. The status and the label of the loan are copied into the environment, where the
  // formulas and templates can read them.
  expect(env).toMatchObject({
    source_chiffres: 'chiffres estimés',
    reste_mensuel_usd: null,
    echeance_supportable_usd: null,
    pret_statut: 'a_raconter',
    pret_etiquette: pret.etiquette,
    dscr_min: null,
  });
  expect(chiffres.ventesMois).toBe(env.ca_mensuel_usd);
  const valide = {
    ...modele,
    sources_et_validation: { ...modele.sources_et_validation, statut: 'valide_terrain' as const },
  };
  // The warning hangs on the validation status of the trade's figures and not on the answers: with
  // the same empty interview, valide_terrain is enough to remove it.
  expect(plan(1, {}, { modele: valide }).avertissementEstimation).toBeNull();
});

test('a project without a name is "le projet" in its sentences', () => {
  const textes = plan(2, { q_atouts: ['frais'] }).sections.map(({ texte }) => texte);
  expect(textes[0]).toMatch(/^Le projet est une boulangerie artisanale, à Kinshasa\./);
  // The answer holds the code frais, while the sentence has to quote the wording that goes with
  // it.
  expect(textes.join('\n')).toContain('Ce qui distingue le projet : « Pain toujours frais ».');
});

test('the plan says where she works, and the trade’s prices where they were taken', () => {
  const { ville, sections } = plan(2, {}, { params: { ...PARAMS, ville: 'Kisangani' } });
  expect(ville).toBe('Kisangani');
  expect(sections[0]?.texte).toContain('à Kisangani');
  const consignes = sections.map(({ consignes_ia }) => consignes_ia).join();
  // The town of the parameters moves the project but not the prices, which still have to be
  // announced as those of Kinshasa.
  expect(consignes).toContain('les prix pratiqués à Kinshasa');
});

const RECIT = 'Je fais du pain pour les écoles';

// Keys that begin with x: hold what was read out of a story. A summary replaces her own words;
// once a reading has left something else, as the province here, the raw story is no longer printed
// even though no summary came with it. A skipped story and one still to be written print nothing.
test.each<[string, Reponses, string]>([
  ['not read yet', { q_recit_besoin: RECIT }, `En quelques mots : « ${RECIT} ».`],
  [
    'read',
    { q_recit_besoin: RECIT, 'x:description_projet': 'Du pain scolaire' },
    'En quelques mots : « Du pain scolaire ».',
  ],
  ['read without a summary', { q_recit_besoin: RECIT, 'x:province': 'ituri' }, ''],
  ['skipped', { q_recit_besoin: PASSEE }, ''],
  ['still to be written', { q_recit_besoin: A_COMPLETER }, ''],
])('of a story %s, the plan prints what sums it up', (_, reponses, attendu) => {
  const projet = plan(3, reponses).sections.find(({ cle }) => cle === 'projet');
  expect(projet?.texte).toBe(attendu);
});

// Zero and an empty list are answers, an absent key is not: no women's jobs prints 0, an empty
// list of posts prints 0 people, and no list at all leaves the section empty. Shares are stored as
// fractions, so 0.5 prints as 50 %. A business still to be created has no past: its two planned
// sellers do not count as employed today, and its year of creation and last year's figures are not
// printed.
test.each<[string, Reponses, string]>([
  ['impact', { q_emplois_crees: 3 }, 'Emplois annoncés : 3.'],
  [
    'impact',
    { q_emplois_femmes: 0, q_achats_locaux: 0.5 },
    'Emplois pour des femmes : 0. Les achats faits au Congo sont estimés à 50 % du total.',
  ],
  ['marche', {}, ''],
  [
    'marche',
    { 'x:part_plus_gros_client': 0.3 },
    'La part du plus gros client est estimée à 30 % des ventes.',
  ],
  ['equipe', {}, ''],
  ['equipe', { q_liste_postes: [] }, "Nombre de personnes employées aujourd'hui : 0."],
  [
    'equipe',
    { q_stade: 'a_creer', q_liste_postes: [{ poste: 'Vendeuse', nombre: 2 }] },
    "Nombre de personnes employées aujourd'hui : 0. Postes, avec le salaire d'une personne : Vendeuse (2 personnes).",
  ],
  ['historique', { q_stade: 'existe', 'x:annee_creation': 2020 }, "L'activité a commencé en 2020."],
  ['historique', { q_stade: 'a_creer', 'x:annee_creation': 2026 }, ''],
  [
    'annee_passee',
    { q_stade: 'a_creer', 'x:ventes_annee_passee_usd': 90, 'x:benefice_annee_passee_usd': 9 },
    '',
  ],
  ['garanties', {}, ''],
  [
    'garanties',
    { q_garanties_simples: [] },
    'La valeur déclarée des biens en garantie est de 0 $.',
  ],
])('the section "%s" counts only what was told: %j', (cle, dits, attendu) => {
  expect(plan(3, dits).sections.find((section) => section.cle === cle)?.texte).toBe(attendu);
});

const NOUVELLE: Reponses = { q_stade: 'a_creer', q_antecedents_credit: 'aucun' };

const SEULE: Reponses = { q_noms_concurrents: [] };

// Undefined means that the plan has no such section, an empty string that the section is there and
// waits for facts. Loans that were skipped keep it waiting just as loans not yet told do, while an
// empty list of loans closes it. A story marked as still to be written also holds its section
// open; a story that was told and names no rival removes it.
test.each<[string, string, Reponses, string | undefined]>([
  ['annee_passee', 'nothing to tell', NOUVELLE, undefined],
  ['annee_passee', 'no running loan', { q_stade: 'a_creer', q_credits: [] }, undefined],
  ['annee_passee', 'loans to tell', { q_stade: 'a_creer' }, ''],
  [
    'annee_passee',
    'loans that she keeps to herself',
    { q_stade: 'a_creer', q_credits: PASSEE },
    '',
  ],
  ['annee_passee', 'a past year to tell', { ...NOUVELLE, q_stade: 'agrandir' }, ''],
  ['concurrence', 'a story to tell', SEULE, ''],
  ['concurrence', 'a story to write out', { ...SEULE, q_recit_marche: A_COMPLETER }, ''],
  ['concurrence', 'a story without rivals', { ...SEULE, q_recit_marche: 'Rien.' }, undefined],
])('the section "%s" waits as long as there is something to tell: %s', (cle, _, dits, attendu) => {
  expect(plan(3, dits).sections.find((section) => section.cle === cle)?.texte).toBe(attendu);
});

describe('the loan', () => {
  const dit: Reponses = { q_montant_sollicite: 1200, q_duree: 12 };

  test('a rate that only a default gives is not told', () => {
    // A copy of the base in which only q_taux has a default; the shared one must stay as it is for
    // the other tests.
    const avecDefaut = {
      ...socle,
      modules: socle.modules.map((module) => ({
        ...module,
        questions: module.questions.map((question) =>
          question.id === 'q_taux' ? { ...question, valeur_defaut: 0.18 } : question,
        ),
      })),
    };
    const { env, pret, finance } = plan(3, dit, { socle: avecDefaut });
    // The formulas work with the default of 18 %, but the loan reports no rate and keeps it among
    // the missing terms, so that an assumed rate is not shown as one she gave.
    expect(env.taux_pret_annuel).toBe(0.18);
    expect(pret).toMatchObject({ montant: 1200, tauxAnnuel: null, manquants: ['taux'] });
    expect(finance.pretIncomplet).toBe(true);
  });

  // The rate is given twice, by her direct answer and by the reading of a story. The test below
  // expects 0.24, so the direct answer wins over the 0.12.
  const termes: Reponses = {
    q_montant_sollicite: 2800,
    q_duree: 24,
    q_taux: 0.24,
    'x:taux_pret_annuel': 0.12,
    q_differe: 3,
  };
  /** What is left allows 160 $ a month. */
  const menage: Reponses = {
    q_autres_revenus_menage: 220,
    q_depenses_menage: 39,
    q_credits_mensuels: 0,
  };

  // 2 % a month: 148.04 over 24 months, but 164.60 over the 21 that follow the deferral.
  test.each(NIVEAUX)('is the same at level %i, whichever level asked its terms', (niveau) => {
    const { pret, cinqC, env, ...reste } = plan(niveau, { ...termes, ...menage });
    expect(pret).toMatchObject({
      statut: 'confirme',
      montant: 2800,
      tauxAnnuel: 0.24,
      dureeMois: 24,
      differeMois: 3,
    });
    const { capacite, criteres } = cinqC;
    expect(capacite.pret).toEqual(pret);
    expect(capacite.echeanceSupportable).toBeCloseTo(160, 0);
    // The deferral decides this case: 148.04 a month would fit into 160, the 164.60 of the 21
    // remaining months does not. A verdict that ignored the deferral would turn out the other way.
    expect(capacite.verdict).toBe('non_supportable');
    expect(criteres.capacite.constat).toContain("L'échéance de 165 $ dépasse les 160 $");
    expect(env.echeance_demandee_usd).toBeCloseTo(164.6, 2);
    if ('finance' in reste) {
      const echeances = reste.finance.echeancier.map(({ echeance }) => echeance);
      // Exact equality is meant: the largest payment of the schedule is the very number that the
      // capacity was judged on, with no rounding in between. Levels 1 and 2 have no schedule,
      // hence the check for the field.
      expect(Math.max(...echeances)).toBe(capacite.echeanceDemandee);
    }
  });

  // The example divides the amount without interest: 2400 over 24 months is 100. With a deferral
  // of 3 months the text still names 24 months, but 2800 is divided by the 21 that remain, which
  // gives 133. Without a duration 12 months are assumed, and 2400 makes 200.
  test.each<[string, Reponses, string]>([
    [
      'her duration',
      { q_montant_sollicite: 2400, q_duree: 24 },
      '24 mois (2 ans), fait au plus 100 $',
    ],
    ['her deferral', { ...termes, q_taux: null }, '24 mois (2 ans), fait au plus 133 $'],
    ['the usual duration', { q_montant_sollicite: 2400 }, '12 mois (1 an), fait au plus 200 $'],
  ])('the worked example has %s', (_cas, reponses, exemple) => {
    for (const niveau of [1, 2] as const) {
      const textes = plan(niveau, reponses).sections.map(({ texte }) => texte);
      expect(textes.join('\n')).toContain(`Exemple : le montant demandé, remboursé en ${exemple}`);
    }
  });

  test('nothing left to finance is no loan to repay in an example', () => {
    // Her 9000 $ cover the need, so the remainder prints as 0, and an example that repays 0 $ must
    // not appear.
    const textes = plan(1, { q_apport: 9000 })
      .sections.map(({ texte }) => texte)
      .join('\n');
    expect(textes).toContain('il reste 0 $ (≈ 0 FC) à financer.');
    expect(textes).not.toContain('Exemple');
  });

  test.each([1, 2, 3] as const)('a grant is not repaid, and level %i never says so', (niveau) => {
    // Full loan terms and a household that spends 300 on 220 of other income are given on purpose:
    // if the grant were treated as a loan, an instalment, a verdict and the alert on a heavy
    // instalment would have something to work on.
    const { cinqC, sections, alertes } = plan(
      niveau,
      { ...termes, ...menage, q_depenses_menage: 300 },
      { offre: offreEssai('o1', { nature: 'subvention' }) },
    );
    expect(cinqC.capacite).toMatchObject({ verdict: null, echeanceDemandee: null });
    const { capacite, conditions } = cinqC.criteres;
    expect([capacite, conditions].map(({ constat }) => constat).join()).not.toMatch(
      /échéance|rembourse?m/i,
    );
    expect(sections.map(({ texte }) => texte).join()).not.toContain('Exemple');
    expect(alertes.map(({ regle }) => regle.id)).not.toContain('r_echeance_trop_lourde');
  });
});

test.each([1, 2, 3] as const)('level %i: a grant that she wishes is no loan', (niveau) => {
  // No offer is involved here: her wish alone turns the money into a grant, even with a duration
  // told. The 2800 must still stand among the resources, under the source subvention.
  const { pret, cinqC, ...reste } = plan(niveau, {
    q_nature_souhaitee: 'subvention',
    q_montant_sollicite: 2800,
    q_duree: 12,
  });
  expect([pret.statut, cinqC.capacite.verdict]).toEqual(['sans_pret', null]);
  expect(cinqC.criteres.conditions.titre.fr).toBe("Conditions : à quoi sert l'argent");
  if ('planFinancement' in reste) {
    expect(reste.planFinancement.ressources[1]).toEqual({ source: 'subvention', montant: 2800 });
  }
});

test('who asks for nothing has no loan to tell', () => {
  // An amount of 0 is an answer, unlike a missing one, so no term of a loan is left to ask for.
  // The use and the duration are told all the same, to show that neither slips into a text.
  const { pret, cinqC, planFinancement, sections } = plan(2, {
    q_montant_sollicite: 0,
    q_usage_financement: 'Un four',
    q_duree: 12,
    q_autres_revenus_menage: 0,
    q_depenses_menage: 10,
    q_credits_mensuels: 0,
    q_mois_difficiles: [0],
  });
  expect(pret).toMatchObject({ statut: 'sans_pret', manquants: [] });
  expect(planFinancement.ressources[1]).toEqual({ source: 'aucune', montant: 0 });
  expect(cinqC.capacite.conclusion).toBe("Aucun argent n'est demandé.");
  // Months are counted from 0, so the answer [0] reads as January. The hard months are still worth
  // telling when no money is asked for.
  expect(cinqC.criteres.conditions.constat).toBe(
    "Aucun argent n'est demandé. Mois difficiles : janvier.",
  );
  expect(sections.filter(({ texte }) => /Un four|durée/.test(texte))).toEqual([]);
});

test.each(NIVEAUX)('level %i: the goods that the five Cs count are those of the text', (niveau) => {
  const { cinqC, env } = plan(niveau, {
    q_garanties: [{ type_garantie: 'maison', description: 'À Lemba', valeur_usd: 9000 }],
  });
  expect(cinqC.criteres.collateral.constat).toBe('1 bien en garantie.');
  // The answer was given to q_garanties, yet the goods have to show up in garanties_simples as
  // well, at each level. Otherwise the count of the five Cs and the text could differ.
  expect(env.garanties_simples).toHaveLength(1);
});

test.each([
  ['parcelle_titre', 9000, true],
  ['caution_personne', 0, false],
])('titles are asked for what has one: %s', (type_garantie, valeur_usd, demandes) => {
  const { pieces } = plan(3, { q_garanties: [{ type_garantie, valeur_usd }] });
  // The request for title deeds follows from the kind of guarantee: a plot held by title brings it
  // in, a person who stands surety does not.
  expect(pieces.some(({ id }) => id === 'titres_garanties')).toBe(demandes);
});

test('what the money of a deal pays is a need, spent before the first month', () => {
  const deal = { q_montant_operation: 250_000, q_type_operation: 'fonds_propres' };
  const sans = plan(4, deal);
  const avec = plan(4, {
    ...deal,
    q_emplois_fonds: [{ poste: 'Une usine', montant_usd: 250_000 }],
  });
  // Only the part of the 250 000 that the need without listed uses does not already cover is
  // added, as a last line of its own.
  const enPlus = 250_000 - sans.finance.besoinTotal;
  expect(avec.planFinancement.besoins.at(-1)?.montant).toBeCloseTo(enPlus, 2);
  expect(avec.finance.besoinTotal).toBeCloseTo(250_000, 2);
  expect(avec.alertes.map(({ regle }) => regle.id)).not.toContain('r_demande_superieure_besoin');
  const caisse = ({ finance }: typeof avec) => finance.indicateurs.tresorerieMin ?? 0;
  // The lowest cash balance and the net present value both fall by the full extra amount. Were it
  // spent in a later month, discounting would make the loss of present value smaller.
  expect(caisse(sans) - caisse(avec)).toBeCloseTo(enPlus, 2);
  expect((sans.rentabilite.van ?? 0) - (avec.rentabilite.van ?? 0)).toBeCloseTo(enPlus, 2);
  // An empty list of uses adds nothing, and level 3 arrives at the same need as level 4 does
  // without a list.
  expect(plan(3, { ...deal, q_emplois_fonds: [] }).finance.besoinTotal).toBe(
    sans.finance.besoinTotal,
  );
});

// Her 4000 and the 21 000 of the deal make 25 000. Uses listed at 21 000, 23 000 or 25 000 all end
// at that sum, so her money is not counted twice when the list already includes it. A use of 100
// stays below what the trade needs anyway, and that need stands.
test.each([
  ['her own money comes on top of what an investor pays', 21_000, 25_000],
  ['unless she has listed it too', 25_000, 25_000],
  ['or a part of it', 23_000, 25_000],
  ['what the trade needs anyway changes nothing', 100, plan(4, {}).finance.besoinTotal],
])('who starts: %s', (_cas, montant_usd, besoin) => {
  const { finance } = plan(4, {
    q_apport: 4000,
    q_montant_operation: 21_000,
    q_emplois_fonds: [{ poste: 'Une usine', montant_usd }],
  });
  expect(finance.besoinTotal).toBeCloseTo(besoin, 2);
});

/** What a first stock, a reserve or a float takes is still needed when the plan grows. */
test.each(MODELES.map((metier) => [metier.id, metier] as const))(
  '%s: what covers the need to the cent covers it at every level',
  (_id, metier) => {
    const besoins = ([2, 3, 4] as const).map((niveau) => {
      const leur = plan(niveau, { q_apport: 100 }, { modele: metier });
      expect(leur.planFinancement.ecart).toBe(0);
      if ('finance' in leur) {
        expect(leur.finance.ecartFinancement).toBe(0);
        expect(leur.finance.besoinTotal).toBe(leur.chiffres.besoinTotal);
      }
      // The need is compared in whole cents, because sums built up in a different order at each
      // level may differ in the last binary digits.
      return Math.round(leur.chiffres.besoinTotal * 100);
    });
    expect(new Set(besoins).size).toBe(1);
  },
);

describe.each(NIVEAUX)('level %i: a business at work', (niveau) => {
  // 300 of her own and 1200 asked for make 1500. That sum is the need whatever the trade, since
  // the equipment of a first start is not counted again.
  const SECOND_FOUR: Reponses = {
    q_stade: 'agrandir',
    q_apport: 300,
    q_montant_sollicite: 1200,
    q_usage_financement: 'Un deuxième four.',
  };

  test.each(MODELES.map((metier) => [metier.id, metier] as const))(
    '%s: nobody buys again what is there',
    (_, modele) => {
      const { chiffres, sections, ...reste } = plan(niveau, SECOND_FOUR, { modele });
      expect(chiffres.besoinTotal).toBe(1500);
      // The worked example is cut out first because its instalment is yet another amount. The
      // pattern then takes the numbers that stand before a dollar sign, with spaces between
      // thousands.
      const sommes = sections
        .filter(({ cle }) => cle.includes('financement'))
        .flatMap(({ texte }) => texte.replace(/Exemple .*/, '').match(/\d[\d ]*(?= \$)/g));
      // The comparison runs from the texts to the list: each amount found must be one of the
      // three, but a text need not quote them all. A financing section with no amount yields null,
      // which fails too.
      expect(['1 500', '300', '1 200']).toEqual(expect.arrayContaining(sommes));
      if ('planFinancement' in reste) {
        // The line of the need quotes her own words, without the full stop she typed.
        expect(reste.planFinancement).toMatchObject({
          besoins: [{ poste: '« Un deuxième four »', montant: 1500 }],
          ecart: 0,
        });
      }
    },
  );

  test('until she has named an amount, the trade’s own need is not held against her', () => {
    // With nothing of her own, the alert on a low contribution is fair once she asks for 1200.
    // Without an amount, the request would only be the trade's estimate.
    const sansApport = { ...SECOND_FOUR, q_apport: 0 };
    const regles = (reponses: Reponses) =>
      plan(niveau, reponses).alertes.map(({ regle }) => regle.id);
    expect(regles(sansApport)).toContain('r_apport_faible');
    expect(regles({ ...sansApport, q_montant_sollicite: null })).not.toContain('r_apport_faible');
  });
});

describe.each([3, 4] as const)('a plan of level %i for an offer', (niveau) => {
  test.each<[NatureOffre, string, string]>([
    ['pret', 'hypothese_offre', 'pret'],
    ['pret_garanti', 'hypothese_offre', 'pret'],
    ['garantie', 'hypothese_offre', 'pret'],
    ['subvention', 'sans_pret', 'subvention'],
    ['participation', 'sans_pret', 'fonds_propres'],
  ])('%s: the loan is %s, the money a "%s"', (nature, statut, source) => {
    // She gives no rate and no duration, so the terms of a loan come from the offer and its status
    // says so. The three loan-like natures end as pret; a grant and a stake keep the amount but
    // lose the loan.
    const { pret, planFinancement, finance, env, offreId, grille } = plan(
      niveau,
      { q_apport: 300, q_montant_sollicite: 1200 },
      {
        offre: offreEssai('o1', {
          nature,
          conditions_indicatives: { taux_annuel: 0.12, duree_mois: { min: 6, max: 12 } },
          grille: [
            {
              id: 'g',
              libelle: 'DSCR',
              indicateur: 'dscr_min',
              sens: 'plus_haut_mieux',
              seuil_ok: 1.2,
              seuil_alerte: 1,
              poids: 1,
            },
          ],
        }),
      },
    );
    expect([offreId, pret.statut]).toEqual(['o1', statut]);
    expect(planFinancement.ressources).toEqual([
      { source: 'apport', montant: 300 },
      { source, montant: 1200 },
    ]);
    // Either way the money is there; only a loan is paid back.
    expect(finance.ecartFinancement).toBeCloseTo(1500 - finance.besoinTotal, 6);
    // Twelve payments match the longest duration of the offer, whose range is 6 to 12 months.
    expect(finance.echeancier).toHaveLength(statut === 'sans_pret' ? 0 : 12);
    // The grid judges the figure itself, the texts quote it rounded.
    expect(grille?.criteres[0]?.valeur).toBe(finance.indicateurs.dscrMin);
    // The && lets a null ratio through unchanged; rounding it would give 0, a figure that nobody
    // computed.
    expect(env.dscr_min).toBe(
      finance.indicateurs.dscrMin && Math.round(finance.indicateurs.dscrMin * 100) / 100,
    );
  });
});

test('what an offer asks, refuses and adds', () => {
  const { blocages, sections, manquants, cinqC, grille } = plan(
    3,
    { 'o1:q': 1, q_antecedents_credit: 'impaye' },
    {
      offre: offreEssai('o1', {
        niveau_minimum: 4,
        parametres: { quotite_remboursement_max: 0.3, taux_impot: 0 },
        regles_eligibilite: [
          {
            id: 'impaye',
            eligible_si: "antecedents_credit != 'impaye'",
            message_si_non: fr('Un crédit reste impayé.'),
          },
        ],
        questions_supplementaires: [
          {
            id: 'm',
            titre: fr(''),
            pourquoi: fr(''),
            condition: null,
            questions: [
              {
                id: 'q_climat',
                bloc: 'besoin',
                texte: fr('Quel four économise le bois ?'),
                type: 'texte',
                variable: 'climat',
                valeur_defaut: null,
                condition: null,
                obligatoire: true,
              },
            ],
          },
        ],
        rubriques: ['garanties'],
        sections_supplementaires: [
          {
            cle: 'climat',
            titre: 'Le climat',
            gabarit: 'Four : {{climat}}.',
            consignes_ia: '{{climat}}',
          },
        ],
      }),
    },
  );
  // The offer's own eligibility rule comes before the level check. The plan is of level 3 and the
  // offer asks for 4, which blocks it without preventing the rest from being built.
  expect(blocages).toEqual([
    { id: 'impaye', message: 'Un crédit reste impayé.' },
    {
      id: 'niveau_insuffisant',
      message: 'Cette offre demande un plan expert. Continue, tes réponses sont gardées.',
    },
  ]);
  // The offer's rubriques decide the order, so garanties moves to the front.
  expect(sections[0]?.cle).toBe('garanties');
  // A text without facts is empty, instructions keep their place for them.
  expect(sections.at(-1)).toEqual({
    cle: 'climat',
    source: 'socle',
    titre: 'Le climat',
    texte: '',
    consignes_ia: 'à raconter',
  });
  expect(manquants.at(-1)?.libelle).toBe('Quel four économise le bois ?');
  expect(cinqC.capacite).toMatchObject({ quotite: 0.3, quotiteSource: 'offre' });
  // An offer without a grid gives an empty evaluation with a null score, which differs from the
  // null grid of a plan without an offer.
  expect(grille).toEqual({ criteres: [], score: null });
});

test('documents back what was told, and tick what they provide', () => {
  const { justifie, pieces } = plan(
    3,
    { q_pains_jour: 200 },
    {
      pieces: [
        {
          id: 'p1',
          nature: 'identite',
          format: 'image/jpeg',
          pieceExigeeId: 'piece_identite',
          cibles: [
            {
              questionId: null,
              variables: ['pains_par_jour', 'ca_mensuel_usd', 'experience_annees'],
            },
          ],
        },
      ],
    },
  );
  // One document aims at three variables, but it can only back what she told: the 200 loaves
  // become justified, the monthly sales that she did not give stay an estimate, and the experience
  // is still to tell.
  expect([...justifie].map(([variable, { niveau }]) => [variable, niveau])).toEqual([
    ['pains_par_jour', 'justifie'],
    ['ca_mensuel_usd', 'estime'],
    ['experience_annees', 'a_raconter'],
  ]);
  // The tick depends on pieceExigeeId, not on the variables that the document backs.
  expect(pieces.filter(({ fournie }) => fournie).map(({ id }) => id)).toEqual(['piece_identite']);
});
