import type { Telephone } from './parcours';

/** What the server answers: a value, sent as JSON, or none at all without a network. */
export type ReponseDictee =
  { readonly statut?: number; readonly corps: unknown; readonly apresMs?: number } | 'hors ligne';

/**
 * Tells the server what to answer to a call, "POST /rediger", from now on. `reponse` may depend on what
 * was sent. Gives what it was asked, the bodies in their order.
 */
export async function dicter(
  { page }: Telephone,
  appel: string,
  reponse: ReponseDictee | ((corps: any) => ReponseDictee),
): Promise<readonly any[]> {
  const [methode, chemin = ''] = appel.split(' ');
  const recus: unknown[] = [];
  await page.route(
    (url) => url.pathname.startsWith(chemin),
    async (route, requete) => {
      if (requete.method() !== methode) return route.fallback();
      const corps: unknown = requete.postDataJSON();
      recus.push(corps);
      const dite = typeof reponse === 'function' ? reponse(corps) : reponse;
      if (dite === 'hors ligne') return route.abort('internetdisconnected');
      await new Promise((resolve) => setTimeout(resolve, dite.apresMs ?? 0));
      return route.fulfill({
        status: dite.statut ?? 200,
        json: dite.corps,
        headers: { 'Access-Control-Allow-Origin': '*' },
      });
    },
  );
  return recus;
}
