/** What the samples do that have nothing to show. */
export function rien(): void {}
