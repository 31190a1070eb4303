import { use, useEffect, useEffectEvent, useRef } from 'react';
import { useDepartAuFond } from '../../core/etatTelephone';
import { ContexteVue } from '../../core/partage';
import { useDossierDuMoment } from '../../core/projects/useDossier';

/**
 * The texts that she is writing, kept in the project when she leaves them in whatever way. Not before: at
 * each letter the whole interview would be drawn again.
 */
export function useTexteCommence(projetId: string, questionId: string | undefined) {
  const lireDossier = useDossierDuMoment();
  const vue = use(ContexteVue);
  /** By question: she may correct one answer over another that she has not finished. */
  const tapes = useRef<ReadonlyMap<string, string>>(new Map());

  const garder = () => {
    const aGarder = tapes.current;
    tapes.current = new Map();
    const { dossier, garderTexteCommence } = lireDossier();
    for (const [question, texte] of aGarder) {
      // A phone's keyboard may write its last word again once she has answered.
      const nouveau = texte.trim() !== dossier?.reponses[question];
      garderTexteCommence(projetId, question, nouveau ? texte : '');
    }
  };
  const partir = useEffectEvent(garder);
  useEffect(() => () => partir(), [questionId]);
  useEffect(() => vue.abonner(() => !vue.lire() && partir()), [vue]);
  useDepartAuFond(garder);

  return {
    garder,
    noter(question: string, texte: string) {
      tapes.current = new Map(tapes.current).set(question, texte.trim() && texte);
    },
    /** She has answered, or spoken since. */
    oublier(question: string) {
      tapes.current = new Map([...tapes.current].filter(([autre]) => autre !== question));
      lireDossier().garderTexteCommence(projetId, question, '');
    },
  };
}
