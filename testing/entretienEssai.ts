/** Someone who answers a whole interview, for the tests and the measures. */
import type { Modele, OptionReponse, QuestionEntretien, Valeur } from '../src/data/schema';
import type { Offre } from '../src/data/schema-offre';
import type { QuestionSocle, Socle } from '../src/data/schema-socle';
import { etatNiveau } from '../src/engine/interview/etatNiveau';
import { champsExtractionIA, type ChampIA } from '../src/engine/interview/extraction';
import type { Niveau } from '../src/engine/interview/niveaux';
import { parcoursNiveau } from '../src/engine/interview/parcours';
import { cleExtraction } from '../src/engine/interview/questionsProgramme';
import { PASSEE, type Params, type Reponses } from '../src/engine/formulas/reponses';

export interface Maniere {
  /** Which option is chosen; the last of two is "no". */
  readonly choix: 'premier' | 'dernier';
  /** Whether the stories hold every fact that the reader looks for. */
  readonly raconteTout: boolean;
  readonly passeCeQuiPeutLEtre: boolean;
  /** What this person answers, by variable, wherever it is asked. */
  readonly dites?: Readonly<Record<string, Valeur>>;
  /** What was answered before, at a lower level. */
  readonly dejaRepondu?: Reponses;
}

export interface Etape {
  readonly question: QuestionEntretien;
  readonly reponses: Reponses;
}

/** One step an answer, from the first question of a level to the last. */
export function* entretienComplet(
  modele: Modele,
  socle: Socle,
  params: Params,
  niveau: Niveau,
  maniere: Maniere,
  offres: readonly Offre[] = [],
): Generator<Etape, void> {
  const programme = parcoursNiveau(socle, niveau, offres);
  let reponses = maniere.dejaRepondu ?? {};
  for (;;) {
    const etat = etatNiveau(modele, socle, reponses, params, niveau, offres);
    const question: QuestionSocle | undefined =
      etat.metier.prochaine ?? etat.socle?.prochaine?.question;
    if (!question) return;
    const faits = maniere.raconteTout ? champsExtractionIA(programme, question) : [];
    reponses = {
      ...reponses,
      ...Object.fromEntries(
        faits.map((champ) => [cleExtraction(champ.variable), valeur(champ, maniere)]),
      ),
      [question.id]:
        maniere.passeCeQuiPeutLEtre && !question.obligatoire ? PASSEE : valeur(question, maniere),
    };
    yield { question, reponses };
  }
}

interface Champ {
  readonly variable?: string;
  readonly type: QuestionEntretien['type'] | ChampIA['type'];
  readonly options?: readonly OptionReponse[];
  readonly min?: number;
  readonly max?: number;
  readonly element?: QuestionSocle['element'];
  readonly elements?: ChampIA['elements'];
  readonly min_elements?: number;
}

/** What the widget of each type may give, within the question's own limits. */
function valeur(champ: Champ, maniere: Maniere): Valeur {
  const { variable, type, options = [], min = 0, max = Infinity } = champ;
  const dite = maniere.dites?.[variable ?? ''];
  if (dite !== undefined) return dite;
  const choisie = options.at(maniere.choix === 'premier' ? 0 : -1)?.valeur;
  switch (type) {
    case 'choix_unique':
    case 'choix':
      if (choisie === undefined) throw new Error('a choice without options');
      return choisie;
    case 'choix_multiple':
      return choisie === undefined ? [] : [choisie];
    case 'oui_non':
      return maniere.choix === 'premier';
    case 'nombre':
      return Math.min(max, Math.max(min, 3));
    case 'montant':
      return Math.min(max, Math.max(min, 500));
    case 'date':
      return '2026-10-01';
    case 'photo':
      return 'piece:1';
    case 'liste_texte':
      return ['Un four', 'De la farine'];
    case 'liste': {
      const champs = champ.element ?? champ.elements ?? [];
      const fiche = Object.fromEntries(champs.map((c) => [c.variable, valeur(c, maniere)]));
      return Array<Valeur>(Math.max(1, champ.min_elements ?? 1)).fill(fiche);
    }
    case 'vocal':
    case 'texte':
      return 'Du pain frais chaque matin.';
  }
}
