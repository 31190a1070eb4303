/** Takes the second of two steps through the screens. */
export function ensuite(aller: () => void): void {
  aller();
}
