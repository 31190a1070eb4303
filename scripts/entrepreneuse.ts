/** What one woman answers, for the printed samples and the roads. */
import type { Modele, Valeur } from '../src/data/schema';
import { SOCLE_EMBARQUE } from '../src/data/socle';
import type { Params } from '../src/engine/formulas/reponses';
import type { Niveau } from '../src/engine/interview/niveaux';
import { entretienComplet, type Etape } from '../testing/entretienEssai';

/**
 * The keys are names of variables, such as `duree_pret_mois`, and not the ids of questions, such
 * as `q_duree`, which the answers in bench/projet.ts use. Any string is accepted as a key, so the
 * compiler does not notice a misspelt name or one that the data no longer has. The record is
 * read-only because `ENTREPRENEUSE` is shared by every call: whoever wants another answer passes
 * it in `dites` and leaves this one as it is.
 */
type Dites = Readonly<Record<string, Valeur>>;

/** By variable. */
export const ENTREPRENEUSE: Dites = {
  nom_projet: 'Chez Maman Béa',
  titre_projet: 'Chez Maman Béa',
  histoire_projet:
    'Je travaille près du marché de Ngaba. Les voisins marchent longtemps pour acheter, et je veux les servir dès le matin.',
  recit_besoin:
    'J’ai besoin de 2 800 dollars pour le four, les moules et les premiers sacs de farine.',
  description_projet: 'Du pain chaud dès cinq heures, à deux pas du marché',
  montant_sollicite_usd: 2800,
  usage_financement: ['le four', 'les moules', 'la première farine'],
  date_debut_projet: '2026-04-01',
  apport_usd: 500,

  recit_parcours: 'J’ai appris chez ma tante, puis j’ai vendu le pain des autres pendant six ans.',
  parcours: 'Six ans de vente de pain au marché, après un apprentissage chez sa tante',
  experience_annees: 6,
  credits_en_cours: [],
  recit_menage: 'Mon mari est chauffeur. On a trois enfants à l’école.',
  autres_revenus_menage_usd: 220,
  depenses_menage_mensuelles_usd: 180,
  credits_en_cours_mensuels_usd: 0,
  epargne_usd: 300,
  personnes_a_charge: 4,
  recit_garanties_simples: 'Ma sœur se porte garante, et j’ai un congélateur.',
  garanties_simples: [
    { type_garantie: 'materiel', description: 'Un congélateur de 300 litres', valeur_usd: 350 },
  ],
  recit_conditions: 'C’est pour acheter le four. Janvier est difficile, après les fêtes.',
  objet_credit: 'Acheter un four à bois et de la farine',
  duree_pret_mois: 24,
  mois_difficiles: ['janvier', 'février'],

  recit_toi: 'Je m’appelle Béatrice Mbuyi, j’habite Ngaba depuis toujours.',
  nom_complet: 'Béatrice Mbuyi Kalala',
  adresse_domicile: '14, avenue Kianza, Ngaba',
  ville_domicile: 'Kinshasa',
  province_domicile: 'Kinshasa',
  annee_naissance: 1988,
  date_naissance: '1988-06-17',
  telephone_promoteur: '+243 812 345 678',
  email: 'maman.bea@example.cd',
  recit_entreprise: 'L’entreprise existe depuis 2021, je l’ai inscrite l’an dernier.',
  nom_entreprise: 'Ets Maman Béa',
  annee_creation: 2021,
  adresse_activite: '3, avenue de l’Université, Ngaba',
  historique: 'Deux tables au marché en 2021, une vraie boutique depuis 2024.',
  raison_localisation: 'L’arrêt de bus est devant la porte.',
  rccm_numero: 'CD/KNG/RCCM/25-A-01234',
  rccm_date: '2025-02-11',
  nif: 'A2512345K',
  recit_equipe: 'Je travaille avec mon frère et deux jeunes du quartier.',
  associes: [
    { nom: 'Béatrice Mbuyi', role: 'Gérante', part_pourcent: 70, experience_annees: 6 },
    { nom: 'Junior Mbuyi', role: 'Achats et livraison', part_pourcent: 30, experience_annees: 3 },
  ],
  employes: [{ poste: 'Boulanger', nombre: 2, salaire_mensuel_usd: 100, femmes: 1 }],
  mission: 'Donner au quartier du pain frais, au juste prix, chaque matin.',
  vision: 'Trois points de vente à Ngaba et Lemba.',
  valeurs: ['l’heure', 'la propreté'],
  besoins_futurs_personnel: 'Un livreur à vélo la deuxième année.',

  recit_marche: 'Les gens achètent le pain de la grande usine, qui arrive tard et déjà froid.',
  clients_principaux: ['les familles', 'les revendeuses', 'deux écoles'],
  part_plus_gros_client: 0.15,
  concurrents: ['Pain Victoire', 'le dépôt de l’avenue By-Pass'],
  forces: ['pain chaud dès cinq heures', 'clientes fidèles'],
  faiblesses: ['un seul four'],
  opportunites: ['une nouvelle école à côté'],
  menaces: ['le prix de la farine'],
  canaux_promotion: ['bouche_a_oreille'],
  canaux_distribution: 'Vente sur place et six revendeuses.',
  partenariats: 'Le moulin de Matadi livre à crédit sur deux semaines.',
  recit_operations: 'On pétrit à minuit, on cuit à trois heures, on vend à cinq heures.',
  processus: 'Pétrissage à minuit, cuisson à trois heures, vente à cinq heures',
  produits: [
    { nom: 'Pain simple', prix_usd: 0.15, part_ventes: 0.8 },
    { nom: 'Beignets', prix_usd: 0.1, part_ventes: 0.1 },
  ],
  fournisseurs: [{ nom: 'Minoterie de Matadi', ce_qu_il_vend: 'Farine' }],
  delai_clients_jours: 2,
  delai_fournisseurs_jours: 14,
  stock_jours: 7,
  part_ventes_cdf: 0.9,
  calendrier_realisation: 'Four en avril, ouverture en mai.',

  recit_annee_passee: 'L’année passée j’ai vendu pour 14 000 dollars, il m’est resté 1 500.',
  ventes_annee_passee_usd: 14_000,
  benefice_annee_passee_usd: 1500,
  recit_croissance: 'Je veux vendre un peu plus chaque année, avec les écoles.',
  vision_5_ans: 'Trois points de vente et dix employés.',
  croissance_an2: 0.1,
  croissance_suite: 0.05,
  nouveaux_produits: ['du gâteau pour les fêtes'],
  recit_pret: 'La COOPEC de Ngaba me propose 24 % par an, avec trois mois pour commencer.',
  etablissement_contacte: 'COOPEC de Ngaba',
  taux_pret_annuel: 0.24,
  differe_mois: 3,
  recit_garanties: 'La parcelle de mon père, avec son titre, et ma sœur se porte garante.',
  garanties: [
    {
      type_garantie: 'parcelle_titre',
      description: 'Parcelle familiale à Lemba',
      valeur_usd: 9000,
    },
    { type_garantie: 'caution_personne', description: 'Sa sœur, infirmière', valeur_usd: 0 },
  ],
  recit_impact: 'J’embauche des jeunes du quartier et j’achète la levure au marché.',
  emplois_crees: 3,
  emplois_femmes: 2,
  emplois_jeunes: 2,
  part_achats_locaux: 0.6,
  autres_effets: 'Les écoles du quartier ont du pain frais le matin.',

  montant_operation_usd: 2800,
  type_operation: 'mixte',
  emplois_fonds: [
    { poste: 'Le four et les moules', montant_usd: 1900 },
    { poste: 'La farine des premières semaines', montant_usd: 900 },
  ],
  part_capital_offerte: 0.25,
  tam_usd: 40_000_000,
  sam_usd: 6_000_000,
  som_usd: 900_000,
  sources_marche: 'Enquête 1-2-3 et comptage sur trois marchés',
  avantage_concurrentiel: 'Le seul pain chaud du quartier à cinq heures du matin.',
  dirigeants: [
    { nom: 'Béatrice Mbuyi', role: 'Gérante', experience_annees: 6, parts_capital: 0.7 },
    { nom: 'Junior Mbuyi', role: 'Achats', experience_annees: 3, parts_capital: 0.3 },
  ],
  dette_nette_usd: 1200,
};

