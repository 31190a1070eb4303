/*
 * Checks the `menuiserie` model by running it through the engine with chosen answers and comparing
 * the results with figures worked out by hand. A set of answers goes through `calculer` with the
 * shared `PARAMS`, and the resulting `env` feeds the monthly table, the alerts, the question texts
 * and the plan sentences. Interview cases skip that step and hand raw answers to `etatEntretien`.
 * Many cases sit on both sides of a threshold, so changing a default in the model can shift
 * several expected values at once.
 */
import { alertes } from '../engine/interview/alertes';
import { calculer } from '../engine/formulas/calculer';
import { tableauMensuel } from '../engine/finances/chiffres';
import { etatEntretien, texteQuestion } from '../engine/interview/entretien';
import type { Niveau } from '../engine/interview/niveaux';
import { remplirPhrases } from '../engine/formulas/remplir';
import type { Reponses } from '../engine/formulas/reponses';
import { menuiserie } from './menuiserie';
import type { Valeur } from './schema';

/**
 * Fixed so that results don't depend on the day or the current rate. The franc amounts expected
 * further down rest on 2800: 160 × 2800 = 448 000.
 */
const PARAMS = { taux_usd_cdf: 2800, ville: 'Kinshasa', date_jour: '2026-03-05' };

/**
 * Drops `erreurs`; only the figures test asserts that the calculation reports none.
 */
const envAvec = (reponses: Reponses) => calculer(menuiserie, reponses, PARAMS).env;

type Variables = Readonly<Record<string, Valeur>>;

// An empty answer set falls back on defaults: 8 orders at 160 give 1280 in sales, less 576 of
// materials and 345 of fixed charges, leaving 359. Starting cash adds to 645 whatever part of the
// materials the advances don't cover: at 0.3 they bring 384 of 576, so 645 + 192 = 837, while at
// 0.7 the surplus is not deducted. A loss gives 0 months to repay, not a negative number.
test.each<[string, Reponses, Variables]>([
  [
    'sans réponse',
    {},
    {
      profil_taille: 'micro',
      cout_matiere_par_commande_usd: 72,
      marge_par_commande_usd: 88,
      part_matiere: 0.45,
      capacite_commandes_mois: 13,
      ca_mensuel_usd: 1280,
      couts_variables_mensuels_usd: 576,
      avances_mensuelles_usd: 640,
      masse_salariale_usd: 100,
      energie_mensuelle_usd: 90,
      charges_fixes_mensuelles_usd: 345,
      benefice_mensuel_usd: 359,
      investissement_total_usd: 3950,
      usure_materiel_mensuelle_usd: (2200 / 6 + 700 / 4 + 500 / 3 + 250 / 3 + 300 / 5) / 12,
      tresorerie_demarrage_usd: 645,
      besoin_total_usd: 4595,
      montant_demande_usd: 4595,
      part_apport: 0,
      mensualite_estimee_usd: 4595 / 18,
      mois_pour_rembourser: 4595 / 359,
    },
  ],
  ['15 commandes', { q_commandes_mois: 15 }, { profil_taille: 'micro' }],
  [
    '16 commandes',
    { q_commandes_mois: 16 },
    { profil_taille: 'petite', capacite_commandes_mois: 52 / 3 },
  ],
  ['40 commandes', { q_commandes_mois: 40 }, { profil_taille: 'petite' }],
  [
    '41 commandes',
    { q_commandes_mois: 41 },
    { profil_taille: 'pme', capacite_commandes_mois: 26, planches_par_commande: 6 },
  ],
  ['sans employé', { q_employes: 0 }, { capacite_commandes_mois: 6.5, masse_salariale_usd: 0 }],
  ["rien d'avance", { q_acompte: 0 }, { tresorerie_demarrage_usd: 1221 }],
  ["un tiers d'avance", { q_acompte: 0.3 }, { tresorerie_demarrage_usd: 837 }],
  ["plus de la moitié d'avance", { q_acompte: 0.7 }, { tresorerie_demarrage_usd: 645 }],
  ['courant stable', { q_courant: 'stable' }, { energie_mensuelle_usd: 48 }],
  ['pas de courant', { q_courant: 'non' }, { energie_mensuelle_usd: 180 }],
  [
    'sans groupe',
    { q_groupe: false },
    {
      energie_mensuelle_usd: 30,
      investissement_total_usd: 3250,
      usure_materiel_mensuelle_usd: (2200 / 6 + 500 / 3 + 250 / 3 + 300 / 5) / 12,
    },
  ],
  ['ni groupe ni courant', { q_groupe: false, q_courant: 'non' }, { energie_mensuelle_usd: 0 }],
  ['local à soi', { q_local: 'proprietaire' }, { charges_fixes_mensuelles_usd: 285 }],
  ['local prêté', { q_local: 'famille', q_loyer: 90 }, { charges_fixes_mensuelles_usd: 285 }],
  ['local cherché', { q_local: 'cherche' }, { charges_fixes_mensuelles_usd: 345 }],
  ['six salaires', { q_employes: 6 }, { benefice_mensuel_usd: -141, mois_pour_rembourser: 0 }],
  ['apport complet', { q_apport: 5000 }, { montant_demande_usd: 0, mensualite_estimee_usd: 0 }],
])('chiffres : %s', (_, reponses, attendues) => {
  const { env, erreurs } = calculer(menuiserie, reponses, PARAMS);
  expect(erreurs).toEqual([]);
  // Only the variables listed in a case are compared, so a case can name just what its answer
  // changes.
  for (const [nom, valeur] of Object.entries(attendues)) {
    // Numbers get a tolerance because divisions such as 52 / 3 have no exact binary value. Pairing
    // the name with the value makes a failure show which variable is wrong.
    if (typeof valeur === 'number')
      expect([nom, env[nom]]).toEqual([nom, expect.closeTo(valeur, 6)]);
    else expect([nom, env[nom]]).toEqual([nom, valeur]);
  }
});

