import { Children, type ReactNode } from 'react';
import { Text, type TextProps } from 'react-native';
import { typographie } from '../../core/texts/typographie';
import { useAjustement } from '../../platform/ajustement';

/** Every text of the app: no "?" and no "FC" stands alone at the start of a line. */
export function Texte({ children, ...reste }: TextProps) {
  const ref = useAjustement(reste.adjustsFontSizeToFit);
  return (
    <Text {...reste} ref={ref}>
      {composer(children)}
    </Text>
  );
}

function composer(enfants: ReactNode): ReactNode {
  const morceaux = Children.toArray(enfants);
  // In `{prix} FC` the space belongs to neither piece alone.
  if (morceaux.every((morceau) => typeof morceau !== 'object'))
    return typographie(morceaux.join(''));
  return morceaux.map((morceau) => (typeof morceau === 'string' ? typographie(morceau) : morceau));
}
