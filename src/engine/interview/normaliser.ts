/** Brings a trade template, also one written with the older word "palier", to today's format. */
import type { Modele } from '../../data/schema';

const VERSION_SCHEMA = '1.1';

type Brut = Record<string, unknown>;

/** Works on a copy: the carried data is never changed. */
export function normaliserModele(donnees: unknown): Modele {
  const json = JSON.stringify(donnees) ?? 'null';
  const copie: unknown = JSON.parse(json);
  if (!estObjet(copie)) throw new Error('modèle métier illisible');

  copie.version_schema = VERSION_SCHEMA;
  for (const question of objetsDe(copie.entretien)) renommer(question, 'palier', 'niveau');
  for (const piece of objetsDe(copie.pieces_justificatives)) {
    renommer(piece, 'palier_requis', 'niveau_requis');
  }
  if (estObjet(copie.sections_zr)) {
    for (const section of objetsDe(Object.values(copie.sections_zr))) {
      renommer(section, 'paliers', 'niveaux');
      section.niveaux = avecExpert(section.niveaux);
    }
  }
  // The walk through every text is most of the work. "alier" finds "palier" and "Palier" at once.
  return (json.includes('alier') ? moderniser(copie) : copie) as Modele;
}

/** The older key goes even when the newer one is there, whose value then holds. */
function renommer(objet: Brut, ancienne: string, nouvelle: string): void {
  const valeur = objet[nouvelle] ?? objet[ancienne];
  delete objet[ancienne];
  if (valeur !== undefined) objet[nouvelle] = valeur;
}

/** A section of the third level also belongs to the fourth, which came later. */
function avecExpert(niveaux: unknown): readonly unknown[] {
  if (!Array.isArray(niveaux)) return [];
  return niveaux.includes(3) && !niveaux.includes(4) ? [...niveaux, 4] : niveaux;
}

function moderniser(valeur: unknown): unknown {
  if (typeof valeur === 'string') {
    return valeur
      .replace(/\bpaliers\b/g, 'niveaux')
      .replace(/\bpalier\b/g, 'niveau')
      .replace(/\bPalier\b/g, 'Niveau');
  }
  if (Array.isArray(valeur)) return valeur.map(moderniser);
  if (!estObjet(valeur)) return valeur;
  return Object.fromEntries(Object.entries(valeur).map(([cle, v]) => [cle, moderniser(v)]));
}

function estObjet(valeur: unknown): valeur is Brut {
  return typeof valeur === 'object' && valeur !== null && !Array.isArray(valeur);
}

function objetsDe(liste: unknown): readonly Brut[] {
  return Array.isArray(liste) ? liste.filter(estObjet) : [];
}
