/** What the level screens and the project list say about the four plans. */
import type { Langue } from '../../data/schema';
import type { Offre } from '../../data/schema-offre';
import { compte, nombreLisible, texte, usd } from '../formulas/format';
import {
  estNiveau,
  NOMS_NIVEAU,
  SEUILS_NIVEAU_USD,
  type Niveau,
  type PropositionNiveau,
} from './niveaux';

export interface InfosNiveau {
  readonly phrase: string;
  readonly duree: string;
  readonly gains: readonly { readonly texte: string }[];
}

/**
 * Keyed by the whole Niveau type, so a level added there does not compile until it has its texts
 * here. These texts are plain French strings that no langue reaches, unlike the names read from
 * NOMS_NIVEAU.
 */
export const INFOS_NIVEAU: Readonly<Record<Niveau, InfosNiveau>> = {
  1: {
    phrase: 'Une fiche claire de ton projet.',
    duree: 'Environ 15 minutes',
    gains: [
      { texte: 'Une fiche de crédit que ta COOPEC ou ta microfinance comprend' },
      { texte: 'Ce que ton budget peut rembourser chaque mois' },
    ],
  },
  2: {
    phrase: 'Ton projet avec les chiffres qui comptent.',
    duree: 'Environ 30 minutes',
    gains: [
      { texte: 'Les chiffres sur 12 mois et sur 3 ans' },
      { texte: 'Le point où ton activité couvre ses frais' },
      { texte: 'Plus de pages dans ton document' },
    ],
  },
  3: {
    phrase: 'Un plan complet pour convaincre une banque.',
    duree: 'Environ 1 heure',
    gains: [
      { texte: 'Accepté par les banques' },
      { texte: 'Le remboursement testé si les ventes baissent' },
      { texte: 'Ton prêt, tes garanties et ta trésorerie en détail' },
    ],
  },
  4: {
    phrase: 'Le plan des investisseurs, avec tes vrais chiffres.',
    duree: 'Environ 2 heures, plus tes chiffres',
    gains: [
      { texte: 'Ce que vaut ton entreprise, en fourchette' },
      { texte: 'Ce que tu offres à un investisseur, et à quoi sert l’argent' },
      { texte: 'Tes pièces rangées pour un investisseur' },
    ],
  },
};

export function nomNiveau(niveau: Niveau, langue: Langue = 'fr'): string {
  return texte(NOMS_NIVEAU[niveau].nom, langue);
}

/**
 * The name stands in the middle of the sentences below, hence the lower case.
 */
export function nomMinuscule(niveau: Niveau, langue: Langue = 'fr'): string {
  return nomNiveau(niveau, langue).toLowerCase();
}

/** The level that an amount and the targeted offers call for, with the most demanding offer. */
export interface PropositionDossier extends PropositionNiveau {
  readonly offre: Offre | null;
}

export function phraseRaison(
  { raison, niveau, offre }: PropositionDossier,
  montant: number | null,
  langue: Langue = 'fr',
): string {
  const nom = nomMinuscule(niveau, langue);
  if (raison === 'sans_montant') {
    // Zero is an answer, that she seeks no money, while null means that she has not said yet.
    return montant === 0
      ? 'Tu ne demandes pas d’argent : le plan de base suffit.'
      : 'Tu n’as pas encore dit combien tu cherches : on commence par le plan de base.';
  }
  // The type lets offre be null whatever the reason; without one, the sentence falls back to the
  // amount.
  if (raison === 'offre' && offre) {
    const demande = `L’offre ${texte(offre.nom, langue)} demande un plan ${nom}`;
    // Null and zero both drop the end of the sentence, as there is no amount to set against the
    // offer's demand.
    return montant ? `${demande}, même pour ce montant.` : `${demande}.`;
  }
  return `Tu veux ${usd(montant ?? 0)}. Un plan ${nom} suffit.`;
}

export function phraseManque(manquantes: number, niveau: Niveau, langue: Langue = 'fr'): string {
  const nom = nomMinuscule(niveau, langue);
  return manquantes > 0
    ? `Il manque ${compte(manquantes, 'réponse')} pour un plan ${nom}.`
    : `Tu as déjà tout ! On écrit ton plan ${nom}.`;
}

export function phraseEtatProjet(
  niveau: Niveau,
  { restantes, pourMonter }: { readonly restantes: number; readonly pourMonter: number | null },
  langue: Langue = 'fr',
): string {
  const nom = nomMinuscule(niveau, langue);
  // What is left of the current plan goes first: the next level is proposed only once nothing
  // remains here.
  if (restantes > 0)
    return `Il te reste ${compte(restantes, 'question')} pour finir le plan ${nom}.`;
  const suivant = niveau + 1;
  // With niveau 2, restantes 0 and pourMonter 5, the sentence tells of 5 answers missing for level
  // 3. A pourMonter of null or 0 gives the ready sentence, and so does a sum that is no level. The
  // check also narrows the plain number to the Niveau that phraseManque takes.
  return pourMonter !== null && pourMonter > 0 && estNiveau(suivant)
    ? phraseManque(pourMonter, suivant, langue)
    : `Ton plan ${nom} est prêt.`;
}

/**
 * A threshold closes one band and opens the next, so the phrases leave no gap as long as moyen,
 * avance and expert rise in that order.
 */
export function phraseSeuil(niveau: Niveau): string {
  const { moyen, avance, expert } = SEUILS_NIVEAU_USD;
  switch (niveau) {
    case 1:
      return `Moins de ${usd(moyen)}`;
    case 2:
      return `De ${nombreLisible(moyen)} à ${usd(avance)}`;
    case 3:
      return `De ${nombreLisible(avance)} à ${usd(expert)}`;
    default:
      return `Plus de ${usd(expert)}`;
  }
}
