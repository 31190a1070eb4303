import type { AdapterFactory, AdapterPayload } from 'oidc-provider';

type Fiche = AdapterPayload & { readonly type: string; consumed?: number };

/** What the identity provider knows, until it stops. */
export function creerMemoire() {
  const fiches = new Map<string, Fiche>();

  function oublier(partant: (fiche: Fiche) => boolean): void {
    for (const [cle, fiche] of fiches) if (partant(fiche)) fiches.delete(cle);
  }

  const ranger: AdapterFactory = (type) => {
    const cle = (id: string) => `${type} ${id}`;
    return {
      upsert: async (id, fiche) => void fiches.set(cle(id), { ...fiche, type }),
      find: async (id) => fiches.get(cle(id)),
      findByUid: async (uid) =>
        [...fiches.values()].find((fiche) => fiche.type === type && fiche.uid === uid),
      findByUserCode: async () => undefined,
      consume: async (id) => {
        fiches.get(cle(id))!.consumed = Math.floor(Date.now() / 1000);
      },
      destroy: async (id) => void fiches.delete(cle(id)),
      // It asks for each kind in turn, and goes on with those that it did not name.
      revokeByGrantId: async (accord) =>
        oublier((fiche) => fiche.type === type && fiche.grantId === accord),
    };
  };

  return {
    ranger,
    /** Signs somebody out of every browser. */
    fermerSessions: (compte: string) =>
      oublier(({ type, accountId }) => type === 'Session' && accountId === compte),
  };
}
