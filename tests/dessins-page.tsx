/*
 * Draws every component of the drawings module twice, once in each palette, on the background of
 * that palette. The export name serves as the accessibility label, which makes each drawing
 * findable as a named image.
 */
import { registerRootComponent } from 'expo';
import { Text, View } from 'react-native';
import * as index from '../src/showcase/drawings/dessins';
import { illustration, palettes, type NomPalette } from '../src/design/theme/palettes';

/**
 * What remains after these two is rendered as a component, so an export of any other kind must be
 * taken out here as well.
 */
const { DESSINS_METIER, illustrationDuModele, ...dessins } = index;

/** All the drawings side by side, by day and by night: the gallery shows only three of them. */
registerRootComponent(() => (
  <View style={{ width: '100%' }}>
    {(['clair', 'sombre'] as const).map((nom) => (
      <Planche key={nom} nom={nom} />
    ))}
  </View>
));

function Planche({ nom }: { readonly nom: NomPalette }) {
  const couleurs = illustration[nom];
  const fond = { flexDirection: 'row', flexWrap: 'wrap', gap: 12, padding: 12 } as const;
  return (
    <View style={[fond, { backgroundColor: palettes[nom].bg }]}>
      <Text style={{ width: '100%', color: palettes[nom].ink }}>{nom}</Text>
      {Object.entries(dessins).map(([cle, Dessin]) => (
        <Dessin key={cle} accessibilityLabel={cle} couleurs={couleurs} />
      ))}
    </View>
  );
}
