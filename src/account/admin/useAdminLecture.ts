/*
 * Runs a server reading for a screen and turns its outcome into one state: loading, data, or a
 * kind of failure. The effect starts lireServeur, which catches what is thrown and has echecDe
 * name it. Each result is stored with the number of the request that asked for it, and the
 * screen's state is derived from that pair.
 */
import { useCallback, useEffect, useState } from 'react';
import { useDossier } from '../../core/projects/useDossier';
import { useSession } from '../../core/session/useSession';
import { signalerFaute } from '../../core/signaler';
import { AccesRefuse, PasDisponible, ServiceIndisponible, type LectureServeur } from './lectures';

type EchecLecture = 'refuse' | 'avenir' | 'indisponible' | 'erreur';

export type LectureAdmin<T> =
  { readonly etat: 'chargement' | EchecLecture } | { readonly etat: 'ok'; readonly donnees: T };

/** Reads when the page opens, and again when she asks. `lecture` stays the same for the page's life. */
export function useAdminLecture<T>(lecture: LectureServeur<T>) {
  const apiUrl = useDossier((d) => d.reglages.apiUrl);
  const jetonAcces = useSession((s) => s.jetonAcces);
  const [demande, setDemande] = useState(0);
  const [dernier, setDernier] = useState<{ readonly de: number; readonly lu: LectureAdmin<T> }>();

  useEffect(() => {
    // Cleared on cleanup, so a late answer to a replaced reading, or after the page closes, is
    // dropped.
    let attendue = true;
    void lireServeur(lecture, apiUrl, jetonAcces).then((lu) => {
      if (attendue) setDernier({ de: demande, lu });
    });
    return () => {
      attendue = false;
    };
  }, [lecture, apiUrl, jetonAcces, demande]);

  const recharger = useCallback(() => setDemande((avant) => avant + 1), []);
  // After a reload `demande` is 1 while `dernier.de` is still 0, so loading shows without
  // resetting anything.
  const lu: LectureAdmin<T> = dernier?.de === demande ? dernier.lu : { etat: 'chargement' };
  return { lu, recharger };
}

async function lireServeur<T>(
  lecture: LectureServeur<T>,
  apiUrl: string,
  jetonAcces: () => Promise<string | null>,
): Promise<LectureAdmin<T>> {
  try {
    return { etat: 'ok', donnees: await lecture(apiUrl, await jetonAcces()) };
  } catch (erreur) {
    signalerFaute(erreur);
    return { etat: echecDe(erreur) };
  }
}

function echecDe(erreur: unknown): EchecLecture {
  if (erreur instanceof AccesRefuse) return 'refuse';
  if (erreur instanceof PasDisponible) return 'avenir';
  return erreur instanceof ServiceIndisponible ? 'indisponible' : 'erreur';
}
