/** Every text is French, filled and typed the same way, and its placeholders will be filled too. */
import type { Modele } from '../../src/data/schema';
import { calculer } from '../../src/engine/formulas/calculer';
import { variablesConnues } from './formules';
import { doublons, questionDe, type Regle } from './regle';

/** What a person reads, as against codes, names and formulas. */
const CHAMPS = new Set([
  'fr',
  'libelle',
  'description',
  'note',
  'notes',
  'poste',
  'produit',
  'unite',
  'commentaire',
  'remarque',
  'risque',
  'parade',
  'titre',
  'gabarit',
  'consignes_ia',
  'document',
  'ou_l_obtenir',
  'points_a_valider',
  'mots_cles',
]);

interface Texte {
  readonly lieu: string;
  readonly texte: string;
  readonly champ: string;
}

/** Every text of a template, with the way to it: "q_loyer › aide". */
function* textesSous(valeur: unknown, champ: string, lieu: readonly string[]): Iterable<Texte> {
  if (typeof valeur === 'string') yield { lieu: lieu.join(' › '), texte: valeur, champ };
  if (typeof valeur !== 'object' || valeur === null) return;
  for (const [cle, dedans] of Object.entries(valeur)) {
    const id = (dedans as { readonly id?: unknown } | null)?.id;
    const dansListe = Array.isArray(valeur);
    const suite = typeof id === 'string' ? [id] : cle === 'fr' ? lieu : [...lieu, cle];
    yield* textesSous(dedans, dansListe ? champ : cle, suite);
  }
}

const textesLus = (modele: Modele) =>
  [...textesSous(modele, '', [])].filter(({ champ }) => CHAMPS.has(champ));

/** Whole words; the language's own "\b" would find "tes" in "fêtes". */
const mots = (choix: string) => new RegExp(`(?<![\\p{L}-])(?:${choix})(?!\\p{L})`, 'iu');

const ANGLAIS = mots('the|your|you|and|with|of|from|this|what|how|when|whether|gloss');
const EBAUCHE = /^(?:question|option|texte|aide|message|titre)\s*\d+$|\b(?:todo|lorem|xxx)\b/i;
const VOUVOIEMENT = mots('vous|votre|vos');
const TUTOIEMENT = mots('tu|toi|tes');

const francais: Regle = function* (modele) {
  for (const { lieu, texte } of textesLus(modele)) {
    const anglais = ANGLAIS.exec(texte.replace(/\{\{.*?\}\}/g, ''));
    if (!texte.trim()) yield `${lieu} : empty`;
    else if (EBAUCHE.test(texte)) yield `${lieu} : "${texte}" is no text yet`;
    if (anglais) yield `${lieu} : "${anglais[0]}" is English`;
  }
};

/** The level's name of old, in texts and formulas alike. */
const ancienMot: Regle = function* (modele) {
  for (const { lieu, texte } of textesSous(modele, '', [])) {
    if (/palier/i.test(texte)) yield `${lieu} : "palier" is called "niveau"`;
  }
};

/** One typography for fifteen trades; the documents add the no-break spaces. */
const typographie: Regle = function* (modele) {
  for (const { lieu, texte } of textesLus(modele)) {
    if (/[\u00a0\u202f]/.test(texte)) yield `${lieu} : holds a no-break space`;
    if (/^\s|\s$|\s{2}/.test(texte)) yield `${lieu} : holds a space too many`;
    if (/[^\s?!][?!;»%]|[a-zà-ÿ]:\s|«\S/i.test(texte)) {
      yield `${lieu} : a space goes before ? ! ; : % » and after «`;
    }
    if (texte.includes('’')) yield `${lieu} : the apostrophe is the plain one (')`;
  }
};

const politesse: Regle = function* ({ entretien, regles_coherence, sections_zr }) {
  const parles = textesSous({ entretien, regles_coherence }, '', []);
  for (const { lieu, texte, champ } of parles) {
    if (champ === 'fr' && VOUVOIEMENT.test(texte)) yield `${lieu} : the user is told "tu"`;
  }
  for (const [cle, { gabarit }] of Object.entries(sections_zr)) {
    if (TUTOIEMENT.test(gabarit)) yield `${cle} › gabarit : the lender is not told "tu"`;
  }
};

