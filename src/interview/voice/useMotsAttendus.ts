import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { creerAbonnes } from '../../core/abonnes';

/** What became of the words that she said: the text, or why there is none. */
export type MotsDits = { readonly texte: string } | { readonly probleme: string };

type Recevoir = (mots: MotsDits) => void;

/** Who gets the words that are being written out, by field. */
const destinataires = new Map<string, Recevoir>();
const { abonner, prevenir } = creerAbonnes();

/**
 * The words said in a field, while they are being written out. She may have left the field, and be back in
 * it before they come: they go to the last one that opened.
 */
export function useMotsAttendus(champ: string, recevoir: Recevoir) {
  const attendus = useSyncExternalStore(abonner, () => destinataires.has(champ));
  const prendre = useEffectEvent(recevoir);
  useEffect(() => {
    if (attendus) destinataires.set(champ, (mots) => prendre(mots));
  }, [attendus, champ]);

  async function attendre(mots: Promise<MotsDits>): Promise<void> {
    destinataires.set(champ, recevoir);
    prevenir();
    const dits = await mots;
    const dernier = destinataires.get(champ);
    destinataires.delete(champ);
    prevenir();
    dernier?.(dits);
  }

  return { attendus, attendre };
}