test('le premier mois, seuls les frais fixes se paient', () => {
  const [premier, deuxieme] = tableauMensuel(menuiserie, envAvec({}), 2);
  expect(premier).toMatchObject({ ventes: 0, achats: 0, depensesFixes: 345 });
  expect(deuxieme).toMatchObject({ ventes: 1280, achats: 576, depensesFixes: 345 });
});

/** Every question answered with the usual figure, so that no rule waits. */
const ORDINAIRE: Reponses = {
  ...Object.fromEntries(menuiserie.entretien.map((q) => [q.id, q.valeur_defaut])),
  q_experience: '1_3_ans',
  q_apport: 1000,
};

/**
 * The same answers must feed both the `env` and the options, otherwise the rules would judge
 * figures and replies that disagree.
 */
const reglesMontrees = (reponses: Reponses) =>
  alertes(menuiserie, envAvec(reponses), 'fr', null, { reponses }).map(({ regle }) => regle.id);

// Cases bracket each limit. With 72 of materials, a price of 72 is a sale at a loss and silences
// `r_bois_trop_cher`, which then holds up to 102 (71 % of the price) and stops at 103 (just under
// 70 %). For `r_apport_faible`, a tenth of 4595 is 459.5, hence 459 and 460.
test.each<[string, Reponses, boolean]>([
  ['r_capacite_atelier', { q_commandes_mois: 13 }, false],
  ['r_capacite_atelier', { q_commandes_mois: 14 }, true],
  ['r_capacite_atelier', { q_commandes_mois: 17 }, false],
  ['r_capacite_atelier', { q_commandes_mois: 18 }, true],
  ['r_capacite_atelier', { q_employes: 0 }, true],
  ['r_vente_a_perte', { q_prix_commande: 72 }, true],
  ['r_vente_a_perte', { q_prix_commande: 72.01 }, false],
  ['r_bois_trop_cher', { q_prix_commande: 72 }, false],
  ['r_bois_trop_cher', { q_prix_commande: 72.01 }, true],
  ['r_bois_trop_cher', { q_prix_commande: 102 }, true],
  ['r_bois_trop_cher', { q_prix_commande: 103 }, false],
  ['r_prix_inhabituel', { q_prix_commande: 29 }, true],
  ['r_prix_inhabituel', { q_prix_commande: 30 }, false],
  ['r_prix_inhabituel', { q_prix_commande: 1500 }, false],
  ['r_prix_inhabituel', { q_prix_commande: 1501 }, true],
  ['r_machine_bon_marche', { q_machine: 699 }, true],
  ['r_machine_bon_marche', { q_machine: 700 }, false],
  ['r_avance_faible', {}, false],
  ['r_avance_faible', { q_acompte: 0 }, true],
  ['r_avance_faible', { q_acompte: 0.3 }, true],
  ['r_avance_faible', { q_prix_commande: 140 }, true],
  ['r_courant_sans_groupe', { q_groupe: false }, true],
  ['r_courant_sans_groupe', { q_groupe: null }, false],
  ['r_courant_sans_groupe', { q_groupe: false, q_courant: 'non' }, true],
  ['r_courant_sans_groupe', { q_groupe: false, q_courant: 'stable' }, false],
  ['r_perte_mensuelle', {}, false],
  ['r_perte_mensuelle', { q_employes: 6 }, true],
  ['r_salaires_lourds', { q_employes: 6 }, false],
  ['r_salaires_lourds', { q_employes: 7 }, true],
  ['r_debutant_gros_projet', { q_experience: 'jamais', q_commandes_mois: 15 }, false],
  ['r_debutant_gros_projet', { q_experience: 'jamais', q_commandes_mois: 16 }, true],
  ['r_apport_faible', { q_apport: 459 }, true],
  ['r_apport_faible', { q_apport: 460 }, false],
  ['r_remboursement_lourd', { q_apport: 0 }, true],
  ['r_remboursement_lourd', { q_apport: 0, q_duree_remboursement: 24 }, false],
])('%s avec %j : %s', (regle, reponses, montree) => {
  // The case's answers are spread last so they override the ordinary ones. Other rules may show
  // too; only the named one is checked.
  expect(reglesMontrees({ ...ORDINAIRE, ...reponses }).includes(regle)).toBe(montree);
});

