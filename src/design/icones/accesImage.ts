import type { ViewProps } from 'react-native';

/** A picture speaks when it has a label, even an empty one; without it the screen reader passes over it. */
export function accesImage(libelle: string | undefined): ViewProps {
  return libelle === undefined
    ? { 'aria-hidden': true }
    : { accessible: true, role: 'img', 'aria-label': libelle };
}
