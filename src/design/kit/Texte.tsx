import { Children, type ReactNode, type Ref } from 'react';
import { Text, type TextProps } from 'react-native';
import { typographie } from '../../core/texts/typographie';
import { useAjustement } from '../../platform/ajustement';

export interface TexteProps extends TextProps {
  /** Not for a text that shrinks to fit. */
  readonly ref?: Ref<Text>;
}

/** Every text of the app: no "?" and no "FC" stands alone at the start of a line. */
export function Texte({ children, ref, 'aria-live': annonce, ...reste }: TexteProps) {
  const ajustement = useAjustement(reste.adjustsFontSizeToFit);
  return (
    <Text
      {...reste}
      ref={ref ?? ajustement}
      // On a phone a text has it under this name alone.
      accessibilityLiveRegion={annonce === 'off' ? 'none' : annonce}
    >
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
