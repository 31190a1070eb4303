/** What the store holds, and what follows from it. */
import type { Modele } from '../../data/schema';
import type { Offre } from '../../data/schema-offre';
import type { Socle } from '../../data/schema-socle';
import { SOCLE_EMBARQUE } from '../../data/socle';
import { MODELES } from '../../engine/interview/modeles';
import { parcoursNiveau } from '../../engine/interview/parcours';
import type { Programme } from '../../engine/interview/questionsProgramme';
import type { Params } from '../../engine/formulas/reponses';
import { lireCatalogue, type Catalogue } from '../catalogue/catalogue';
import { choisirSocle } from '../catalogue/choisirSocle';
import { lieuDuProjet } from './lieuDuProjet';
import { trierResumes, type Projet, type ResumeProjet } from './projets';
import { REGLAGES_PAR_DEFAUT, type ReglagesAppli } from '../settings/reglages';
import { vocauxEnAttente } from './vocaux';

export interface Etat {
  /** False until the stored state is loaded. */
  readonly pret: boolean;
  readonly reglages: ReglagesAppli;
  /** The open project. */
  readonly projet: Projet | null;
  readonly resumes: readonly ResumeProjet[];
  /** Projects that are erased, by id, while the phone may still hold files of theirs. */
  readonly aFinirDEffacer: readonly string[];
  readonly catalogue: Catalogue | null;
  /** Question id → text of its recording, for the user to check. */
  readonly propositions: Readonly<Record<string, string>>;
  /** The last transcription pass met a failure. */
  readonly probleme: boolean;
  /** Recordings found without their file. */
  readonly perdus: number;
  /** What was told last is in memory only: the phone has not stored it for some seconds. */
  readonly memoirePleine: boolean;
}

export const ETAT_INITIAL: Etat = {
  pret: false,
  reglages: REGLAGES_PAR_DEFAUT,
  projet: null,
  resumes: [],
  aFinirDEffacer: [],
  catalogue: null,
  propositions: {},
  probleme: false,
  perdus: 0,
  memoirePleine: false,
};

/** What changes when no project is open any more. */
export const SANS_PROJET = { projet: null, propositions: {} };

/** The recordings of the open project; the lists hold question ids, the first recorded first. */
export interface EtatVocaux {
  readonly enAttente: readonly string[];
  readonly aVerifier: readonly string[];
  /** Those that will replace a typed answer. */
  readonly remplacements: readonly string[];
  readonly probleme: boolean;
  readonly perdus: number;
}

/** The data that screens read. */
export interface Donnees {
  readonly pret: boolean;
  readonly reglages: ReglagesAppli;
  readonly dossier: Projet | null;
  readonly modele: Modele | null;
  readonly socle: Socle;
  readonly offres: readonly Offre[];
  readonly catalogueLuLe: string | null;
  readonly programme: Programme | null;
  /** The offers that the open project targets. */
  readonly visees: readonly Offre[];
  readonly params: Params;
  /** The most recently changed first. */
  readonly projets: readonly ResumeProjet[];
  readonly propositions: Readonly<Record<string, string>>;
  readonly etatVocaux: EtatVocaux;
  readonly memoirePleine: boolean;
}

export function modeleDe(id: unknown): Modele | null {
  return MODELES.find((modele) => modele.id === id) ?? null;
}

/**
 * Each part is made again only when what it comes from has changed: the engine and the screens tell
 * by identity whether they have anything to compute.
 */
export function creerDonnees(): (etat: Etat) => Donnees {
  const catalogueLu = memoriser(lireCatalogue);
  const offresVisees = memoriser((offres: readonly Offre[], ids: readonly string[] | undefined) =>
    offres.filter(({ id }) => ids?.includes(id)),
  );
  const programmeDe = memoriser(parcoursNiveau);
  const tries = memoriser(trierResumes);
  const parametres = memoriser((taux_usd_cdf: number, ville: string, date_jour: string) => ({
    taux_usd_cdf,
    ville,
    date_jour,
  }));
  const vocaux = memoriser(etatVocaux);

  return (etat) => {
    const { pret, reglages, projet, resumes, catalogue, propositions, probleme, perdus } = etat;
    const { offres, socle: recu, luLe } = catalogueLu(catalogue);
    const socle = choisirSocle(recu, SOCLE_EMBARQUE);
    const visees = offresVisees(offres, projet?.offresVisees);
    const aujourdhui = new Date().toISOString().slice(0, 10);
    const ville = projet ? lieuDuProjet(projet.reponses, reglages.ville) : reglages.ville;
    return {
      pret,
      reglages,
      dossier: projet,
      modele: projet && modeleDe(projet.modeleId),
      socle,
      offres,
      catalogueLuLe: luLe,
      programme: projet && programmeDe(socle, projet.niveau, visees),
      visees,
      params: parametres(reglages.tauxUsdCdf, ville, aujourdhui),
      projets: tries(resumes),
      propositions,
      etatVocaux: vocaux(projet, propositions, probleme, perdus),
      memoirePleine: etat.memoirePleine,
    };
  };
}

function etatVocaux(
  projet: Projet | null,
  propositions: Readonly<Record<string, string>>,
  probleme: boolean,
  perdus: number,
): EtatVocaux {
  const attendent = projet ? vocauxEnAttente(projet) : [];
  return {
    enAttente: attendent.filter((question) => !(question in propositions)),
    aVerifier: attendent.filter((question) => question in propositions),
    remplacements: attendent.filter((question) => projet?.remplacements?.includes(question)),
    probleme,
    perdus,
  };
}

/** Remembers the last result. */
function memoriser<Args extends readonly unknown[], Resultat>(
  calculer: (...args: Args) => Resultat,
): (...args: Args) => Resultat {
  let dernier: { readonly args: Args; readonly resultat: Resultat } | undefined;
  return (...args) => {
    const memes = dernier?.args.every((arg, i) => Object.is(arg, args[i]));
    if (!dernier || !memes) dernier = { args, resultat: calculer(...args) };
    return dernier.resultat;
  };
}
