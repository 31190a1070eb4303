/*
 * Pins down what the broiler model yields once the engine has read it: amounts, warnings,
 * follow-up questions, printed sentences and search rank. Answers left out fall back to the
 * model's proposed values, so most cases change a single answer and watch one threshold or result
 * move. The expected numbers form a chain: 500 chicks give 460 sold birds, a batch costing 2283
 * and selling for 3680, then monthly averages, then a need of 4183 that the financing cases reuse.
 * Changing a typical price or quantity in the model therefore shifts expectations in several
 * tables at once.
 */
import { tableauMensuel } from '../engine/finances/chiffres';
import { valeurProposee } from '../engine/interview/entretien';
import { metierEssai } from '../../testing/metierEssai';
import { MODELES } from '../engine/interview/modeles';
import { rechercherMetier } from '../engine/interview/recherche';
import { pouletsChair } from './poulets_chair';

/**
 * These answers do not enter the figures table below: its empty case expects part_apport 0 and the
 * whole 4183 requested, whereas a contribution of 1000 would leave 3183.
 */
const metier = metierEssai(pouletsChair, {
  q_experience: '1_3_ans',
  q_apport: 1000,
});

/** Batches in a month, when one takes nine weeks. */
const BANDES_PAR_MOIS = 52 / 9 / 12;

// Each row holds a label, the answers given and the expected subset of results. Empty case: 500 ×
// 4.5 kg × 0.96 = 2160 kg of feed, or 1512 USD; chicks, vaccines and litter add 725 and transport
// 46, hence 2283. The pairs 1000/1001 and 5000/5001 sit on both sides of the profile limits, where
// unanswered surface, mortality and feed switch too. With 50 chicks the month ends at about -68
// USD, and mois_pour_rembourser is expected to be 0 rather than negative. A rent of 90 is ignored
// when the land is lent by family.
metier.chiffres([
  [
    'sans réponse',
    {},
    {
      profil_taille: 'micro',
      capacite_poulailler: 600,
      poulets_vendus_par_bande: 460,
      aliment_par_bande_kg: 2160,
      cout_aliment_bande_usd: 1512,
      cout_bande_usd: 2283,
      cout_par_poulet_vendu_usd: 2283 / 460,
      marge_par_poulet_usd: 8 - 2283 / 460,
      ventes_bande_usd: 3680,
      gain_bande_usd: 1397,
      bandes_par_an: 52 / 9,
      ca_mensuel_usd: 3680 * BANDES_PAR_MOIS,
      couts_variables_mensuels_usd: 2283 * BANDES_PAR_MOIS,
      masse_salariale_usd: 0,
      charges_fixes_mensuelles_usd: 135,
      benefice_mensuel_usd: 1397 * BANDES_PAR_MOIS - 135,
      investissement_total_usd: 1630,
      usure_materiel_mensuelle_usd: (1200 / 6 + 150 / 3 + 80 / 3 + 120 / 5 + 80 / 2) / 12,
      tresorerie_demarrage_usd: 2553,
      besoin_total_usd: 4183,
      montant_demande_usd: 4183,
      part_apport: 0,
      mensualite_estimee_usd: 4183 / 12,
      mois_pour_rembourser: 4183 / (1397 * BANDES_PAR_MOIS - 135),
    },
  ],
  ['1000 poussins', { q_poussins_bande: 1000 }, { profil_taille: 'micro' }],
  [
    '1001 poussins',
    { q_poussins_bande: 1001 },
    {
      profil_taille: 'petite',
      capacite_poulailler: 2500,
      mortalite_pour_100: 6,
      cout_par_poulet_vendu_usd: 4.6763829787,
    },
  ],
  ['5000 poussins', { q_poussins_bande: 5000 }, { profil_taille: 'petite' }],
  [
    '5001 poussins',
    { q_poussins_bande: 5001 },
    {
      profil_taille: 'pme',
      surface_poulailler_m2: 1200,
      mortalite_pour_100: 5,
      aliment_kg_par_poulet: 4,
      bandes_par_an: 6.5,
    },
  ],
  [
    'quatre poussins morts sur cinq',
    { q_mortalite: 80 },
    { poulets_vendus_par_bande: 100, cout_par_poulet_vendu_usd: 16.8 },
  ],
  [
    'la plus petite bande',
    { q_poussins_bande: 50 },
    { benefice_mensuel_usd: 139.7 * BANDES_PAR_MOIS - 135, mois_pour_rembourser: 0 },
  ],
  ['terrain à soi', { q_local: 'proprietaire' }, { charges_fixes_mensuelles_usd: 85 }],
  ['terrain prêté', { q_local: 'famille', q_loyer: 90 }, { charges_fixes_mensuelles_usd: 85 }],
  ['terrain cherché', { q_local: 'cherche' }, { charges_fixes_mensuelles_usd: 135 }],
  ['un employé', { q_employes: 1 }, { charges_fixes_mensuelles_usd: 215 }],
  ['apport complet', { q_apport: 4183 }, { montant_demande_usd: 0, mensualite_estimee_usd: 0 }],
]);

