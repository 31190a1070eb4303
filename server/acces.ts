/** Whether an access token is an administrator's. No identity provider vouches for any yet. */
export async function estAdministrateur(jeton: string | null): Promise<boolean> {
  return false;
}
