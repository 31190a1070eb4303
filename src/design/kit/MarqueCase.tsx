/*
 * Draws a box, with a tick when `cochee` is true. It takes no touch and is hidden from the screen
 * reader, so the control that holds it must carry the role and the checked state.
 */
import { View } from 'react-native';
import * as Icones from '../icones/icones';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';
import { couleursOption } from './couleurs';

/** The drawing of a tick box. What stands around it speaks. */
export function MarqueCase({ cochee }: { readonly cochee: boolean }) {
  const theme = useTheme();
  const styles = useStyles(fabrique);
  // Border and ground change together with the state; the tick has its own colour, made to lie on
  // that ground.
  const { coche, cocheFond } = couleursOption(theme, cochee);
  return (
    <View aria-hidden style={[styles.case, { borderColor: coche, backgroundColor: cocheFond }]}>
      {cochee && <Icones.Coche taille={theme.taille.icone.pastille} couleur={theme.c.onGreen} />}
    </View>
  );
}

/**
 * Without `flexShrink: 0` a long label beside the box could squeeze it out of square. Its side and
 * border are the radio button's measures.
 */
const fabrique = fabriqueStyles(({ rayon, taille: { radio } }) => ({
  case: {
    flexShrink: 0,
    alignItems: 'center',
    justifyContent: 'center',
    width: radio.externe,
    height: radio.externe,
    borderRadius: rayon.coin,
    borderWidth: radio.trait,
  },
}));
