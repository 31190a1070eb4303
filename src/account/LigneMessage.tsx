/*
 * Draws one notification as a pressable row: icon, title with an unread dot, text and time. The
 * words come from the entry and the language, and the time from its creation date and the group it
 * is listed under. The row changes nothing itself; a press and a long press are handed to the
 * caller.
 */
import { View } from 'react-native';
import type { Langue } from '../data/schema';
import {
  rendre,
  type GroupeDate,
  type Notification,
  type TypeNotification,
} from '../core/notifications/notifications';
import { Pastille } from '../design/blocs/Pastille';
import type { Icone } from '../design/icones/creerIcone';
import * as Icones from '../design/icones/icones';
import { PastilleIcone } from '../design/kit/PastilleIcone';
import { Presse } from '../design/kit/Presse';
import { stylesLigne } from '../design/kit/stylesLigne';
import { Texte } from '../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../design/theme/useStyles';
import { quand } from './quand';

export interface LigneMessageProps {
  readonly entree: Notification;
  readonly langue: Langue;
  readonly groupe: GroupeDate;
  readonly onPress: () => void;
  readonly onLongPress: () => void;
}

/**
 * The Record type requires an icon for each notification type, so adding a type without one fails
 * to compile.
 */
const ICONES: Readonly<Record<TypeNotification, Icone>> = {
  vocal_transcrit: Icones.Micro,
  plan_pret: Icones.Document,
  statut_offre: Icones.Billet,
  session_expiree: Icones.Cadenas,
  info: Icones.Info,
};

export function LigneMessage({ entree, langue, groupe, onPress, onLongPress }: LigneMessageProps) {
  const commun = useStyles(stylesLigne);
  const styles = useStyles(fabrique);
  const { titre, texte } = rendre(entree, langue);
  const moment = quand(entree.creeLe, groupe);
  // Drives both the dot and the "Non lu. " that opens the spoken label, so the unread state is
  // heard as well as seen.
  const nonLue = entree.lueLe === null;
  return (
    <Presse
      role="button"
      aria-label={`${nonLue ? 'Non lu. ' : ''}${titre}. ${texte} ${moment}`}
      onPress={onPress}
      onLongPress={onLongPress}
      styleInterne={commun.cadre}
    >
      <PastilleIcone
        icone={ICONES[entree.type]}
        ton={entree.type === 'session_expiree' ? 'ocre' : 'doux'}
      />
      <View style={commun.textes}>
        <View style={styles.titre}>
          <Texte style={[commun.titre, styles.mots]}>{titre}</Texte>
          {nonLue && <Pastille point />}
        </View>
        <Texte style={commun.aide}>{texte}</Texte>
      </View>
      <Texte style={styles.quand}>{moment}</Texte>
    </Presse>
  );
}

/**
 * mots may shrink, so a long title wraps and leaves room for the dot; tabular figures keep the
 * digits of the times equally wide.
 */
const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  titre: { flexDirection: 'row', alignItems: 'center', gap: espace.s },
  mots: { flexShrink: 1 },
  quand: { ...texte.mini, color: c.muted, fontVariant: ['tabular-nums'] },
}));