// Fixed costs run from the first month although no bird has been sold yet, which is why the
// starting cash has to cover them.
test('rien ne se vend les deux premiers mois, et décembre est le meilleur', () => {
  // The expected values fit a calendar whose entry 0 takes the third seasonal coefficient (March):
  // entry 2 is then May at 1 and entry 9 December at 1.4.
  const mois = tableauMensuel(pouletsChair, metier.env({}), 2);
  // Two empty months match the typical value of delai_demarrage_mois.
  for (const vide of mois.slice(0, 2)) {
    // Purchases are zero here as well; the first batch is counted in tresorerie_demarrage_usd
    // instead.
    expect(vide).toMatchObject({ ventes: 0, achats: 0, depensesFixes: 135 });
  }
  // With May's coefficient of 1 this is the plain monthly average, about 1771.85 USD.
  expect(mois[2]?.ventes).toBeCloseTo(3680 * BANDES_PAR_MOIS);
  // The highest coefficient of the year applies here: 1.4 × 1771.85 is about 2480.59 USD.
  expect(mois[9]?.ventes).toBeCloseTo(1.4 * 3680 * BANDES_PAR_MOIS);
});

// Each row gives a rule, the answers and whether it must fire, mostly as pairs one step apart
// around a limit. A bird costs 2283 / 460 = 4.963, so a price of 4.96 is a loss and 4.97 only a
// thin margin; the 20 % margin is reached at 4.963 / 0.8 = 6.204, between 6.2 and 6.21.
// Contributions of 418 and 419 straddle a tenth of 4183. A null answer to one of the rule's
// questions_concernees keeps it silent even when its condition would hold, as the q_veterinaire
// and q_employes rows show.
metier.regles([
  ['r_capacite_poulailler', { q_poussins_bande: 600 }, false],
  ['r_capacite_poulailler', { q_poussins_bande: 601 }, true],
  ['r_vente_a_perte', { q_prix_poulet: 4.96 }, true],
  ['r_vente_a_perte', { q_prix_poulet: 4.97 }, false],
  ['r_vente_a_perte', { q_mortalite: 80 }, true],
  ['r_marge_faible', { q_prix_poulet: 4.96 }, false],
  ['r_marge_faible', { q_prix_poulet: 4.97 }, true],
  ['r_marge_faible', { q_prix_poulet: 6.2 }, true],
  ['r_marge_faible', { q_prix_poulet: 6.21 }, false],
  ['r_prix_inhabituel', { q_prix_poulet: 3.99 }, true],
  ['r_prix_inhabituel', { q_prix_poulet: 4 }, false],
  ['r_prix_inhabituel', { q_prix_poulet: 14 }, false],
  ['r_prix_inhabituel', { q_prix_poulet: 14.01 }, true],
  ['r_mortalite_forte', { q_mortalite: 15 }, false],
  ['r_mortalite_forte', { q_mortalite: 16 }, true],
  ['r_mortalite_forte', { q_mortalite: 16, q_veterinaire: null }, false],
  ['r_mortalite_sans_veto', { q_mortalite: 10 }, false],
  ['r_mortalite_sans_veto', { q_mortalite: 11 }, true],
  ['r_mortalite_sans_veto', { q_mortalite: 11, q_veterinaire: true }, false],
  ['r_prix_poussin_inhabituel', { q_prix_poussin: 0.49 }, true],
  ['r_prix_poussin_inhabituel', { q_prix_poussin: 0.5 }, false],
  ['r_prix_poussin_inhabituel', { q_prix_poussin: 2.5 }, false],
  ['r_prix_poussin_inhabituel', { q_prix_poussin: 2.51 }, true],
  ['r_aliment_inhabituel', { q_aliment: 19 }, true],
  ['r_aliment_inhabituel', { q_aliment: 20 }, false],
  ['r_aliment_inhabituel', { q_aliment: 60 }, false],
  ['r_aliment_inhabituel', { q_aliment: 61 }, true],
  ['r_perte_mensuelle', {}, false],
  ['r_perte_mensuelle', { q_poussins_bande: 50 }, true],
  ['r_perte_mensuelle', { q_poussins_bande: 50, q_employes: null }, false],
  ['r_debutant_gros_projet', { q_experience: 'jamais', q_poussins_bande: 1000 }, false],
  ['r_debutant_gros_projet', { q_experience: 'jamais', q_poussins_bande: 1001 }, true],
  ['r_apport_faible', { q_apport: 418 }, true],
  ['r_apport_faible', { q_apport: 419 }, false],
  ['r_remboursement_lourd', { q_apport: 0 }, true],
  ['r_remboursement_lourd', { q_apport: 0, q_duree_remboursement: 18 }, false],
]);

