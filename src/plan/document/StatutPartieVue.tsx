/*
 * Puts a part's status word beside a chevron that points down when the part is open and right when
 * it is closed. It holds no state: the row that owns `ouverte` also handles the press.
 */
import { View } from 'react-native';
import { MotStatut, type MotDoc } from '../../design/blocs/MotStatut';
import * as Icones from '../../design/icones/icones';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';

export interface StatutPartieVueProps {
  readonly mot: MotDoc;
  readonly ouverte: boolean;
}

/** At the end of a part's row. */
export function StatutPartieVue({ mot, ouverte }: StatutPartieVueProps) {
  const { c, taille } = useTheme();
  // Held under a capitalised name because JSX would take a lowercase one for a built-in element.
  const Chevron = ouverte ? Icones.ChevronBas : Icones.ChevronDroite;
  return (
    <View style={useStyles(fabrique).rangee}>
      <MotStatut mot={mot} />
      <Chevron taille={taille.icone.normale} couleur={c.muted} />
    </View>
  );
}

const fabrique = fabriqueStyles(({ espace }) => ({
  rangee: { flexDirection: 'row', alignItems: 'center', gap: espace.s },
}));
