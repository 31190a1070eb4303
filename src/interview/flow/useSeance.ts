import { useRouter } from 'expo-router';
import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { QuestionSocle } from '../../data/schema-socle';
import type { ProjetOuvert } from '../../core/navigation/AvecProjet';
import { useAller } from '../../core/navigation/useAller';
import { ContexteVue } from '../../core/partage';
import { useDossier, useDossierDuMoment } from '../../core/projects/useDossier';
import { ROUTES } from '../../core/routes';
import { useSession } from '../../core/session/useSession';
import { useReculer } from '../../design/blocs/BoutonRetour';
import { usePieces } from '../../documents/usePieces';
import type { Reponses } from '../../engine/formulas/reponses';
import { estRepondue, type DeviseAffichage } from '../../engine/interview/entretien';
import { parcoursComplet } from '../../engine/interview/parcours';
import { recitALire } from '../../engine/interview/questionsProgramme';
import type { ElementListe, ValeurReponse } from '../answers/valeurReponse';
import {
  avancee,
  horsParcours,
  offresRacontees,
  placeDe,
  questionDe,
  type QuestionPosee,
} from './avancee';
import { avecListe, avecReponse } from './commence';
import { remarquesSur } from './remarques';
import {
  apresProposition,
  apresReponse,
  corriger,
  garderAncienne,
  montrer,
  ouvrirFil,
  questionMontree,
  quitter,
  ramene,
  valider,
  validerFaits,
  type Suite,
} from './suite';
import { useEnMain } from './useEnMain';

export type Seance = ReturnType<typeof useSeance>;

