/**
 * Prints a trade as its reader meets it: questions, alert messages, plan sections, all filled.
 *
 *   npx tsx scripts/lire-modele.ts boulangerie [typique|oui|non|moitie|vide] [q_local=cherche ...]
 *
 * The trade is read from its own file, so it need not stand in the catalogue yet.
 */
import type { Modele, QuestionEntretien, Valeur } from '../src/data/schema';
import { alertes } from '../src/engine/interview/alertes';
import { calculer } from '../src/engine/formulas/calculer';
import { texteQuestion, valeurProposee } from '../src/engine/interview/entretien';
import { remplir, remplirPhrases } from '../src/engine/formulas/remplir';
import type { Params, Reponses } from '../src/engine/formulas/reponses';

const PARAMS: Params = { taux_usd_cdf: 2800, ville: 'Kinshasa', date_jour: '2026-03-05' };

/**
 * The spoken answers that reponseTypique can give. Any other "vocal" question without a default
 * stays unanswered.
 */
const DITS: Reponses = {
  q_nom_projet: 'Mon projet s’appelle Chez Maman Béa.',
  q_histoire:
    'Je travaille près du marché de Ngaba. Les voisins marchent longtemps pour acheter, et je veux les servir dès le matin.',
};

/** One answer a question, or none. */
const REGLES = {
  typique: (question) => reponseTypique(question),
  // Takes the fullest answer: yes, the last option, or all the options at once. Other types get
  // the typical answer.
  oui: (question) => {
    if (question.type === 'oui_non') return true;
    if (question.type === 'choix_unique') return valeursDe(question).at(-1);
    if (question.type === 'choix_multiple') return valeursDe(question);
    return reponseTypique(question);
  },
  // Takes the leanest answer: no, the first option, or the lowest number allowed. These come
  // before the question's default, and q_apport is set to 0 whatever its default.
  non: (question) => {
    if (question.type === 'oui_non') return false;
    if (question.type === 'choix_unique') return valeursDe(question)[0];
    if (question.type === 'choix_multiple') return valeursDe(question).slice(0, 1);
    if (question.type === 'nombre') return question.min;
    return question.id === 'q_apport' ? 0 : reponseTypique(question);
  },
  // The name is asked first, and nobody goes on without it.
  moitie: (question, rang) => (rang % 2 === 1 || rang === 0 ? reponseTypique(question) : undefined),
  vide: () => undefined,
} satisfies Record<string, (question: QuestionEntretien, rang: number) => Valeur | undefined>;

/**
 * The default wins over the type, and only null counts as having none, so a default of 0 or false
 * is kept. Without one, a "nombre" or "oui_non" question falls through to undefined, which means
 * unanswered.
 */
function reponseTypique(question: QuestionEntretien): Valeur | undefined {
  if (question.valeur_defaut !== null) return question.valeur_defaut;
  if (question.type === 'vocal') return DITS[question.id];
  if (question.type === 'montant') return 500;
  if (question.type === 'choix_unique') return valeursDe(question).at(-1);
  if (question.type === 'choix_multiple') return valeursDe(question).slice(0, 3);
  return undefined;
}

function valeursDe({ options = [] }: QuestionEntretien): readonly Valeur[] {
  return options.map(({ valeur }) => valeur);
}

/**
 * An answer from the command line wins over the rule. `??` keeps a chosen 0, false or empty text,
 * but null goes back to the rule. `rang` is the question's place in the interview: "moitie"
 * answers ranks 0, 1, 3, 5 and so on. Ids that the trade does not ask are left out.
 */
function reponsesSelon(modele: Modele, regle: keyof typeof REGLES, choisies: Reponses): Reponses {
  const paires = modele.entretien.map((question, rang) => [
    question.id,
    choisies[question.id] ?? REGLES[regle](question, rang),
  ]);
  // Unanswered questions lose their key altogether, rather than keep one that holds undefined.
  return Object.fromEntries(paires.filter(([, valeur]) => valeur !== undefined));
}