// A question disappears once earlier answers make it pointless: a contribution of 4595 equals the
// whole need, leaving no loan whose length could be asked.
test.each<[string, Niveau, Reponses, boolean]>([
  ['q_loyer', 2, {}, true],
  ['q_loyer', 2, { q_local: 'cherche' }, true],
  ['q_loyer', 2, { q_local: 'famille' }, false],
  ['q_salaire', 2, {}, true],
  ['q_salaire', 2, { q_employes: 0 }, false],
  ['q_duree_remboursement', 3, {}, true],
  ['q_duree_remboursement', 3, { q_apport: 4595 }, false],
  ['q_photo_atelier', 3, {}, true],
  ['q_photo_atelier', 3, { q_local: 'cherche' }, false],
])('%s au niveau %i avec %j : posée %s', (id, niveau, reponses, posee) => {
  const { questions } = etatEntretien(menuiserie, reponses, PARAMS, niveau);
  expect(questions.some((question) => question.id === id)).toBe(posee);
});

// Francs are rounded for display: 9 × 2800 = 25 200 is shown as 25 000.
test.each([
  ['q_prix_commande', '160 $', '448 000 FC'],
  ['q_machine', '2 200 $', '6 160 000 FC'],
  ['q_bois', '9 $', '25 000 FC'],
])('%s propose %s, ou %s', (id, dollars, francs) => {
  const question = menuiserie.entretien.find((q) => q.id === id)!;
  const env = envAvec({});
  expect(texteQuestion(question, menuiserie, env, 'fr')).toContain(dollars);
  expect(texteQuestion(question, menuiserie, env, 'fr', 'CDF')).toContain(francs);
});

// The zero case guards against an advance of 0 being treated as unanswered and replaced by the
// default half.
test.each([
  [0.5, " : 50 % d'avance"],
  [0, " : 0 % d'avance"],
])('une avance de %s se lit « %s » dans le plan', (q_acompte, lu) => {
  const contexte = { modele: menuiserie, env: envAvec({ q_acompte }), langue: 'fr' } as const;
  expect(remplirPhrases(menuiserie.sections_zr.commercial.gabarit, contexte)).toContain(lu);
});
