import { useState } from 'react';
import { useHorsLigne } from '../../core/etatTelephone';
import { supprimerVocal } from '../../core/projects/fichiersVocaux';
import { siPanne } from '../../core/signaler';
import { DICTEE_SANS_RESEAU, SANS_MICRO, SANS_SON } from './notes';
import { ecrireVocal, type Dictee } from './transcription';
import { useMicro } from './useMicro';
import { useMotsAttendus, type MotsDits } from './useMotsAttendus';

export interface DicteeChamp extends Dictee {
  /** Tells the field from those of all questions and projects. */
  readonly champ: string;
}

/** A few words said in place of typing them. Nothing is kept of them but the text that `recevoir` gets. */
export function useDictee(dictee: DicteeChamp, recevoir: (texte: string) => void) {
  const [message, setMessage] = useState('');
  const horsLigne = useHorsLigne();
  const { attendus, attendre } = useMotsAttendus(dictee.champ, (mots) => {
    if ('probleme' in mots) setMessage(mots.probleme);
    else if (mots.texte) recevoir(mots.texte);
  });
  const { prise, ouvrir, fermer } = useMicro({ onCouvert: arreter, onFerme: arreter });

  const demarrer = async () => {
    // She would speak for nothing.
    if (horsLigne) return setMessage(DICTEE_SANS_RESEAU);
    setMessage('');
    const issue = await ouvrir();
    if (issue === 'refuse') setMessage(SANS_MICRO);
    if (issue === 'panne') setMessage(SANS_SON);
  };

  function arreter(): void {
    const fin = fermer();
    if (fin) void attendre(ecrire(fin, dictee));
  }

  const enregistrement = prise !== null;
  return {
    enregistrement,
    /** What she said is being written out. */
    travail: attendus,
    message,
    basculer: () => (enregistrement ? arreter() : void demarrer()),
  };
}

async function ecrire(fin: Promise<string | null>, dictee: DicteeChamp): Promise<MotsDits> {
  const uri = await fin;
  if (!uri) return { probleme: SANS_SON };
  const texte = await ecrireVocal(uri, dictee).catch(siPanne(null));
  void supprimerVocal(uri);
  return texte === null ? { probleme: DICTEE_SANS_RESEAU } : { texte: texte.trim() };
}
