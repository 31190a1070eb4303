import { useState } from 'react';
import type { Langue } from '../../data/schema';
import { useHorsLigne } from '../../core/etatTelephone';
import { siPanne } from '../../core/signaler';
import { DICTEE_SANS_RESEAU, SANS_MICRO, SANS_SON } from './notes';
import { ecrireVocal } from './transcription';
import { useMicro } from './useMicro';

/** A few words said in place of typing them. Nothing is kept of them but the text that `recevoir` gets. */
export function useDictee(langue: Langue, apiUrl: string, recevoir: (texte: string) => void) {
  const [travail, setTravail] = useState(false);
  const [message, setMessage] = useState('');
  const horsLigne = useHorsLigne();
  const { prise, ouvrir, fermer } = useMicro({
    onCouvert: () => void arreter(),
    onFerme: () => void arreter(),
  });

  const demarrer = async () => {
    // She would speak for nothing.
    if (horsLigne) return setMessage(DICTEE_SANS_RESEAU);
    setMessage('');
    const issue = await ouvrir();
    if (issue === 'refuse') setMessage(SANS_MICRO);
    if (issue === 'panne') setMessage(SANS_SON);
  };

  const arreter = async () => {
    const fin = fermer();
    if (!fin) return;
    setTravail(true);
    const uri = await fin;
    if (uri) {
      const texte = await ecrireVocal(uri, { langue, apiUrl }).catch(siPanne(null));
      if (texte === null) setMessage(DICTEE_SANS_RESEAU);
      else if (texte.trim()) recevoir(texte.trim());
    } else {
      setMessage(SANS_SON);
    }
    setTravail(false);
  };

  const enregistrement = prise !== null;
  return {
    enregistrement,
    /** What she said is being written out. */
    travail,
    message,
    basculer: () => void (enregistrement ? arreter() : demarrer()),
  };
}
