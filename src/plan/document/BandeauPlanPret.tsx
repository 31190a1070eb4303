/*
 * Draws a card with a centred check mark, whose meaning is put in words only by the row's label.
 */
import { View } from 'react-native';
import * as Icones from '../../design/icones/icones';
import { Carte } from '../../design/kit/Carte';
import { PastilleIcone } from '../../design/kit/PastilleIcone';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';

export function BandeauPlanPret() {
  return (
    <Carte pad ton="doux">
      <View accessible role="img" aria-label="Ton plan est prêt" style={useStyles(fabrique).rangee}>
        <PastilleIcone icone={Icones.Coche} ton="plein" />
      </View>
    </Carte>
  );
}

/**
 * Read when the component renders, after the module has loaded, so it can stand below its use.
 */
const fabrique = fabriqueStyles(() => ({
  rangee: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
}));
