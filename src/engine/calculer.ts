/** From a trade, the answers and the parameters to the environment in which every figure is read. */
import type {
  CodeProfil,
  Modele,
  QuestionEntretien,
  Valeur,
  VariableCalculee,
} from '../data/schema';
import { ErreurFormule, evaluer, VariableInconnue } from './formule';
import { estDite, type Environnement, type Params, type Reponses } from './reponses';

export const PROFILS: readonly CodeProfil[] = ['micro', 'petite', 'pme'];

export interface Calcul {
  readonly env: Environnement;
  /** The size whose typical volumes were used; the environment may have computed another one. */
  readonly profil: CodeProfil;
  /** One line a variable that could not be computed, for those who write the data. */
  readonly erreurs: readonly string[];
}

type EnvironnementEnCours = Record<string, Valeur>;

/**
 * Every screen, alert and level that follows one answer asks for the same computation. Answers,
 * templates and parameters are replaced, never changed in place, so the last result still holds.
 */
const derniers = new WeakMap<
  Reponses,
  { readonly modele: Modele; readonly params: Params; readonly calcul: Calcul }
>();

export function calculer(modele: Modele, reponses: Reponses, params: Params): Calcul {
  const dernier = derniers.get(reponses);
  if (dernier?.modele === modele && dernier.params === params) return dernier.calcul;
  const calcul = calculerATaille(modele, reponses, params);
  derniers.set(reponses, { modele, params, calcul });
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
  const valeur = env[nom];
  return typeof valeur === 'number' && Number.isFinite(valeur) ? valeur : 0;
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
  const erreurs = calculerVariables(modele.variables_calculees, env);
  return { env, profil, erreurs };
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

/**
 * Fills the environment pass after pass, so that the variables may stand in any order.
 * A pass that settles nothing ends it: what still waits is 0, and nothing is computed from that 0.
 */
function calculerVariables(
  variables: readonly VariableCalculee[],
  env: EnvironnementEnCours,
): readonly string[] {
  const erreurs: string[] = [];
  let enAttente = variables;
  while (enAttente.length > 0) {
    const restantes: VariableCalculee[] = [];
    for (const variable of enAttente) {
      try {
        env[variable.id] = evaluer(variable.formule, env);
      } catch (erreur) {
        if (!(erreur instanceof ErreurFormule)) throw erreur;
        if (erreur instanceof VariableInconnue) {
          restantes.push(variable);
        } else {
          env[variable.id] = 0;
          erreurs.push(`${variable.id} : ${erreur.message}`);
        }
      }
    }
    if (restantes.length === enAttente.length) {
      for (const { id } of restantes) {
        env[id] = 0;
        erreurs.push(`${id} : impossible à calculer`);
      }
      break;
    }
    enAttente = restantes;
  }
  return erreurs;
}
