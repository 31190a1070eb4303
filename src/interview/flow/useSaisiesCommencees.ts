import { use, useEffect, useEffectEvent, useRef } from 'react';
import { estAuPremierPlan, useDepartAuFond } from '../../core/etatTelephone';
import { ContexteVue } from '../../core/partage';
import { useDossierDuMoment } from '../../core/projects/useDossier';
import type { Valeur } from '../../data/schema';

const PAUSE_MS = 3000;

/**
 * What she is entering, kept in the project when she pauses, or leaves it in whatever way. Not at each
 * letter: the whole interview would be drawn again.
 */
export function useSaisiesCommencees(
  projetId: string,
  questionId: string | undefined,
  corrigee: string | undefined,
) {
  const lireDossier = useDossierDuMoment();
  const vue = use(ContexteVue);
  /** By question: she may correct one answer over another that she has not finished. */
  const saisies = useRef<ReadonlyMap<string, Valeur>>(new Map());
  /** The question that shows, and the one whose answer she corrects over it. */
  const ouvertes = useRef<readonly (string | undefined)[]>([]);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);

  const garder = () => {
    const aGarder = saisies.current;
    saisies.current = new Map();
    for (const [question, saisie] of aGarder) {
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

  return {
    noter(question: string, saisie: Valeur) {
      saisies.current = new Map(saisies.current).set(question, saisie);
      // What she has dictated may come once she has left.
      if (!ouvertes.current.includes(question) || !vue.lire() || !estAuPremierPlan()) garder();
      clearTimeout(pause.current);
      pause.current = setTimeout(garder, PAUSE_MS);
    },
    /** She has answered, or spoken since. */
    oublier(question: string) {
      saisies.current = new Map([...saisies.current].filter(([autre]) => autre !== question));
      lireDossier().garderSaisieCommencee(projetId, question, null);
    },
  };
}
