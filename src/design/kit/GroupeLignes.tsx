import { Children, createContext, Fragment, isValidElement, use, type ReactNode } from 'react';
import { View } from 'react-native';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';
import { Carte } from './Carte';
import { coinsLigne, ligneAvecIcone, retraitFilet, type CoinLigne } from './lignes';

/** Where a row stands in its group, for rows that round their own background. */
export interface PositionLigne {
  readonly haut: CoinLigne;
  readonly bas: CoinLigne;
  /** The radius of the group's outer corners. */
  readonly extreme: 'carte' | 'bulle';
}

export const ContextePosition = createContext<PositionLigne>({
  haut: 'extreme',
  bas: 'extreme',
  extreme: 'carte',
});

export function usePositionLigne(): PositionLigne {
  return use(ContextePosition);
}

export interface GroupeLignesProps {
  /** The rows themselves: the line above a row starts under its text, which its `icone` prop tells. */
  readonly children?: ReactNode;
  readonly rayonExtreme?: PositionLigne['extreme'];
}

/** Rows in one card, with a line between them. */
export function GroupeLignes({ children, rayonExtreme = 'carte' }: GroupeLignesProps) {
  const theme = useTheme();
  const styles = useStyles(fabrique);
  const lignes = Children.toArray(children).filter((enfant) => isValidElement(enfant));
  return (
    <Carte>
      {lignes.map((ligne, i) => (
        <Fragment key={ligne.key}>
          {i > 0 && (
            <View
              aria-hidden
              style={[
                styles.filet,
                { marginLeft: retraitFilet(theme, ligneAvecIcone(ligne.props)) },
              ]}
            />
          )}
          <ContextePosition value={{ ...coinsLigne(i, lignes.length), extreme: rayonExtreme }}>
            {ligne}
          </ContextePosition>
        </Fragment>
      ))}
    </Carte>
  );
}

const fabrique = fabriqueStyles(({ c, taille }) => ({
  filet: { height: taille.fin, backgroundColor: c.separateur },
}));
