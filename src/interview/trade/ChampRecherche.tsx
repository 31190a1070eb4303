import { useState } from 'react';
import { TextInput, View, type TextInputProps } from 'react-native';
import { Micro, type MicroProps } from '../../design/blocs/Micro';
import * as Icones from '../../design/icones/icones';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';

export interface ChampRechercheProps extends Omit<TextInputProps, 'style'> {
  readonly accessibilityLabel: string;
  /** The microphone also takes its action and its label. */
  readonly avecMicro?: boolean;
  readonly onMicro?: MicroProps['onPress'];
  readonly etatMicro?: MicroProps['etat'];
  readonly libelleMicro?: string;
}

export function ChampRecherche({
  avecMicro = false,
  onMicro,
  etatMicro,
  libelleMicro,
  onFocus,
  onBlur,
  ...champ
}: ChampRechercheProps) {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  const [vise, setVise] = useState(false);
  return (
    <View style={[styles.cadre, vise && styles.vise]}>
      <Icones.Loupe taille={taille.icone.ronde} couleur={c.muted} />
      <TextInput
        placeholderTextColor={c.muted}
        selectionColor={c.green}
        {...champ}
        onFocus={(evenement) => {
          setVise(true);
          onFocus?.(evenement);
        }}
        onBlur={(evenement) => {
          setVise(false);
          onBlur?.(evenement);
        }}
        style={styles.champ}
      />
      {avecMicro && onMicro && libelleMicro && (
        <Micro
          taille="recherche"
          etat={etatMicro}
          onPress={onMicro}
          accessibilityLabel={libelleMicro}
        />
      )}
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, ombre, rayon, taille, texte }) => ({
  cadre: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.x10,
    minHeight: taille.champ,
    paddingLeft: espace.l,
    paddingRight: espace.s,
    borderRadius: rayon.champ,
    borderWidth: taille.bordEpais,
    borderColor: c.bordFort,
    backgroundColor: c.surface,
    ...ombre.champ,
  },
  vise: { borderColor: c.green },
  champ: {
    ...texte.corpsL,
    flex: 1,
    // In a browser a field is never narrower than its twenty letters, unless told.
    minWidth: 0,
    minHeight: taille.cible,
    paddingVertical: 0,
    color: c.ink,
    // The frame shows the focus.
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
}));
