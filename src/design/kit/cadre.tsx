import type { ReactNode } from 'react';
import { View } from 'react-native';
import { espace } from '../theme/jetons';

interface Parties {
  readonly fil: ReactNode;
  readonly barre: ReactNode;
}

/** Lays out a widget: `fil` joins the conversation, `barre` holds its controls, under it. */
export type Cadre = (parties: Parties) => ReactNode;

/** For a widget that stands alone. */
export const enColonne: Cadre = ({ fil, barre }) => (
  <View style={{ gap: espace.l }}>
    {fil}
    {barre}
  </View>
);