/** Her whole interview for a plan level, with the trade's own figures where it proposes any. */
export function entretienEntrepreneuse(
  modele: Modele,
  params: Params,
  niveau: Niveau,
  dites: Dites = {},
): readonly Etape[] {
  // Pairs of a variable and the figure its question proposes, ready for `Object.fromEntries`. The
  // test is against null alone, so a proposed 0, false or empty text is kept as a real answer; a
  // test of truth would lose them. If two questions of the trade fill the same variable, the later
  // one in `entretien` wins, because `fromEntries` lets a later pair replace an earlier one. Only
  // the trade's own questions are read here, not those of the base.
  const proposees = modele.entretien
    .filter(({ valeur_defaut }) => valeur_defaut !== null)
    .map(({ variable, valeur_defaut }) => [variable, valeur_defaut] as const);
  // The order of the three spreads in `dites` decides who is heard: the trade's figures first, her
  // own answers over them, and the caller's over both. If a trade proposed 0.2 for
  // `croissance_an2`, her 0.1 would replace it, and a caller's 0 would replace that in turn. A key
  // that is present with undefined replaces too, so leave out what should not change. These
  // answers go into the interview itself, unlike those of `toutRaconte`, which are laid over the
  // last step's answers once it has ended.
  const etapes = entretienComplet(modele, SOCLE_EMBARQUE, params, niveau, {
    choix: 'premier',
    raconteTout: true,
    passeCeQuiPeutLEtre: false,
    dites: { ...Object.fromEntries(proposees), ...ENTREPRENEUSE, ...dites },
  });
  // Runs through the interview to its end and keeps each step in a new array. The caller can then
  // go over the steps several times, count them or take the last one, which something read only
  // once would not allow. An error thrown while the steps are being read comes out of this
  // function, not later in the caller's loop.
  return [...etapes];
}