/** The project may be a woman's, her ready-made answers are her own words, and "Étangs" elides "de". */
const voixDuPlan: Regle = function* (modele) {
  for (const [cle, { gabarit }] of Object.entries(modele.sections_zr)) {
    const lieu = `${cle} › gabarit`;
    if (/l'entrepreneu/i.test(gabarit)) yield `${lieu} : "l'entrepreneur" may be a woman`;
    for (const [trou, nom = ''] of gabarit.matchAll(/(?<!« )\{\{(\w+)\|(?:libelle|liste)\}\}/g)) {
      if (questionDe(modele, nom)?.options) yield `${lieu} : ${trou} stands between « and »`;
    }
  }
  for (const { lieu, texte } of textesLus(modele)) {
    const elide = /(?<!\p{L})(?:de|que) \{\{(?:nom_projet|ville)\}\}/iu.exec(texte);
    if (elide) yield `${lieu} : "${elide[0]}" may need "d'" or "qu'"`;
  }
};

const redites: Regle = function* ({ entretien }) {
  yield* doublons(
    'entretien › texte',
    entretien.map(({ texte }) => texte.fr),
  );
};

const TROU = /\{\{([a-z0-9_]+)(?:\|([a-z_]+))?\}\}/g;
const CHIFFRES = ['usd_cdf', 'nombre', 'mois', 'pourcent'];

/** The need, which every plan asks with the questions of the common base. */
const DITES_AU_SOCLE = ['montant_sollicite_usd', 'usage_financement'];

/** Where a text may hold placeholders, and which; anywhere else it is printed as written. */
function permis(modele: Modele, { champ, lieu }: Texte): ReadonlySet<string> {
  const question = modele.entretien.find(({ id }) => lieu === `${id} › texte`);
  if (question) return new Set(['defaut', 'ville']);
  const connues = variablesConnues(modele);
  if (champ === 'gabarit') return new Set([...connues, ...DITES_AU_SOCLE]);
  const message = champ === 'fr' && lieu.endsWith(' › message');
  return message || champ === 'consignes_ia' ? connues : new Set();
}

const trous: Regle = function* (modele) {
  const { env } = calculer(modele, {}, { taux_usd_cdf: 2800, ville: 'Kinshasa' });
  for (const texte of textesLus(modele)) {
    const noms = permis(modele, texte);
    for (const [trou, nom = '', format] of texte.texte.matchAll(TROU)) {
      if (!noms.has(nom)) yield `${texte.lieu} : ${trou} has no value there`;
      else if (!formats(modele, nom, env[nom]).includes(format)) {
        yield `${texte.lieu} : ${trou} has the wrong format`;
      }
    }
    if (/\{\{|\}\}/.test(texte.texte.replace(TROU, ''))) {
      yield `${texte.lieu} : a placeholder is {{name}} or {{name|format}}`;
    }
  }
};

/** The formats that write a variable as what it is. */
function formats(modele: Modele, nom: string, valeur: unknown): readonly (string | undefined)[] {
  const question = questionDe(modele, nom);
  if (question?.type === 'choix_multiple') return ['liste'];
  if (question?.type === 'montant' || nom.endsWith('_usd')) return ['usd_cdf'];
  if (typeof question?.options?.[0]?.valeur === 'number') return CHIFFRES;
  if (question?.type === 'choix_unique' || question?.type === 'oui_non') return ['libelle'];
  if (typeof valeur === 'boolean') return ['libelle'];
  return typeof valeur === 'number' ? [undefined, ...CHIFFRES] : [undefined];
}

export const REGLES_TEXTES: readonly Regle[] = [
  francais,
  ancienMot,
  typographie,
  politesse,
  voixDuPlan,
  redites,
  trous,
];
