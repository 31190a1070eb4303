/**
 * The words by which every plan, dossier and screen says how sure a figure is, and what it rests on.
 * With typographic apostrophes; the documents add the no-break spaces.
 */
import { enumerer, pourcent, usd } from '../formulas/format';
import type { StatutTri } from '../finances/flux';
import { NOM_FAIT, tauxParAn, type ConditionsPret } from '../finances/pret';
import type { AvertissementValorisation } from '../finances/dcf';
import type { BaseValorisation, StatutHypothese, Valorisation } from '../finances/valorisation';

/**
 * The keys are the marks stored in data and the values are what a reader sees. The type below is
 * derived from the keys, so a mark added here is at once accepted wherever that type is used.
 */
export const MOT_MARQUE = {
  confirme: 'confirmé',
  hypothese: 'hypothèse',
  estime: 'estimé',
  araconter: 'à raconter',
  justifie: 'justifié',
} as const;

/** Where a shown value comes from. */
export type Marque = keyof typeof MOT_MARQUE;

/**
 * The parameter lets a function widen the mark to null, as the internal rate of return does for a
 * figure that needs none.
 */
export interface TexteMarque<M = Marque> {
  readonly texte: string;
  readonly marque: M;
}

export const MENTION_PRISE_APPLI = 'prise avec l’appli';
export const MENTION_IMPORTEE = 'image importée : date et lieu non garantis';
export const MENTION_DOCUMENT_IMPORTE = 'document importé : date et lieu non garantis';
export const MENTION_PIECES_ENVOYEES =
  'Elles sont envoyées avec ce document, en fichiers séparés, sous les noms indiqués.';
export const MENTION_PIECES_GARDEES =
  'Elles sont gardées par l’entrepreneur, qui peut les envoyer ou les montrer sur demande.';
export const MENTION_EMPREINTE =
  'L’empreinte permet de vérifier qu’un fichier reçu ou montré plus tard est bien celui décrit ici.';
export const MENTION_ESTIMATION_BENEFICE = 'Fondé sur une estimation de ton bénéfice.';
export const MENTION_QUOTITE = 'part maximale proposée, à valider';
/**
 * Has no final punctuation because the offer's verdict continues it after a colon.
 */
export const MENTION_OFFRE = 'Si les conditions de l’offre s’appliquent';

export const MOT_VERDICT = {
  supportable: 'L’échéance demandée tient dans ce que le budget peut porter',
  non_supportable: 'L’échéance demandée dépasse ce que le budget peut porter',
  a_confirmer: 'À confirmer : il manque des informations pour comparer l’échéance au budget',
} as const;

/**
 * Keyed by the union of warning codes, so a new code without a sentence here does not compile.
 */
export const AVERTISSEMENTS_VALORISATION: Readonly<
  Record<AvertissementValorisation['code'], string>
> = {
  flux_final_negatif:
    'Le dernier flux de l’entreprise est négatif : la valeur est tirée vers le bas. À vérifier avant de s’y fier.',
  dette_nette_a_raconter:
    'Les dettes de l’entreprise sont à raconter : on donne la valeur de l’entreprise, pas celle des parts.',
};

/**
 * Serves both as a title above the list of missing facts and as the whole sentence when that list
 * is empty.
 */
const PRET_A_RACONTER = 'À raconter : taux et durée du prêt.';

/**
 * Only the exact PDF type counts as a document; every other format, even an unknown one, is called
 * an image.
 */
export function mentionImportee(format: string): string {
  return format === 'application/pdf' ? MENTION_DOCUMENT_IMPORTE : MENTION_IMPORTEE;
}

/**
 * Null covers both a loan whose terms need no caveat and a plan without a loan.
 */
export function marquePret({ statut }: Pick<ConditionsPret, 'statut'>): Marque | null {
  if (statut === 'hypothese_offre') return 'hypothese';
  return statut === 'a_raconter' ? 'araconter' : null;
}

/** What a loan taken from an offer's terms rests on; what the entrepreneur said is left out. */
export function bandeauPretHypothese(pret: ConditionsPret): string {
  const { tauxAnnuel, tauxSource, dureeMois, dureeSource } = pret;
  const deLOffre: string[] = [];
  // The source is tested as well as the value, so a rate the entrepreneur gave is not credited to
  // the offer. The null test also lets a rate of 0 through, which a plain truth test would drop.
  if (tauxSource === 'offre' && tauxAnnuel !== null) deLOffre.push(tauxParAn(tauxAnnuel));
  if (dureeSource === 'offre' && dureeMois !== null) deLOffre.push(`durée de ${dureeMois} mois`);
  // With 0.185 and 24 both from the offer, this gives " (taux de 18,5 % par an et durée de 24
  // mois)". With neither, the brackets disappear and the sentence still reads well.
  const precision = deLOffre.length > 0 ? ` (${deLOffre.join(' et ')})` : '';
  return `Hypothèse : conditions de l’offre${precision}, à confirmer.`;
}

/**
 * Returns the title and the facts apart, for callers that lay them out as a list; the sentence
 * below joins the same facts.
 */
