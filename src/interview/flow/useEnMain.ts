import { use, useEffect, useEffectEvent, useRef } from 'react';
import { estAuPremierPlan, useDepartAuFond } from '../../core/etatTelephone';
import { ContexteVue } from '../../core/partage';
import type { Projet } from '../../core/projects/projets';
import { useDossier, useDossierDuMoment } from '../../core/projects/useDossier';
import { adresseEnCours } from '../../core/projects/vocalInterrompu';
import type { Valeur } from '../../data/schema';
import { cleSaisieCommencee, estVide } from '../../engine/interview/questionsProgramme';
import type { Commencee } from '../answers/saisies';

const PAUSE_MS = 3000;

/** What she has in hand, and is no answer yet: what she types, an item half filled, a recording. */
export function useEnMain(
  { id: projetId, reponses, vocaux }: Projet,
  questionId: string | undefined,
  corrigee: string | undefined,
) {
  const { propositions, etatVocaux } = useDossier((d) => ({
    propositions: d.propositions,
    etatVocaux: d.etatVocaux,
  }));
  const lireDossier = useDossierDuMoment();
  const vue = use(ContexteVue);
  /** By question: she may correct one answer over another that she has not finished. */
  const saisies = useRef(new Map<string, Valeur>());
  /** The question that shows, and the one whose answer she corrects over it. */
  const ouvertes = useRef<readonly (string | undefined)[]>([]);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);

  const garder = () => {
    for (const [question, saisie] of saisies.current) {
      saisies.current.delete(question);
      lireDossier().garderSaisieCommencee(projetId, question, saisie);
    }
  };
  const partir = useEffectEvent(garder);
  useEffect(() => {
    ouvertes.current = [questionId, corrigee];
    return () => partir();
  }, [questionId, corrigee]);
  useEffect(() => vue.abonner(() => !vue.lire() && partir()), [vue]);
  useDepartAuFond(garder);

  /** Kept when she pauses, or leaves: at each letter the whole interview would be drawn again. */
  function noter(question: string, saisie: Valeur): void {
    saisies.current.set(question, saisie);
    // What she has dictated may come once she has left; what she has dropped must not come back.
    const estLa = ouvertes.current.includes(question) && vue.lire() && estAuPremierPlan();
    if (!estLa || estVide(saisie)) garder();
    clearTimeout(pause.current);
    pause.current = setTimeout(garder, PAUSE_MS);
  }

  /** She has answered, or spoken since. */
  function oublier(question: string): void {
    saisies.current.delete(question);
    lireDossier().garderSaisieCommencee(projetId, question, null);
  }

  return {
    oublier,
    commenceeDe: (question: string): Commencee => ({
      commencee: reponses[cleSaisieCommencee(question)],
      onSaisir: (saisie) => noter(question, saisie),
    }),
    /** What the project holds of a recording, and what she does to it. */
    vocalDe: (question: string) => ({
      vocal: vocaux[question],
      proposition: etatVocaux.aVerifier.includes(question) ? propositions[question] : undefined,
      adresseEnCours: () => adresseEnCours({ projetId, question }),
      onVocal(uri: string) {
        lireDossier().enregistrerVocal(question, uri, projetId);
        oublier(question);
      },
      onEcrit: (uri: string, texte: string | null) =>
        lireDossier().rendreVocal(question, uri, texte),
    }),
    /** Recordings want her attention elsewhere: the question that shows speaks for its own. */
    autresVocaux:
      etatVocaux.perdus > 0 ||
      [...etatVocaux.aVerifier, ...etatVocaux.enAttente].some((vocal) => vocal !== questionId),
  };
}
