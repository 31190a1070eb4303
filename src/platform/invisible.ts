import type { ViewStyle } from 'react-native';

/**
 * Hides a view that has been laid out, and keeps it so: it shows again without being measured anew. The
 * focus of a keyboard still enters it: `display: 'none'` alone keeps it out, and forgets the measures.
 */
export const INVISIBLE: ViewStyle = { opacity: 0, pointerEvents: 'none' };

/** Hides a view that is still to be laid out. */
export const A_MESURER = INVISIBLE;
