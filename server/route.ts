/** What a route is given. `signal` fires when nobody waits for the answer any more. */
export type Demande = Readonly<{
  url: URL;
  corps: Buffer;
  /** The access token that came along. */
  jeton: string | null;
  signal: AbortSignal;
}>;

export type Reponse = Readonly<{ statut: number; type: string; corps: Buffer | string }>;

export type Route = Readonly<{
  /** The largest body taken, in bytes; a route without it takes none. */
  corpsMax?: number;
  /** Only the app in a browser may ask: a phone does the same by itself. */
  navigateurSeul?: true;
  repondre: (demande: Demande) => Promise<Reponse> | Reponse;
}>;

export function json(valeur: unknown, statut = 200): Reponse {
  return { statut, type: 'application/json', corps: JSON.stringify(valeur) };
}

/** By method and path; "*" stands for the path's last name. */
export type Routes = Readonly<Record<string, Route>>;
