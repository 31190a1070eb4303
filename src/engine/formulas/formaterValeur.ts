/** One variable of the environment, written for a reader. */
import type { Langue, Modele, OptionReponse, Valeur } from '../../data/schema';
import type { QuestionSocle, SousQuestion } from '../../data/schema-socle';
import { estFiche, type Fiche } from './fiche';
import {
  ans,
  cdf,
  compte,
  dateLisible,
  mois,
  nombreLisible,
  pourcent,
  texte,
  usd,
  usdCdf,
} from './format';
import { nomSeul } from './nomSeul';
import { PASSEE, type Environnement } from './reponses';

export interface ContexteRemplissage {
  readonly env: Environnement;
  readonly modele: Pick<Modele, 'devise' | 'entretien'>;
  readonly langue: Langue;
  /** The programme's questions, for their option labels and the fields of their lists. */
  readonly questions?: readonly QuestionSocle[];
  /** What stands for a missing value; "…" when not given. */
  readonly absent?: string;
  /** The variables that a plan keeps quiet about: the sentences that quote them are left out. */
  readonly tues?: readonly string[];
}

const OUI_NON: Readonly<Record<Langue, { readonly oui: string; readonly non: string }>> = {
  fr: { oui: 'oui', non: 'non' },
  ln: { oui: 'ee', non: 'te' },
  sw: { oui: 'ndiyo', non: 'hapana' },
};

/** What a list item's field says once it stands without its question. French only. */
const HABILLAGES: ReadonlyMap<string, (ecrit: string) => string> = new Map([
  ['reste_a_payer_usd', (ecrit) => `reste ${ecrit} à payer`],
  ['mensualite_usd', (ecrit) => `${ecrit} par mois`],
  ['date_fin', (ecrit) => `fin : ${ecrit}`],
  ['valeur_usd', (ecrit) => `valeur ${ecrit}`],
  ['salaire_mensuel_usd', (ecrit) => `${ecrit} par mois`],
  ['experience_annees', (ecrit) => `${ans(ecrit)} d'expérience`],
  ['part_pourcent', (ecrit) => `${ecrit} % des parts`],
  ['nombre', (ecrit) => compte(ecrit, 'personne')],
  ['femmes', (ecrit) => (ecrit === '0' ? 'aucune femme' : `dont ${compte(ecrit, 'femme')}`)],
  ['part_ventes', (ecrit) => ecrit.toLowerCase()],
]);

const VARIABLES_DE_NOM: ReadonlySet<string> = new Set(['nom_projet', 'nom_entreprise']);

/** Pictures and documents: an address or an id that no reader should meet. */
const REFERENCE = /^(?:file|content|data|piece):/;

/** A variable's value, or null when there is nothing to write. 0 and `false` are values. */
export function valeurDe(env: Environnement, nom: string): Valeur {
  // Own entries only: every object inherits a "constructor".
  return Object.hasOwn(env, nom) ? aEcrire(env[nom]) : null;
}

function aEcrire(valeur: Valeur | undefined): Valeur {
  if (valeur === undefined || valeur === '' || valeur === PASSEE) return null;
  return typeof valeur === 'number' && !Number.isFinite(valeur) ? null : valeur;
}

export function formaterValeur(
  contexte: ContexteRemplissage,
  nom: string,
  format?: string,
): string {
  const { env, absent = '…' } = contexte;
  const valeur = valeurDe(env, nom);
  if (valeur === null) return absent;
  switch (format) {
    case 'usd':
    case 'cdf':
    case 'usd_cdf':
    case 'nombre':
    case 'pourcent':
    case 'mois':
      return typeof valeur === 'number' ? chiffre(contexte, valeur, format) : enClair(valeur);
    case 'date':
      return typeof valeur === 'string' ? dateLisible(valeur) : enClair(valeur);
    case 'tableau':
      return Array.isArray(valeur) && valeur.length > 0 ? tableau(contexte, nom, valeur) : absent;
    case 'libelle':
    case 'liste':
      return libelles(contexte, nom, valeur) || absent;
  }
  if (typeof valeur === 'number') return nombreLisible(valeur, 2);
  if (typeof valeur === 'boolean' || Array.isArray(valeur)) return libelles(contexte, nom, valeur);
  const clair = enClair(valeur);
  return (VARIABLES_DE_NOM.has(nom) && nomSeul(clair)) || clair;
}

function chiffre(
  { env, modele }: ContexteRemplissage,
  valeur: number,
  format: 'usd' | 'cdf' | 'usd_cdf' | 'nombre' | 'pourcent' | 'mois',
): string {
  const taux = typeof env.taux_usd_cdf === 'number' ? env.taux_usd_cdf : 0;
  const multiple = modele.devise.arrondi_cdf;
  switch (format) {
    case 'usd':
      return usd(valeur);
    // Without a rate every amount would be 0 FC.
    case 'cdf':
      return taux === 0 ? usd(valeur) : cdf(valeur, taux, multiple);
    case 'usd_cdf':
      return taux === 0 ? usd(valeur) : usdCdf(valeur, taux, multiple);
    case 'nombre':
      // Nobody counts tenths of a piece beside hundreds of them.
      return nombreLisible(valeur, Math.abs(valeur) < 100 ? 1 : 0);
    case 'pourcent':
      return pourcent(valeur);
    case 'mois':
      return mois(valeur);
  }
}

