/** The address through which the phone's browser comes back to a path of the app. */
export function adresseDeRetour(schema: string, chemin: string): string {
  return `${schema}:/${chemin}`;
}
