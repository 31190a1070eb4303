/** The funding offers for a project, the best first. No partner pays for a better place. */
import type { Langue, Modele } from '../../data/schema';
import type { Offre } from '../../data/schema-offre';
import type { Socle } from '../../data/schema-socle';
import { ErreurFormule } from '../formulas/analyseur';
import { vrai } from '../formulas/formule';
import { jugerOffre, type JugementOffre } from './jugementOffre';
import { restantesPourOffre } from '../interview/entretien';
import { montantOffreUsd } from '../interview/montantOffre';
import { nombreConnu } from '../formulas/nombreConnu';
import { avecRemboursement } from '../finances/pret';
import type { Niveau } from '../interview/niveaux';
import { niveauDesChiffres, parcoursComplet, parcoursFinancement } from '../interview/parcours';
import { etatProgramme, questionsRestantesDe } from '../interview/programme';
import type { Environnement, Params, Reponses } from '../formulas/reponses';

/** The best first. */
const STATUTS = ['possible', 'a_completer', 'pas_pour_toi'] as const;

export interface OffreOrientee extends JugementOffre {
  readonly offre: Offre;
  readonly statut: (typeof STATUTS)[number];
  readonly questionsRestantes: number;
  /** The offer favours women or young people, and the user is one. */
  readonly prioritaire: boolean;
}

export interface OptionsOrientation {
  readonly inclureBrouillons?: boolean;
  /**
   * Leaves out an offer with a faulty formula, so that the user still sees the others. Without it
   * the error is thrown, which is what those who write the offers need.
   */
  readonly ecarterIllisibles?: boolean;
  /** What the user's real accounts say in place of the trade's figures. */
  readonly reels?: Environnement;
}

export function orienter(
  modele: Modele,
  socle: Socle,
  offres: readonly Offre[],
  reponses: Reponses,
  params: Params,
  langue: Langue = 'fr',
  { inclureBrouillons = false, ecarterIllisibles = false, reels }: OptionsOrientation = {},
): readonly OffreOrientee[] {
  const lire = (siennes: readonly Offre[]) => {
    const programme = parcoursComplet(socle, siennes);
    const etat = etatProgramme(modele, programme, reponses, params, langue, reels);
    return { etat, questions: programme.modules.flatMap((module) => module.questions) };
  };
  const communs = new Map<Niveau, ReturnType<typeof lire>>();
  const lirePour = (offre: Offre) => {
    // Its rules also read the answers to its own questions.
    if (offre.questions_supplementaires?.length) return lire([offre]);
    // An investor is asked for other money than a lender.
    const niveau = niveauDesChiffres(3, [offre]);
    const commun = communs.get(niveau) ?? lire([offre]);
    communs.set(niveau, commun);
    return commun;
  };

  const duMetier = restantesPourOffre(modele, reponses, params);

  const orienterOffre = (offre: Offre): { orientee: OffreOrientee; rang: readonly number[] } => {
    const { etat, questions } = lirePour(offre);
    const { env } = etat;
    const montant = nombreConnu(env, 'montant_sollicite_usd');
    const jugement = jugerOffre(offre, {
      modele,
      env,
      montant,
      tauxUsdCdf: params.taux_usd_cdf,
      questions,
      langue,
    });
    const orientee = {
      offre,
      statut: statutDe(jugement),
      ...jugement,
      questionsRestantes:
        duMetier + questionsRestantesDe(parcoursFinancement(socle, [offre]), etat, reponses),
      prioritaire: estPrioritaire(offre, env),
    };
    return { orientee, rang: rangDe(orientee, env, montant, params) };
  };

  return offres
    .filter(
      ({ statut_publication }) =>
        statut_publication === 'publiee' ||
        (inclureBrouillons && statut_publication === 'brouillon'),
    )
    .flatMap((offre) => {
      try {
        return orienterOffre(offre);
      } catch (erreur) {
        if (ecarterIllisibles && erreur instanceof ErreurFormule) return [];
        throw erreur;
      }
    })
    .sort((a, b) => comparer(a.rang, b.rang))
    .map(({ orientee }) => orientee);
}

function statutDe({ raisons, aSavoir }: JugementOffre): OffreOrientee['statut'] {
  if (raisons.length > 0) return 'pas_pour_toi';
  return aSavoir.length > 0 ? 'a_completer' : 'possible';
}

function estPrioritaire({ criteres }: Offre, env: Environnement): boolean {
  const { cibles_prioritaires: cibles = [] } = criteres ?? {};
  return (
    (cibles.includes('femmes') && vrai(env.promoteur_femme)) ||
    (cibles.includes('jeunes') && vrai(env.promoteur_jeune))
  );
}

/** Each number decides only between offers that are equal on those before it; the lowest is first. */
function rangDe(
  { offre, statut, prioritaire, questionsRestantes }: OffreOrientee,
  { nature_souhaitee }: Environnement,
  montant: number | null,
  { taux_usd_cdf }: Params,
): readonly number[] {
  const souhaitee =
    (nature_souhaitee === 'pret' && avecRemboursement(offre.nature)) ||
    (nature_souhaitee === 'subvention' && offre.nature === 'subvention');
  const fourchette = montantOffreUsd(offre, taux_usd_cdf);
  const ecart =
    montant === null || !fourchette
      ? 0
      : Math.abs(montant - (fourchette.min + fourchette.max) / 2) / Math.max(1, fourchette.max);
  return [
    STATUTS.indexOf(statut),
    souhaitee ? 0 : 1,
    prioritaire ? 0 : 1,
    ecart,
    questionsRestantes,
  ];
}

function comparer(a: readonly number[], b: readonly number[]): number {
  const cle = a.findIndex((valeur, i) => valeur !== b[i]);
  return (a[cle] ?? 0) - (b[cle] ?? 0);
}
