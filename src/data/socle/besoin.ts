/** What is to be financed, how much, for what and where: part of every interview. */
import { fr, type OptionReponse } from '../schema';
import type { ModuleSocle } from '../schema-socle';
import { PROVINCES } from './provinces';

/**
 * Shared by the `nature_souhaitee` extraction of the story and by `q_nature_souhaitee`, which asks
 * the same thing directly. Both fill one variable, so they must offer the same values: a choice
 * added to one alone would give answers that the other cannot produce. Not knowing is a choice of
 * its own here, stored as `ne_sait_pas`, which keeps it apart from null, the state in which
 * nothing was said. Renaming a `valeur` changes what is stored, while rewording a `libelle`
 * changes what the person reads.
 */
const NATURES: readonly OptionReponse[] = [
  { valeur: 'pret', libelle: fr('Un prêt que je rembourse'), pictogramme: 'billets' },
  { valeur: 'subvention', libelle: fr('Une subvention, sans rembourser'), pictogramme: 'cadeau' },
  { valeur: 'ne_sait_pas', libelle: fr('Je ne sais pas'), pictogramme: 'point_interrogation' },
];

/**
 * Built once, when the module loads, from `PROVINCES`, so a province is added or renamed there and
 * not here. The code becomes the stored value and the name becomes the label, in the order of that
 * list. The extraction of `province` and the question `q_province` both use this array, which is
 * why the extraction is told to bring what it hears back to a code of the list rather than keep
 * the spoken name. All the entries share one pictogram, so the label alone tells them apart.
 */
const OPTIONS_PROVINCE: readonly OptionReponse[] = PROVINCES.map(({ code, nom }) => ({
  valeur: code,
  libelle: fr(nom),
  pictogramme: 'carte',
}));

/**
 * One spoken story is asked first and seven variables are drawn from it. `rattrapage` then names,
 * for five of them, the question that asks for the value directly. Each such question must write
 * the variable that is its key: `montant_sollicite_usd` leads to `q_montant_sollicite`, which
 * fills `montant_sollicite_usd`. `description_projet` and `urgence` have no such question, and
 * `q_date_debut` stands apart from the story and is optional. The amount's default is a formula:
 * with `stade_projet` at `a_creer` and `montant_demande_usd` at 3000 it gives 3000, at any other
 * stage it gives `nul`.
 */
