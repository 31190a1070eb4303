/*
 * Turns the kind of problem met with the voice into an icon and a sentence, inside a polite live
 * region that screen readers can announce without moving the focus.
 */
import { View } from 'react-native';
import { Encart } from '../../design/blocs/Encart';
import * as Icones from '../../design/icones/icones';
import type { ProblemeVocal } from './etatVocal';
import { SANS_MICRO, SANS_SON, VOCAL_SANS_RESEAU } from './notes';

/**
 * Each `ProblemeVocal` needs its key here, or the lookup in `NoteVocale` no longer type-checks.
 */
const NOTES = {
  sansMicro: { icone: Icones.Info, texte: SANS_MICRO },
  sansSon: { icone: Icones.Info, texte: SANS_SON },
  sansReseau: { icone: Icones.WifiOff, texte: VOCAL_SANS_RESEAU },
} as const;

export function NoteVocale({ probleme }: { readonly probleme: ProblemeVocal }) {
  return (
    <View accessible role="alert" aria-live="polite">
      <Encart {...NOTES[probleme]} />
    </View>
  );
}
