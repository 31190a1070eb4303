/** The small language in which templates, the base and the offers compute and test. */
import type { Valeur } from '../../data/schema';
import { Analyseur, ErreurFormule, type NomFonction, type Noeud } from './analyseur';
import { estFiche } from './fiche';
import { nombreConnu } from './nombreConnu';
import { PASSEE, type Environnement } from './reponses';

/** A variable without entry in the environment: not known yet, which is no fault. */
export class VariableInconnue extends ErreurFormule {
  override name = 'VariableInconnue';

  constructor(readonly nom: string) {
    super(`variable inconnue « ${nom} »`);
  }
}

const inconnues = new Map<string, VariableInconnue>();

/** Dozens are thrown at each answer, and caught: one a name is made, for an error's stack takes time. */
function inconnue(nom: string): VariableInconnue {
  const connue = inconnues.get(nom) ?? new VariableInconnue(nom);
  inconnues.set(nom, connue);
  return connue;
}

const arbres = new Map<string, Noeud>();

function arbre(source: string): Noeud {
  const connu = arbres.get(source);
  if (connu) return connu;
  const lu = new Analyseur(source).analyser();
  arbres.set(source, lu);
  return lu;
}

/** Whether it is well written; what it reads may still be unknown. */
export function estFormule(valeur: unknown): valeur is string {
  if (typeof valeur !== 'string') return false;
  try {
    arbre(valeur);
    return true;
  } catch (erreur) {
    if (erreur instanceof ErreurFormule) return false;
    throw erreur;
  }
}

export function evaluer(source: string, env: Environnement): Valeur {
  return evaluerNoeud(arbre(source), env, source);
}

export function vrai(valeur: Valeur | undefined): boolean {
  return Array.isArray(valeur) ? valeur.length > 0 : Boolean(valeur);
}

/** A formula's truth, or null when it cannot be computed. */
export function verite(source: string, env: Environnement): boolean | null {
  try {
    return vrai(evaluer(source, env));
  } catch (erreur) {
    if (erreur instanceof ErreurFormule) return null;
    throw erreur;
  }
}

/** The variables that a formula reads, in the order in which they first appear. */
export function variablesDe(source: string): ReadonlySet<string> {
  const noms = new Set<string>();
  relever(arbre(source), noms);
  return noms;
}

function relever(noeud: Noeud, noms: Set<string>): void {
  switch (noeud.t) {
    case 'variable':
      noms.add(noeud.nom);
      return;
    case 'unaire':
      relever(noeud.e, noms);
      return;
    case 'binaire':
      relever(noeud.g, noms);
      relever(noeud.d, noms);
      return;
    case 'appel':
      for (const arg of noeud.args) relever(arg, noms);
  }
}

function evaluerNoeud(noeud: Noeud, env: Environnement, source: string): Valeur {
  switch (noeud.t) {
    case 'variable': {
      const valeur = env[noeud.nom];
      // Own entries only: every object inherits a "constructor".
      if (valeur === undefined || !Object.hasOwn(env, noeud.nom)) {
        throw inconnue(noeud.nom);
      }
      // A skipped question told nothing: its mark is no text to compute with.
      return valeur === PASSEE ? null : valeur;
    }
    case 'nombre':
    case 'texte':
    case 'constante':
      return noeud.v;
    case 'binaire': {
      const g = evaluerNoeud(noeud.g, env, source);
      if (noeud.op === 'et') return vrai(g) ? evaluerNoeud(noeud.d, env, source) : g;
      if (noeud.op === 'ou') return vrai(g) ? g : evaluerNoeud(noeud.d, env, source);
      const d = evaluerNoeud(noeud.d, env, source);
      if (noeud.op === '==') return egal(g, d);
      if (noeud.op === '!=') return !egal(g, d);
      if (g === null || d === null) return null;
      if (noeud.op === '/') {
        // A zero divisor answers before the left side is looked at.
        const diviseur = nombre(d, source);
        return diviseur === 0 ? 0 : nombre(g, source) / diviseur;
      }
      const a = nombre(g, source);
      const b = nombre(d, source);
      switch (noeud.op) {
        case '+':
          return a + b;
        case '-':
          return a - b;
        case '*':
          return a * b;
        case '<':
          return a < b;
        case '>':
          return a > b;
        case '<=':
          return a <= b;
        case '>=':
          return a >= b;
      }
    }
    case 'unaire': {
      const e = evaluerNoeud(noeud.e, env, source);
      if (e === null) return null;
      return noeud.op === 'non' ? !vrai(e) : -nombre(e, source);
    }
    case 'appel':
      return CALCULS[noeud.nom](noeud.args, env, source);
  }
}