export const moduleBesoin: ModuleSocle = {
  id: 'm_besoin',
  niveau: 1,
  titre: fr('Ton besoin'),
  pourquoi: fr(
    "Pour chercher qui peut financer ton projet, on doit savoir ce qu'il te faut, pour quoi et où.",
  ),
  condition: null,
  questions: [
    {
      id: 'q_recit_besoin',
      bloc: 'besoin',
      texte: fr('Raconte ce que tu veux financer, combien il te faut et quand.'),
      aide: fr(
        'Par exemple : « En plus de mon argent, il me faut 3 000 $ en mars pour un four. » Dis aussi si tu préfères un prêt, ou une subvention à ne pas rembourser, et dans quelle province tu travailles.',
      ),
      type: 'vocal',
      valeur_defaut: null,
      variable: 'recit_besoin',
      condition: null,
      obligatoire: true,
      extraction: [
        {
          variable: 'titre_projet',
          type: 'texte',
          libelle: fr('Le nom de ton projet'),
          description: 'Un titre court, de 5 à 10 mots, tiré du récit.',
        },
        {
          variable: 'description_projet',
          type: 'texte',
          libelle: fr('Ton projet en quelques phrases'),
          description:
            "Un résumé fidèle du projet, en 3 à 5 phrases, à la troisième personne. N'invente rien.",
        },
        {
          variable: 'montant_sollicite_usd',
          type: 'montant',
          libelle: fr("L'argent que tu demandes, sans le tien"),
          description:
            "Le montant demandé au financeur, en dollars (USD). S'il est dit en francs, convertis-le avec taux_usd_cdf. Ne le confonds pas avec le coût total du projet.",
        },
        {
          variable: 'usage_financement',
          type: 'liste_texte',
          libelle: fr('Ce que tu vas payer avec cet argent'),
          description:
            "Les achats ou les dépenses prévus avec l'argent demandé : machines, stock, travaux.",
        },
        {
          variable: 'nature_souhaitee',
          type: 'choix',
          libelle: fr('Prêt ou subvention'),
          description:
            'Ce que la personne cherche : un prêt à rembourser, une subvention sans remboursement, ou elle ne sait pas.',
          options: NATURES,
        },
        {
          variable: 'urgence',
          type: 'choix',
          libelle: fr("Le moment où il te faut l'argent"),
          description:
            "Le délai dans lequel l'argent est nécessaire, ramené au choix le plus proche.",
          options: [
            { valeur: 'ce_mois', libelle: fr('Ce mois-ci'), pictogramme: 'calendrier_1' },
            { valeur: 'trois_mois', libelle: fr('Dans les 3 mois'), pictogramme: 'calendrier_3' },
            { valeur: 'plus_tard', libelle: fr('Plus tard'), pictogramme: 'calendrier_12' },
          ],
        },
        {
          variable: 'province',
          type: 'choix',
          libelle: fr('La province de ton activité'),
          description: "La province où se trouve l'activité, ramenée au code de la liste.",
          options: OPTIONS_PROVINCE,
        },
      ],
      rattrapage: {
        titre_projet: 'q_titre_projet',
        montant_sollicite_usd: 'q_montant_sollicite',
        usage_financement: 'q_usage_financement',
        nature_souhaitee: 'q_nature_souhaitee',
        province: 'q_province',
      },
    },
    {
      id: 'q_titre_projet',
      bloc: 'besoin',
      texte: fr('Quel nom court donnes-tu à ton projet ?'),
      type: 'texte',
      valeur_defaut: null,
      variable: 'titre_projet',
      condition: null,
      obligatoire: true,
      seulement_si_manquant: true,
    },
    {
      id: 'q_montant_sollicite',
      bloc: 'besoin',
      texte: fr(
        "D'après ton plan, il reste environ {{montant_demande_usd|usd}} à trouver. Combien demandes-tu ?",
      ),
      aide: fr("C'est l'argent que tu demandes, pas le coût total du projet."),
      type: 'montant',
      unite: 'USD',
      devise_saisie: 'au_choix',
      min: 0,
      valeur_defaut: null,
      // At work, her plan costs what she asks for: it cannot tell her how much.
      valeur_defaut_formule: "si(stade_projet == 'a_creer', montant_demande_usd, nul)",
      variable: 'montant_sollicite_usd',
      condition: null,
      obligatoire: true,
      seulement_si_manquant: true,
    },
    {
      id: 'q_usage_financement',
      bloc: 'besoin',
      texte: fr('Que vas-tu acheter ou payer avec cet argent ?'),
      type: 'texte',
      valeur_defaut: null,
      variable: 'usage_financement',
      condition: null,
      obligatoire: true,
      seulement_si_manquant: true,
    },
    {
      id: 'q_nature_souhaitee',
      bloc: 'besoin',
      texte: fr('Tu cherches un prêt à rembourser, ou une subvention ?'),
      type: 'choix_unique',
      options: NATURES,
      valeur_defaut: null,
      variable: 'nature_souhaitee',
      condition: null,
      obligatoire: true,
      seulement_si_manquant: true,
    },
    {
      id: 'q_province',
      bloc: 'besoin',
      texte: fr('Dans quelle province travailles-tu ?'),
      type: 'choix_unique',
      options: OPTIONS_PROVINCE,
      valeur_defaut: null,
      variable: 'province',
      condition: null,
      obligatoire: true,
      seulement_si_manquant: true,
    },
    {
      id: 'q_date_debut',
      bloc: 'besoin',
      texte: fr('Quand veux-tu commencer ton projet ?'),
      type: 'date',
      valeur_defaut: null,
      variable: 'date_debut_projet',
      condition: null,
      obligatoire: false,
    },
  ],
};