/** One visit of the interview: the question that shows, and what she can do there. */
export function useSeance(projet: ProjetOuvert, ouverteSur: string | null, relit: boolean) {
  const { dossier, modele, programme } = projet;
  const { socle, offres, visees, params, reglages } = useDossier((d) => ({
    socle: d.socle,
    offres: d.offres,
    visees: d.visees,
    params: d.params,
    reglages: d.reglages,
  }));
  const utilisateur = useSession((s) => s.utilisateur);
  const pieces = usePieces((p) => (p.pret ? p.pieces : null));
  const lireDossier = useDossierDuMoment();
  const enVue = use(ContexteVue);
  const reculer = useReculer();
  const [etat, setEtat] = useState(() => ouvrirFil(ouverteSur, relit));
  const [corrections, setCorrections] = useState(0);
  const [deviseChoisie, compterEn] = useState<DeviseAffichage | null>(null);

  /** An amount opens in the currency that she last chose for one. */
  const monnaie = { devisePreferee: deviseChoisie ?? reglages.devise, onDevise: compterEn };

  const ou = avancee(modele, socle, dossier, params, visees);
  // The dossier of an offer may lead to a question that her level leaves out.
  const complet = parcoursComplet(socle, offresRacontees(offres, visees, dossier.reponses));
  const trouver = (id: string | null) => questionDe(modele, complet, id);
  const courante = questionMontree(etat, dossier.reponses, ou, trouver);
  const id = courante?.question.id;
  const recit = id === undefined ? null : recitALire(dossier.reponses, id);

  const enMain = useEnMain(dossier, id, etat.correction?.questionId);

  const [proposition] = etat.propositions;

  useFin(!courante && !etat.relit && !etat.messages && !proposition);

  /** Keeps what she has told, and goes on from there. */
  function suivre({ etat: apres, reponses, vocalClos, recitConfirme }: Suite): void {
    const { modifierReponses, cloreVocal, mesure } = lireDossier();
    const { derniere } = apres;
    if (derniere !== null) {
      if (reponses) modifierReponses(dossier.id, (avant) => avecReponse(avant, derniere, reponses));
      if (vocalClos) cloreVocal(derniere);
    }
    if (recitConfirme) mesure('recit_confirme');
    setEtat(apres);
    if (estVoulu() && ramene(apres, projetDuMoment().reponses)) reculer();
  }

  /** Not from a screen that is leaving. */
  const estVoulu = () => enVue.lire();

  const projetDuMoment = () => lireDossier().dossier ?? dossier;

  const remarquer = (posee: QuestionPosee) => (dites: Reponses) =>
    remarquesSur(posee, dites, {
      modele,
      programme,
      params,
      langue: reglages.langue,
      reponses: projetDuMoment().reponses,
      posees: ou.posees,
      reels: ou.reels,
      pieces,
      themesEcartes: etat.themesEcartes,
    });

  /** Where she will be once this is told too. */
  const apresAvoirDit = (dites: Reponses) => {
    const reponses = { ...dossier.reponses, ...dites };
    return { reponses, ...avancee(modele, socle, { ...dossier, reponses }, params, visees) };
  };

  return {
    ...projet,
    programme: complet,
    reglages,
    utilisateur,
    monnaie,
    enMain,
    ou,
    ailleurs: () => horsParcours(modele, complet, dossier.reponses, params, ou),
    courante,
    /** The one that will follow it, unless her answer changes what is asked. */
    suivante: ou.posees.find(
      ({ question }) => question.id !== id && !estRepondue(dossier.reponses, question),
    ),
    /** What shows, as long as it is the same. */
    sujet: [id, recit !== null, etat.messages?.questionId, proposition?.prop.theme].join(),
    /** The text of a story whose facts are to be confirmed now. */
    recit,
    correction: trouver(etat.correction?.questionId ?? null),

    montrer: (questionId: string) => setEtat(montrer(etat, questionId)),
    corriger: ({ question }: QuestionPosee) =>
      setEtat((avant) => corriger(avant, question.id, question, id ?? null)),
    /** How many she has made: each time she comes back to the question that shows. */
    corrections,
    revenirACelleCi: () => setCorrections((avant) => avant + 1),
    fermerCorrection: () => suivre({ etat: { ...etat, correction: null } }),
    valider(posee: QuestionPosee, valeur: ValeurReponse) {
      if (!estVoulu()) return;
      enMain.oublier(posee.question.id);
      const suite = valider(etat, projetDuMoment(), posee.question, valeur, remarquer(posee));
      // A correction may take away the very question over which it was made.
      const retiree =
        id !== undefined &&
        etat.correction !== null &&
        placeDe(ou, id) >= 0 &&
        placeDe(apresAvoirDit(suite.reponses ?? {}), id) < 0;
      suivre(retiree ? { ...suite, etat: quitter(suite.etat, id) } : suite);
    },
    /** She has kept or removed an item. */
    changerListe(question: QuestionSocle, elements: readonly ElementListe[]) {
      const posee = ou.posees.some((autre) => autre.question.id === question.id);
      enMain.oublier(question.id);
      lireDossier().modifierReponses(dossier.id, (avant) =>
        avecListe(avant, question, elements, posee && !estRepondue(avant, question)),
      );
    },
    validerFaits(faits: Reponses) {
      if (!estVoulu() || !courante) return;
      enMain.oublier(courante.question.id);
      suivre(validerFaits(etat, courante.question.id, faits, remarquer(courante)));
    },

    /** What there is to say about her last answer. */
    messages: etat.messages,
    /** She looks at a question again because of that. */
    verifier(questionId: string) {
      if (!estVoulu()) return;
      const posee = ou.posees.find(({ question }) => question.id === questionId);
      setEtat(corriger({ ...etat, messages: null }, questionId, posee?.question, id ?? null));
    },
    /** Her answers are right as they are. */
    confirmer() {
      if (estVoulu()) suivre(apresReponse({ ...etat, messages: null }));
    },

    relit: etat.relit,
    /** She has read her answers: what is left to ask follows, or the screen that led here. */
    finirRelecture() {
      if (!estVoulu()) return;
      if (ou.aCompleter) setEtat({ ...etat, relit: false });
      else reculer();
    },

    niveauReporte: etat.niveauReporte,
    reporterNiveau: () => setEtat((avant) => ({ ...avant, niveauReporte: true })),

    /** What she is invited to show. */
    proposition,
    finirProposition(reportee: boolean) {
      if (estVoulu()) suivre(apresProposition(etat, reportee));
    },
    /** The recording counts as an answer: without this the next question would take its place. */
    parler: (questionId: string) =>
      setEtat((avant) => ({ ...avant, verifiee: questionId, parlee: questionId })),
    /** Her answer stands, and the recording that was to replace it goes. */
    garderAncienne(questionId: string) {
      lireDossier().cloreVocal(questionId);
      enMain.oublier(questionId);
      suivre(garderAncienne(etat, questionId));
    },
    /** How many questions of a story will follow, once these facts are kept. */
    restantesApres(faits: Reponses, ids: readonly string[]): number {
      const { reponses, posees } = apresAvoirDit(faits);
      return posees.filter(
        ({ question }) => ids.includes(question.id) && !estRepondue(reponses, question),
      ).length;
    },
  };
}

/** Nothing is left to ask: her plan is ready, or those who may finance it. */
function useFin(finie: boolean): void {
  const lireDossier = useDossierDuMoment();
  const aller = useAller();
  const router = useRouter();
  const dite = useRef(false);
  const finir = useEffectEvent(() => {
    if (dite.current) return;
    dite.current = true;
    const { niveauAtteint, dossier } = lireDossier();
    niveauAtteint();
    if (dossier?.rechercheFinancement) aller(ROUTES.financements);
    // The plan may be the screen that opened the interview.
    else router.dismissTo(ROUTES.document);
  });
  useEffect(() => {
    if (finie) finir();
  }, [finie]);
}
