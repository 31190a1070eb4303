/*
 * Plays a kept recording in a bubble with its length and progress. The stored address is first
 * made playable, which takes a moment, and the player is mounted only when that is done. It then
 * follows the player's status and pauses when the screen is no longer in view.
 */
import { useAudioPlayer, useAudioPlayerStatus } from 'expo-audio';
import { useEffect, useState } from 'react';
import { useEnVue } from '../../core/partage';
import { signalerFaute } from '../../core/signaler';
import { fichiers } from '../../platform/fichiers';
import { BulleVocale } from './BulleVocale';

export interface VocalGardeProps {
  readonly uri: string;
  /** Its length, where it was just recorded. */
  readonly secondes: number | null;
  readonly legende?: string;
}

/** Her recording, to hear again. */
export function VocalGarde({ uri, ...reste }: VocalGardeProps) {
  const [source, setSource] = useState<string | null>(null);
  useEffect(() => {
    // An address may resolve after `uri` has changed or the bubble has gone; the cleanup lowers
    // this flag so that the late result is ignored.
    let voulue = true;
    fichiers.uriAffichable(uri).then((prete) => {
      if (voulue) setSource(prete);
    }, signalerFaute);
    return () => void (voulue = false);
  }, [uri]);
  return source && <Lecteur source={source} {...reste} />;
}

function Lecteur({
  source,
  secondes,
  legende,
}: Omit<VocalGardeProps, 'uri'> & { readonly source: string }) {
  const lecteur = useAudioPlayer(source, { updateInterval: 250 });
  const { playing, currentTime, duration, didJustFinish } = useAudioPlayerStatus(lecteur);
  const enVue = useEnVue();
  useEffect(() => {
    if (!enVue) lecteur.pause();
  }, [enVue, lecteur]);

  const ecouter = async () => {
    if (playing) return lecteur.pause();
    // A finished player stays at its end, so it has to be rewound before it can be heard again.
    if (didJustFinish) await lecteur.seekTo(0);
    lecteur.play();
  };

  // The recorded length comes first, as the player's own is 0 until the sound has loaded; the same
  // 0 would make the progress a division by zero. At 3 s of 12 the progress is 0.25, and it is
  // capped at 1.
  return (
    <BulleVocale
      duree={secondes ?? Math.floor(duration)}
      enLecture={playing}
      onLecture={() => void ecouter()}
      libelleLecture="Écouter mon vocal"
      libellePause="Mettre en pause"
      progres={duration > 0 ? Math.min(1, currentTime / duration) : 0}
      legende={legende}
    />
  );
}
