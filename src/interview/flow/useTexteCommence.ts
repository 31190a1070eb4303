import { use, useEffect, useEffectEvent, useRef } from 'react';
import { useDepartAuFond } from '../../core/etatTelephone';
import { ContexteVue } from '../../core/partage';
import { useDossierDuMoment } from '../../core/projects/useDossier';

/**
 * The story that she is writing, kept in the project when she leaves it in whatever way. Not before: at each
 * letter the whole interview would be drawn again.
 */
export function useTexteCommence(projetId: string, questionId: string | undefined) {
  const lireDossier = useDossierDuMoment();
  const vue = use(ContexteVue);
  const tape = useRef<{ readonly questionId: string; readonly texte: string }>(null);

  const garder = () => {
    if (!tape.current) return;
    const { questionId: question, texte } = tape.current;
    tape.current = null;
    const { dossier, garderTexteCommence } = lireDossier();
    // A phone's keyboard may write its last word again once she has answered.
    const aGarder = texte.trim() !== dossier?.reponses[question];
    garderTexteCommence(projetId, question, aGarder ? texte : '');
  };
  const partir = useEffectEvent(garder);
  useEffect(() => () => partir(), [questionId]);
  useEffect(() => vue.abonner(() => !vue.lire() && partir()), [vue]);
  useDepartAuFond(garder);

  return {
    noter(question: string, texte: string) {
      tape.current = { questionId: question, texte: texte.trim() && texte };
    },
    /** She has answered, or spoken since. */
    oublier(question: string) {
      if (tape.current?.questionId === question) tape.current = null;
      lireDossier().garderTexteCommence(projetId, question, '');
    },
  };
}
