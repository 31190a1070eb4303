/** From a trade, the answers and the parameters to the environment in which every figure is read. */
import type { CodeProfil, Modele, QuestionEntretien, Valeur } from '../../data/schema';
import { faitsCommuns } from './faitsCommuns';
import { nombreConnu } from './nombreConnu';
import { estDite, type Environnement, type Params, type Reponses } from './reponses';
import { calculerVariables } from './variablesCalculees';

const PROFILS: readonly CodeProfil[] = ['micro', 'petite', 'pme'];

export interface Calcul {
  readonly env: Environnement;
  /** The size whose typical volumes were used; the environment may have computed another one. */
  readonly profil: CodeProfil;
  /** One line a variable that could not be computed, for those who write the data. */
  readonly erreurs: readonly string[];
}

type EnvironnementEnCours = Record<string, Valeur>;

/**
 * Every screen, alert and level that follows one answer asks for the same computation, so the last
 * one is kept with the answers that it read.
 */
const derniers = new WeakMap<
  Reponses,
  {
    readonly modele: Modele;
    readonly params: Params;
    readonly lues: readonly (Valeur | undefined)[];
    readonly calcul: Calcul;
  }
>();

export function calculer(modele: Modele, reponses: Reponses, params: Params): Calcul {
  const lues = [
    ...modele.entretien.map(({ id }) => reponses[id]),
    ...Object.values(faitsCommuns(reponses)),
  ];
  const dernier = derniers.get(reponses);
  if (
    dernier?.modele === modele &&
    dernier.params === params &&
    dernier.lues.length === lues.length &&
    dernier.lues.every((lue, i) => lue === lues[i])
  ) {
    return dernier.calcul;
  }
  const calcul = calculerATaille(modele, reponses, params);
  derniers.set(reponses, { modele, params, lues, calcul });
  return calcul;
}

/** A larger size brings its own typical volumes, so it takes one second run, never a third. */
function calculerATaille(modele: Modele, reponses: Reponses, params: Params): Calcul {
  const premier = calculerAvecProfil(modele, reponses, params, 'micro');
  const taille = premier.env.profil_taille;
  return taille === 'petite' || taille === 'pme'
    ? calculerAvecProfil(modele, reponses, params, taille)
    : premier;
}

/** The entry when it is a finite number, else 0. */
export function num(env: Environnement, nom: string): number {
  return nombreConnu(env, nom) ?? 0;
}

function calculerAvecProfil(
  modele: Modele,
  reponses: Reponses,
  params: Params,
  profil: CodeProfil,
): Calcul {
  const env: EnvironnementEnCours = {
    nom_entrepreneur_plateforme: '',
    ...params,
    ...hypothesesTypiques(modele, profil),
  };
  for (const question of modele.entretien) {
    const { variable } = question;
    if (variable === undefined) continue;
    const reponse = reponses[question.id];
    if (estDite(reponse)) env[variable] = reponse;
    else if (!Object.hasOwn(env, variable)) env[variable] = valeurSansReponse(question);
  }
  Object.assign(env, faitsCommuns(reponses));
  // A business at work sells from the first month.
  if (estEnActivite(env)) env.delai_demarrage_mois = 0;
  const erreurs = calculerVariables(modele.variables_calculees, env, 0);
  return { env, profil, erreurs };
}

export function estEnActivite({ stade_projet: stade }: Environnement): boolean {
  return estDite(stade) && stade !== 'a_creer';
}

function valeurSansReponse({ type, valeur_defaut }: QuestionEntretien): Valeur {
  if (valeur_defaut !== null && valeur_defaut !== undefined) return valeur_defaut;
  if (type === 'nombre' || type === 'montant') return 0;
  if (type === 'choix_multiple') return [];
  return type === 'oui_non' ? null : '';
}

/** The trade's reference figures, which stand until the user gives his own. */
export function hypothesesTypiques(
  modele: Modele,
  profil: CodeProfil,
): Readonly<Record<string, number>> {
  const h = modele.hypotheses_financieres;
  const typiques: Record<string, number> = {
    jours_activite_par_mois: h.jours_activite_par_mois.typique,
    delai_demarrage_mois: h.delai_demarrage_mois.typique,
    tresorerie_demarrage_mois: h.tresorerie_demarrage_mois.typique,
  };
  for (const l of h.investissements) typiques[l.id] = l.prix_unitaire_usd.typique;
  for (const l of h.charges_fixes_mensuelles) typiques[l.id] = l.montant_mensuel_usd.typique;
  for (const l of h.couts_variables_unitaires) typiques[l.id] = l.cout_unitaire_usd.typique;
  for (const l of h.prix_de_vente) typiques[l.id] = l.prix_vente_usd.typique;
  for (const { id, par_profil } of h.volumes_typiques) {
    const volume = [profil, ...PROFILS].map((code) => par_profil[code]).find(Boolean);
    if (volume) typiques[id] = volume.typique;
  }
  return typiques;
}
