import { useEffect, useEffectEvent, useState } from 'react';
import type { Valeur } from '../../data/schema';
import { estFiche, estListe } from '../../engine/formulas/fiche';
import { extraire } from '../../core/server/serveur';
import { siPanne } from '../../core/signaler';
import type { ChampIA } from '../../engine/interview/extraction';
import type { Commencee } from '../answers/saisies';
import { useSaisie } from '../answers/useSaisie';
import type { Valeurs } from './faitsCompris';

/** What the server understood of a story, and what she has made of it since. */
export interface Faits {
  readonly valeurs: Valeurs;
  /** The variables of those that she has confirmed. */
  readonly coches: readonly Valeur[];
}

export interface Demande {
  readonly apiUrl: string;
  readonly recit: string;
  /** The same list as long as the story shows: another one asks the server again. */
  readonly champsIA: readonly ChampIA[];
}

/** Null until the server answers. The same request is made once, however often this is drawn. */
export function useFaits(demande: Demande, { commencee, onSaisir }: Commencee) {
  const [faits, changer] = useSaisie<Faits | 'panne' | null>(
    () => relireFaits(commencee),
    (suite) => onSaisir(suite === 'panne' || !suite ? null : { ...suite }),
  );
  const cle = JSON.stringify(demande);
  const lire = useEffectEvent(() => extraire(demande.apiUrl, demande.recit, demande.champsIA));
  const recevoir = useEffectEvent(changer);
  const [dejaLus] = useState(faits !== null);
  useEffect(() => {
    if (dejaLus) return;
    let voulue = true;
    // That it is being read shows first: a cheap phone takes a while to send.
    const envoi = setTimeout(() => {
      void lire()
        .then(({ valeurs }) => ({ valeurs, coches: [] }), siPanne('panne' as const))
        .then((lus) => voulue && recevoir(lus));
    });
    return () => {
      clearTimeout(envoi);
      voulue = false;
    };
  }, [cle, dejaLus]);
  return [faits, changer] as const;
}

function relireFaits(commencee: Valeur | undefined): Faits | null {
  if (!estFiche(commencee)) return null;
  const { valeurs, coches } = commencee;
  return estFiche(valeurs) && estListe(coches) ? { valeurs, coches } : null;
}
