import { useReducer, useRef } from 'react';
import { garderVocal } from '../../core/projects/fichiersVocaux';
import { siPanne } from '../../core/signaler';
import type { SaisieVocaleProps } from '../answers/saisies';
import { texteDuChamp } from '../answers/valeurReponse';
import { etapeVocale, etatInitial, suite } from './etatVocal';
import { ecrireVocal } from './transcription';
import { useMicro } from './useMicro';

type VocalProps = Omit<SaisieVocaleProps, 'cadre' | 'onValider' | 'onGarderAncienne'>;

/** Records the answer, keeps it, has it written, and holds what she makes of the text. */
export function useVocal({
  valeur,
  proposition,
  commencee,
  vocal,
  langue,
  apiUrl,
  onSaisir,
  adresseEnCours,
  onParler,
  onVocal,
  onEcrit,
}: VocalProps) {
  const [etat, signaler] = useReducer(suite, null, () =>
    etatInitial(texteDuChamp(valeur), proposition, texteDuChamp(commencee)),
  );
  if (proposition !== etat.proposition) signaler({ type: 'proposition', texte: proposition });

  const envoye = useRef<string>(null);
  const { prise, ouvrir, fermer, jeter } = useMicro({
    onCouvert: () => void envoyer(),
    onFerme: () => void partir(),
  });

  /** Safe in the project before anything else is tried with it. */
  const garder = async (fin: Promise<string | null> | null): Promise<string | null> => {
    const uri = await fin;
    if (!uri) return null;
    const garde = await garderVocal(uri);
    onVocal(garde);
    return garde;
  };

  /** Her question is gone, and has nothing written any more. */
  const partir = async () => {
    const uri = await garder(fermer());
    if (uri) onEcrit(uri, null);
  };

  const parler = async () => {
    const issue = await ouvrir(adresseEnCours());
    if (issue === 'refuse') signaler({ type: 'probleme', note: 'sansMicro' });
    if (issue === 'panne') signaler({ type: 'probleme', note: 'sansSon' });
    if (issue !== 'ouvert') return;
    onParler();
    signaler({ type: 'ecoute' });
  };

  const envoyer = async () => {
    const secondes = Math.floor((prise?.duree() ?? 0) / 1000);
    const fin = fermer();
    if (!fin) return;
    signaler({ type: 'envoi', secondes });
    const uri = await garder(fin);
    if (!uri) return signaler({ type: 'probleme', note: 'sansSon' });
    envoye.current = uri;
    const ecrit = await ecrireVocal(uri, { langue, apiUrl }).then(
      (texte) => texte ?? '',
      siPanne(null),
    );
    onEcrit(uri, ecrit);
    // She may have recorded another one since.
    if (envoye.current !== uri) return;
    signaler(ecrit === null ? { type: 'echec' } : { type: 'ecrit', texte: ecrit });
  };

  const effacer = () => {
    signaler({ type: 'effacer' });
    void jeter();
  };

  const ecrire = () => {
    // The phone may still be asking for the microphone.
    void jeter();
    signaler({ type: 'clavier' });
  };

  const saisir = (texte: string) => {
    onSaisir(texte);
    signaler({ type: 'saisie', texte });
  };

  return {
    etat,
    etape: etapeVocale(etat, vocal !== undefined),
    prise,
    parler: () => void parler(),
    envoyer: () => void envoyer(),
    effacer,
    ecrire,
    saisir,
    signaler,
  };
}

export type Vocal = ReturnType<typeof useVocal>;
