import type { ReactNode } from 'react';
import type { TextInputProps } from 'react-native';
import { View } from 'react-native';
import { ChampBorde } from '../../design/blocs/ChampBorde';
import { useBlocEnVue } from '../../design/kit/Defilement';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';

export interface ChampFicheProps extends Omit<TextInputProps, 'onFocus' | 'onBlur'> {
  /** What a figure counts, at the end of the field. */
  readonly unite?: string;
  /** In place of the unit. */
  readonly droite?: ReactNode;
  /** An amount in the other currency, right under it; empty until there is one. */
  readonly equivalent?: string;
  /** Under the field. */
  readonly aide?: string;
}

export function ChampFiche({ unite, droite, equivalent, aide, ...champ }: ChampFicheProps) {
  const styles = useStyles(fabrique);
  const { bloc, suivre } = useBlocEnVue();
  return (
    <View ref={bloc} style={styles.pile}>
      <ChampBorde
        {...champ}
        {...suivre}
        droite={droite ?? (unite && <Texte style={styles.unite}>{unite}</Texte>)}
      />
      {equivalent !== undefined && (
        <Texte aria-live="polite" style={styles.equivalent}>
          {equivalent}
        </Texte>
      )}
      {!!aide && <Texte style={styles.aide}>{aide}</Texte>}
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  pile: { gap: espace.x6 },
  unite: { ...texte.corpsL, color: c.muted },
  // Its line is kept free, so that nothing moves under her finger when it comes.
  equivalent: { ...texte.corpsL, minHeight: texte.corpsL.lineHeight, color: c.ink },
  aide: { ...texte.aide, color: c.muted },
}));