function libelles(contexte: ContexteRemplissage, nom: string, valeur: Valeur): string {
  return Array.isArray(valeur)
    ? valeur.map((element) => libelleOption(contexte, nom, element)).join(', ')
    : libelleOption(contexte, nom, valeur);
}

/** An answer's value under the label that the user chose. */
export function libelleOption(contexte: ContexteRemplissage, nom: string, valeur: Valeur): string {
  const { modele, questions = [], langue } = contexte;
  if (typeof valeur === 'boolean') return ouiNon(valeur, langue);
  const toutes = [...modele.entretien, ...questions];
  const sienne = toutes.find((question) => question.variable === nom);
  let option = optionDe(sienne, valeur);
  if (!option && typeof valeur === 'string' && /^[a-z0-9]+(?:_[a-z0-9]+)+$/.test(valeur)) {
    // A code that came here through a formula: the question that asked it knows its label.
    option = optionDe({ options: toutes.flatMap(({ options = [] }) => options) }, valeur);
  }
  return option ? texte(option.libelle, langue) : enClair(valeur);
}

function optionDe(
  question: { readonly options?: readonly OptionReponse[] } | undefined,
  valeur: Valeur,
): OptionReponse | undefined {
  return question?.options?.find((option) => option.valeur === valeur);
}

function ouiNon(valeur: boolean, langue: Langue): string {
  return valeur ? OUI_NON[langue].oui : OUI_NON[langue].non;
}

function tableau(contexte: ContexteRemplissage, nom: string, elements: readonly Valeur[]): string {
  const champs = contexte.questions?.find((question) => question.variable === nom)?.element ?? [];
  const lignes = elements.map((element) =>
    estFiche(element) ? ligne(element, champs, contexte.langue) : enClair(element),
  );
  return lignes.length === 1 ? lignes.join() : lignes.map((ecrite) => `\n• ${ecrite}`).join('');
}

/** "COOPEC (reste 300 $ à payer, fin : 1er décembre 2026)" */
function ligne(fiche: Fiche, champs: readonly SousQuestion[], langue: Langue): string {
  const ecrites = entrees(fiche).map(([nom, valeur]) => {
    const champ = champs.find(({ variable }) => variable === nom);
    return entree(nom, valeur, champ, langue);
  });
  if (ecrites.length === 1) return ecrites.join();
  const [premier = '', ...autres] = ecrites.map(sansPointFinal);
  return autres.length > 0 ? `${premier} (${autres.join(', ')})` : premier;
}

/** For a text that does not end the sentence; dots of suspension stay. */
export function sansPointFinal(texte: string): string {
  return texte.replace(/(?<![.…])\.$/, '');
}

function entree(
  nom: string,
  valeur: Valeur,
  champ: SousQuestion | undefined,
  langue: Langue,
): string {
  const option = optionDe(champ, valeur);
  if (!option && typeof valeur === 'boolean') {
    return `${nom.replaceAll('_', ' ')} : ${ouiNon(valeur, langue)}`;
  }
  const ecrit = option ? texte(option.libelle, langue) : sansOption(nom, valeur, champ?.type);
  const habillage = langue === 'fr' ? HABILLAGES.get(nom) : undefined;
  return habillage ? habillage(ecrit) : ecrit;
}

function sansOption(nom: string, valeur: Valeur, type?: SousQuestion['type']): string {
  if (typeof valeur === 'number') {
    return type === 'montant' || nom.endsWith('_usd') ? usd(valeur) : nombreLisible(valeur, 2);
  }
  return type === 'date' && typeof valeur === 'string' ? dateLisible(valeur) : enClair(valeur);
}

/** The entries of a list item that can be read. A person who answers for a loan has no price. */
function entrees(fiche: Fiche): readonly (readonly [string, Valeur])[] {
  return Object.entries(fiche).filter(
    ([nom, valeur]) =>
      aEcrire(valeur) !== null &&
      !(typeof valeur === 'string' && REFERENCE.test(valeur)) &&
      !(nom === 'valeur_usd' && valeur === 0),
  );
}

function nomDeFiche(fiche: Fiche): string {
  const textes = entrees(fiche).filter(([, valeur]) => typeof valeur === 'string');
  for (const cle of ['nom', 'description', 'libelle']) {
    const trouve = textes.find(([nom]) => nom === cle);
    if (trouve) return String(trouve[1]);
  }
  return String(textes[0]?.[1] ?? '');
}

/** A value as it stands, a list item under its name. */
function enClair(valeur: Valeur): string {
  if (valeur === null) return '';
  if (estFiche(valeur)) return nomDeFiche(valeur);
  return Array.isArray(valeur) ? valeur.map(enClair).join(', ') : String(valeur);
}