type Fonction = (noeuds: readonly Noeud[], env: Environnement, source: string) => Valeur;
type SurValeurs = (args: readonly Valeur[], source: string) => Valeur;

/** All arguments first, from left to right: one that is not known yet is never passed over. */
function surValeurs(calculer: SurValeurs): Fonction {
  return (noeuds, env, source) => {
    const args = noeuds.map((noeud) => evaluerNoeud(noeud, env, source));
    return calculer(args, source);
  };
}

/** Null as soon as one argument is. */
function surConnues(calculer: SurValeurs): Fonction {
  return surValeurs((args, source) => (args.includes(null) ? null : calculer(args, source)));
}

const CALCULS: Readonly<Record<NomFonction, Fonction>> = {
  si: (noeuds, env, source) => {
    const [condition, alors, sinon] = noeuds;
    if (!condition || !alors || !sinon || noeuds.length !== 3) {
      throw new ErreurFormule(`si() attend 3 arguments : ${source}`);
    }
    return evaluerNoeud(vrai(evaluerNoeud(condition, env, source)) ? alors : sinon, env, source);
  },
  min: surConnues((args, source) => Math.min(...args.map((arg) => nombre(arg, source)))),
  max: surConnues((args, source) => Math.max(...args.map((arg) => nombre(arg, source)))),
  abs: surConnues(([x], source) => Math.abs(nombre(x, source))),
  arrondi: surConnues(([x, decimales = 0], source) => {
    const valeur = nombre(x, source);
    const echelle = 10 ** nombre(decimales, source);
    return Math.round(valeur * echelle) / echelle;
  }),
  contient: surValeurs(
    ([liste, valeur]) => Array.isArray(liste) && liste.some((element) => egal(element, valeur)),
  ),
  nombre_elements: surValeurs(([liste]) => (Array.isArray(liste) ? liste.length : 0)),
  somme: surValeurs(([liste, champ]) =>
    Array.isArray(liste) ? sommeChamp(liste, enTexte(champ)) : 0,
  ),
  annee: surValeurs(([date]) =>
    typeof date === 'string' && /^[0-9]{4}-[0-9]{2}-[0-9]{2}/.test(date)
      ? Number(date.slice(0, 4))
      : null,
  ),
};

function sommeChamp(lignes: readonly Valeur[], champ: string): number {
  return lignes
    .filter(estFiche)
    .reduce((total, ligne) => total + (nombreConnu(ligne, champ) ?? 0), 0);
}

/** `vrai` is 1, lists compare by content, and nothing else crosses kinds: '1' is not 1. */
function egal(a: Valeur | undefined, b: Valeur | undefined): boolean {
  if (typeof a === 'boolean' && typeof b === 'number') return Number(a) === b;
  if (typeof a === 'number' && typeof b === 'boolean') return a === Number(b);
  if (Array.isArray(a) || Array.isArray(b)) return JSON.stringify(a) === JSON.stringify(b);
  return a === b;
}

function nombre(valeur: Valeur | undefined, source: string): number {
  if (typeof valeur === 'number') return valeur;
  if (typeof valeur === 'boolean') return valeur ? 1 : 0;
  throw new ErreurFormule(`nombre attendu, reçu « ${enTexte(valeur)} » dans : ${source}`);
}

function enTexte(valeur: Valeur | undefined): string {
  if (Array.isArray(valeur)) return valeur.map(enTexte).join(',');
  return typeof valeur === 'object' && valeur ? JSON.stringify(valeur) : String(valeur);
}