function imprimer(modele: Modele, reponses: Reponses): void {
  const { env, profil, erreurs } = calculer(modele, reponses, PARAMS);
  const contexte = { modele, env, langue: 'fr', absent: 'à raconter' } as const;

  titre(`${modele.nom.fr} (profil ${profil})`);
  console.log(modele.description_simple.fr);
  for (const erreur of erreurs) console.log(`ERREUR ${erreur}`);

  titre('Questions');
  // The questions are worded and their proposals worked out as if nothing had been answered,
  // whatever rule was chosen; only the later parts use the answers.
  const sansReponse = calculer(modele, {}, PARAMS).env;
  for (const question of modele.entretien) {
    console.log(`\n${question.niveau}. ${texteQuestion(question, modele, sansReponse, 'fr')}`);
    if (question.aide) console.log(`   (${question.aide.fr})`);
    for (const { libelle } of question.options ?? []) console.log(`   - ${libelle.fr}`);
    const proposee = valeurProposee(question, sansReponse);
    if (question.type === 'nombre') console.log(`   ${proposee ?? '…'} ${question.unite}`);
    if (question.condition) console.log(`   [si ${question.condition}]`);
  }

  titre('Messages (* : se montre avec ces réponses)');
  // alertes gives the rules that fire with these answers. The loop then goes through all the
  // rules, so the messages that stay hidden can be read too, without a star.
  const montres = alertes(modele, env, 'fr', null, { reponses }).map(({ regle }) => regle.id);
  for (const { id, message, alerte_si } of modele.regles_coherence) {
    const marque = montres.includes(id) ? '*' : ' ';
    console.log(`\n${marque} ${remplir(message.fr, { modele, env, langue: 'fr' })}`);
    console.log(`  [si ${alerte_si}]`);
  }

  titre('Plan');
  for (const section of Object.values(modele.sections_zr)) {
    console.log(`\n${section.titre.toUpperCase()}`);
    console.log(remplirPhrases(section.gabarit, contexte) || '(rien à dire encore)');
    console.log(`   [${remplir(section.consignes_ia, contexte)}]`);
  }

  titre('Risques');
  for (const { risque, parade } of modele.risques_types) console.log(`\n${risque}\n   → ${parade}`);

  titre('Documents');
  for (const { document, niveau_requis } of modele.pieces_justificatives) {
    console.log(`${niveau_requis}. ${document}`);
  }
}

function titre(texte: string): void {
  console.log(`\n\n=== ${texte} ===`);
}

/** "q_four=900", "q_groupe=true" and "q_local=cherche" each keep their type. */
function lireReponse(argument: string): readonly [string, Valeur] {
  // Only the first "=" parts the id from the value; the others are put back, so "q_histoire=a=b"
  // gives "a=b".
  const [id = '', ...reste] = argument.split('=');
  const valeur = reste.join('=');
  try {
    // JSON gives 900 its number and true its boolean. A bare word such as cherche is not JSON, so
    // parsing throws and the text is kept as it stands. A number meant as text needs its own
    // quotes inside the argument.
    return [id, JSON.parse(valeur) as Valeur];
  } catch {
    return [id, valeur];
  }
}

function estRegle(nom: string): nom is keyof typeof REGLES {
  return Object.hasOwn(REGLES, nom);
}

async function lireModele([id, ...options]: readonly string[]): Promise<void> {
  // The first option without "=" names the rule, wherever it stands among the answers; a second
  // one is ignored.
  const regle = options.find((option) => !option.includes('=')) ?? 'typique';
  if (!id || !estRegle(regle)) {
    throw new Error(
      `lire-modele.ts <trade> [${Object.keys(REGLES).join('|')}] [question=answer ...]`,
    );
  }
  // The file must be named after the trade's id. If it is missing, the import rejects and the
  // catch at the end prints why.
  const fichier: Record<string, unknown> = await import(`../src/data/${id}.ts`);
  // The file may export other things, even null, so the trade is found by its id and not by the
  // name of its export.
  const modele = Object.values(fichier).find(
    (valeur): valeur is Modele => (valeur as Partial<Modele> | null)?.id === id,
  );
  if (!modele) throw new Error(`src/data/${id}.ts exports no trade "${id}".`);
  const choisies = Object.fromEntries(options.filter((o) => o.includes('=')).map(lireReponse));
  imprimer(modele, reponsesSelon(modele, regle, choisies));
}

lireModele(process.argv.slice(2)).catch((erreur: Error) => {
  console.error(erreur.message);
  process.exitCode = 1;
});
