/** What the network card adds while recordings wait for their text. */
export function phraseVocaux(nombre: number): string {
  if (nombre === 0) return '';
  return nombre === 1
    ? ' 1 vocal attend d’être écrit.'
    : ` ${nombre} vocaux attendent d’être écrits.`;
}