// Each row gives a question, the interview level, the answers and whether it is asked. A
// contribution of 4182 leaves 1 USD to borrow, so the repayment period still matters; at 4183
// nothing is left to repay and the question disappears. Rent is asked while land is still being
// sought, but a photo of the premises is not.
metier.questions([
  ['q_loyer', 2, {}, true],
  ['q_loyer', 2, { q_local: 'cherche' }, true],
  ['q_loyer', 2, { q_local: 'famille' }, false],
  ['q_salaire', 2, {}, false],
  ['q_salaire', 2, { q_employes: 1 }, true],
  ['q_duree_remboursement', 3, { q_apport: 4182 }, true],
  ['q_duree_remboursement', 3, { q_apport: 4183 }, false],
  ['q_photo_local', 3, {}, true],
  ['q_photo_local', 3, { q_local: 'cherche' }, false],
]);

// Both pairs imply 2800 francs to the dollar: 8 × 2800 = 22 400 and 1200 × 2800 = 3 360 000.
metier.montants([
  ['q_prix_poulet', '8 $', '22 400 FC'],
  ['q_poulailler', '1 200 $', '3 360 000 FC'],
]);

// The values shown to the user must come from the size profile, not from the fixed valeur_defaut
// of the question, which only suits a small batch.
test('la surface et les pertes proposées suivent la taille des bandes', () => {
  // 2000 chicks is above 1000 and at most 5000, so the profile is petite.
  const env = metier.env({ q_poussins_bande: 2000 });
  // The question's own default is 60 m², which at 10 birds per m² would house 600 birds; 250 m²
  // houses 2500.
  expect(valeurProposee(metier.question('q_surface'), env)).toBe(250);
  // The fixed default would be 8; the petite profile's typical loss is 6.
  expect(valeurProposee(metier.question('q_mortalite'), env)).toBe(6);
});

// Checks the finished sentences, so number format, currency conversion and rounding are covered
// together with the formulas.
test('le plan dit les bandes, les ventes et le coût d’un poulet', () => {
  // 52 / 9 = 5.78 prints as 5,8; the leading space keeps a longer number such as 15,8 from
  // matching.
  expect(metier.section('resume', {})).toContain(' 5,8 bandes par an');
  // Francs are converted from the unrounded amount: 1771.85 × 2800 is about 4 961 185, rounded to
  // the nearest 50 as 4 961 200. Converting the displayed 1 772 would give 4 961 600.
  expect(metier.section('resume', {})).toContain('1 772 $ (≈ 4 961 200 FC)');
  // 4.963 × 2800 is about 13 896.5, which the step of 50 brings to 13 900.
  expect(metier.section('operations', {})).toContain('4,96 $ (≈ 13 900 FC)');
});

metier.planSansTrou();

// The word is one of the model's mots_cles and also part of its name, so other models that gain it
// can change this ranking.
test('« élevage » montre ce métier en premier', () => {
  // With no result at all, the optional access yields undefined and the assertion fails on the
  // comparison instead of throwing.
  expect(rechercherMetier(MODELES, 'élevage')[0]?.id).toBe('poulets_chair');
});
