/** Derived from the answers and the trade's figures; offers may name any of them. */
import type { VariableCalculee } from '../schema';

/**
 * Several formulas keep an unknown answer apart from a zero. A firm that does not exist yet has
 * age 0, an unanswered existence gives nul, and a creation year after the current one is held at 0
 * by max. The birth year feeds the age, which feeds the youth test: that test is strict, so a
 * person exactly at age_max_jeune is not counted as young. Job shares are nul while emplois_crees
 * is nul and 0 when it is 0, which avoids a division by zero. With a need of 3000, 500 brought and
 * 2000 asked, manque_financement_usd is 500; asking 2600 gives 0, not -100.
 */
export const variablesSocle: readonly VariableCalculee[] = [
  {
    id: 'anciennete_ans',
    libelle: "Âge de l'entreprise",
    formule:
      'si(entreprise_existe == vrai et annee_creation != nul, max(0, annee_courante - annee_creation), si(entreprise_existe == faux, 0, nul))',
    unite: 'ans',
  },
  {
    id: 'promoteur_femme',
    libelle: 'Le projet est porté par une femme',
    formule: "si(sexe == nul, nul, sexe == 'femme')",
    unite: 'oui ou non',
  },
  {
    id: 'annee_naissance_retenue',
    libelle: 'Année de naissance : celle dite, sinon celle de la date de naissance',
    formule:
      'si(annee_naissance != nul, annee_naissance, si(date_naissance != nul, annee(date_naissance), nul))',
    unite: 'année',
  },
  {
    id: 'age_promoteur',
    libelle: 'Âge de la personne qui porte le projet',
    formule: 'si(annee_naissance_retenue == nul, nul, annee_courante - annee_naissance_retenue)',
    unite: 'ans',
  },
  {
    id: 'promoteur_jeune',
    libelle: "La personne est plus jeune que la limite d'âge des programmes pour jeunes",
    formule: 'si(age_promoteur == nul, nul, age_promoteur < age_max_jeune)',
    unite: 'oui ou non',
  },
  {
    id: 'croissance_an3',
    libelle: 'Hausse des ventes en année 3',
    formule: 'croissance_suite',
    unite: 'part de 0 à 1',
  },
  {
    id: 'croissance_an4',
    libelle: 'Hausse des ventes en année 4',
    formule: 'croissance_suite',
    unite: 'part de 0 à 1',
  },
  {
    id: 'croissance_an5',
    libelle: 'Hausse des ventes en année 5',
    formule: 'croissance_suite',
    unite: 'part de 0 à 1',
  },
  {
    id: 'valeur_garanties_declaree_usd',
    libelle: 'Valeur déclarée de toutes les garanties',
    formule: "somme(garanties, 'valeur_usd')",
    unite: 'dollars',
  },
  {
    id: 'mensualites_credits_en_cours_usd',
    libelle: "Remboursements des crédits en cours, d'après leur liste",
    formule: "somme(credits_en_cours, 'mensualite_usd')",
    unite: 'dollars par mois',
  },
  {
    id: 'effectif_actuel',
    libelle: "Nombre de personnes employées aujourd'hui",
    // Whom she lists before she begins, she will employ.
    formule: "si(entreprise_existe == faux, 0, somme(employes, 'nombre'))",
    unite: 'personnes',
  },
  {
    id: 'manque_financement_usd',
    libelle: "Argent qui manque encore après l'apport et le montant demandé",
    formule: 'max(0, besoin_total_usd - apport_usd - montant_sollicite_usd)',
    unite: 'dollars',
  },
  {
    id: 'part_emplois_femmes',
    libelle: 'Part des nouveaux emplois pour des femmes',
    formule:
      'si(emplois_crees == nul, nul, si(emplois_crees > 0, emplois_femmes / emplois_crees, 0))',
    unite: 'part de 0 à 1',
  },
  {
    id: 'part_emplois_jeunes',
    libelle: 'Part des nouveaux emplois pour des jeunes',
    formule:
      'si(emplois_crees == nul, nul, si(emplois_crees > 0, emplois_jeunes / emplois_crees, 0))',
    unite: 'part de 0 à 1',
  },
  {
    id: 'part_benefice_ventes',
    libelle: 'Part des ventes qui reste en bénéfice',
    formule: 'si(ca_mensuel_usd > 0, benefice_mensuel_usd / ca_mensuel_usd, 0)',
    unite: 'part de 0 à 1',
  },
  {
    id: 'reste_mensuel_usd',
    libelle:
      'Ce qui reste chaque mois : bénéfice et autres revenus, moins les dépenses de la maison et les crédits en cours',
    formule:
      'benefice_mensuel_usd + autres_revenus_menage_usd - depenses_menage_mensuelles_usd - credits_en_cours_mensuels_usd',
    unite: 'dollars par mois',
  },
  {
    id: 'echeance_supportable_usd',
    libelle: 'Remboursement que le budget peut porter',
    formule: 'max(0, reste_mensuel_usd) * quotite_remboursement_max',
    unite: 'dollars par mois',
  },
  {
    id: 'capital_promoteur_usd',
    libelle: 'Capital de la personne : apport et épargne',
    formule: 'apport_usd + epargne_usd',
    unite: 'dollars',
  },
];
