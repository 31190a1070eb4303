import { useReducer, useRef } from 'react';
import { garderVocal } from '../../core/projects/fichiersVocaux';
import { siPanne } from '../../core/signaler';
import { texteDit } from '../../engine/formulas/reponses';
import type { Commencee, Saisie } from '../answers/saisies';
import { etapeVocale, etatInitial, suite } from './etatVocal';
import { ecrireVocal, type Dictee } from './transcription';
import { useMicro } from './useMicro';

export interface VocalProps extends Pick<Saisie, 'valeur'>, Dictee, Commencee {
  /** The text of her recording, written out in the background and not yet checked. */
  readonly proposition?: string;
  /** The address of the recording that the project keeps for this question. */
  readonly vocal?: string;
  /** Where what she says from now on may be written, to be found again if the app is closed meanwhile. */
  readonly adresseEnCours: () => string;
  /** She begins to speak: her question stays on screen, whatever answer the project gives it meanwhile. */
  readonly onParler: () => void;
  /**
   * Records the address in the project. Called as soon as the file is in its place, before any sending;
   * also after the widget is gone, when she left while she was speaking.
   */
  readonly onVocal: (uri: string) => void;
  /**
   * The recording at this address is written: the text outlives the widget until she has checked it. Null
   * when it is not: it is tried again behind her back.
   */
  readonly onEcrit: (uri: string, texte: string | null) => void;
}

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
    etatInitial(texteDit(valeur), proposition, texteDit(commencee)),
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