export function pretARaconter({ manquants }: Pick<ConditionsPret, 'manquants'>): {
  readonly titre: string;
  readonly manquants: readonly string[];
} {
  return {
    titre: PRET_A_RACONTER,
    manquants: manquants.map((fait) => `${NOM_FAIT[fait]} du prêt`),
  };
}

export function phrasePretARaconter(pret: Pick<ConditionsPret, 'manquants'>): string {
  const { manquants } = pretARaconter(pret);
  return manquants.length > 0 ? `À raconter : ${enumerer(manquants)}.` : PRET_A_RACONTER;
}

/**
 * Branches on the same two statuses as the mark does. Change both together, or a sentence could
 * appear without its mark.
 */
export function phrasePret(pret: ConditionsPret): string | null {
  if (pret.statut === 'hypothese_offre') return bandeauPretHypothese(pret);
  return pret.statut === 'a_raconter' ? phrasePretARaconter(pret) : null;
}

export function texteTri(statut: StatutTri, tri: number | null): TexteMarque<Marque | null> {
  // The status is read before the null test: several possible rates also come with a null, which
  // would otherwise be shown as something the entrepreneur has yet to tell.
  if (statut === 'multiples') {
    return { texte: 'TRI non significatif (plusieurs taux possibles)', marque: null };
  }
  if (statut === 'sans_sens') return { texte: 'TRI sans objet', marque: null };
  if (tri === null) return { texte: 'à raconter', marque: 'araconter' };
  return { texte: pourcent(tri), marque: null };
}

/**
 * A null rate wins over any status. With a rate, everything but "hypothese" is written as
 * confirmed, a null status included.
 */
export function texteTauxVan(
  taux: number | null,
  statut: 'confirme' | 'hypothese' | null,
): TexteMarque {
  if (taux === null) return { texte: 'taux d’actualisation à raconter', marque: 'araconter' };
  const texte = `taux de ${pourcent(taux)}`;
  return statut === 'hypothese'
    ? { texte: `${texte} : taux d’actualisation proposé, à confirmer`, marque: 'hypothese' }
    : { texte: `${texte}, confirmé`, marque: 'confirme' };
}

export function libelleBase(base: BaseValorisation): string {
  return base === 'fonds_propres' ? 'valeur des parts' : 'valeur de l’entreprise';
}

/** The code's own wording, or the message that came with a code unknown here. */
export function phraseAvertissement(code: string, message: string): string {
  // Widened to any string so that a code outside the union can be looked up; the undefined in the
  // type forces the fallback on the next line.
  const phrases: Readonly<Record<string, string | undefined>> = AVERTISSEMENTS_VALORISATION;
  return phrases[code] ?? message;
}

/**
 * What a valuation rests on: the discount rate, the long-term growth, the net debt.
 * How sure each one is stands in its mark alone, which is always shown beside it.
 */
export function phrasesHypotheses(
  valorisation: Pick<Valorisation, 'dcf' | 'hypotheses' | 'hypothesesConfirmees'>,
): readonly [TexteMarque, TexteMarque, TexteMarque] {
  const { dcf, hypothesesConfirmees } = valorisation;
  const choisi = hypothesesConfirmees ? 'confirme' : 'hypothese';
  // Statuses given one by one are taken as they are. Otherwise the single flag decides for the
  // rate and the growth, and the debt depends on the DCF: null there means still to be told.
  // Without a DCF the optional chain gives undefined, not null, so the debt is marked confirmed.
  const hypotheses = valorisation.hypotheses ?? {
    taux: choisi,
    croissanceTerminale: choisi,
    detteNette: dcf?.detteNette === null ? 'a_raconter' : 'confirme',
  };
  // A value is dropped when its status says it is still to be told, even if one was passed. A net
  // debt of 1200 that is confirmed gives "Dettes de l’entreprise (dette nette) : 1 200 $".
  const phrase = (nom: string, statut: StatutHypothese, valeur: string | null): TexteMarque => ({
    texte: valeur === null || statut === 'a_raconter' ? nom : `${nom} : ${valeur}`,
    marque: statut === 'a_raconter' ? 'araconter' : statut,
  });
  // The order is part of the return type: rate, growth, debt. Each value is null when there is no
  // DCF, which leaves the bare label.
  return [
    phrase('Taux d’actualisation', hypotheses.taux, dcf && pourcent(dcf.taux)),
    phrase(
      'Croissance à long terme',
      hypotheses.croissanceTerminale,
      dcf && pourcent(dcf.croissanceTerminale),
    ),
    phrase(
      'Dettes de l’entreprise (dette nette)',
      hypotheses.detteNette,
      dcf && usd(dcf.detteNette),
    ),
  ];
}

/**
 * Null in, null out: without a verdict there is no sentence, rather than one saying that
 * information is missing.
 */
export function phraseVerdictOffre(
  verdict: 'supportable' | 'non_supportable' | null,
): string | null {
  if (verdict === null) return null;
  const tient = verdict === 'supportable' ? 'tient dans' : 'dépasse';
  return `${MENTION_OFFRE} : l’échéance ${tient} ce que le budget peut porter.`;
}
