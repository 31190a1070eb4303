/** What a route is given. `signal` fires when nobody waits for the answer any more. */
export type Demande = Readonly<{
  url: URL;
  corps: Buffer;
  /** The access token that came along. */
  jeton: string | null;
  signal: AbortSignal;
}>;

export type Reponse = Readonly<{
  statut: number;
  type: string;
  corps: Buffer | string;
  /** In seconds: how long to wait before the next try. */
  attendre?: number;
}>;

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

/** By method and path; "*" stands for one name of the path. */
export type Routes = Readonly<Record<string, Route>>;

export function trouverRoute(routes: Routes, appel: string): Route | undefined {
  const noms = appel.split('/');
  const convient = (motif: string) => {
    const attendus = motif.split('/');
    const memes = attendus.every((attendu, i) => attendu === '*' || attendu === noms[i]);
    return memes && attendus.length === noms.length;
  };
  return routes[appel] ?? routes[Object.keys(routes).find(convient) ?? ''];
}
