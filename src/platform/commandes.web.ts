import type { KeyboardEvent } from 'react';
import type * as Telephone from './commandes';

/** A browser moves the focus at a touch too, and knows when it is worth showing. */
export const focusAuClavier: typeof Telephone.focusAuClavier = ({ target }) =>
  (target as unknown as Element).matches(':focus-visible');

/** react-native-web lets the space bar press buttons only. */
const SANS_ESPACE = '[role=radio], [role=checkbox], [role=switch], [role=tab]';

export const touches: object = {
  onKeyDown(evenement: KeyboardEvent<HTMLElement>) {
    const commande = evenement.currentTarget;
    if (evenement.key !== ' ' || !commande.matches(SANS_ESPACE)) return;
    evenement.preventDefault();
    if (!evenement.repeat) commande.click();
  },
};
