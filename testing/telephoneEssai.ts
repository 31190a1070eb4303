/** A phone for tests of the store: slow, full, failing, or dead in the middle of a write. */
import { setImmediate as laisserFaire } from 'node:timers/promises';
import type { Fichiers } from '../src/platform/fichiers';
import type { Magasin } from '../src/platform/magasin';
import { enOrdre } from '../src/platform/ordre';
import type { Evenement } from '../src/core/server/mesures';
import { effacerVerifie } from '../src/core/storage/stockage';
import type { Services } from '../src/core/projects/coeur';
import { creerDossier, type Dossier } from '../src/core/projects/creerDossier';
import { creerFichiers } from './fichiersEssai';

type Operation = keyof Magasin | keyof Fichiers;

interface Plateforme {
  readonly magasin: Magasin;
  readonly fichiers: Fichiers;
}

/**
 * A test may replace a single function of `documents` or `vocaux`; the others keep their defaults.
 */
export interface ServicesEssai extends Partial<Omit<Services, 'documents' | 'vocaux'>> {
  readonly documents?: Partial<Services['documents']>;
  readonly vocaux?: Partial<Services['vocaux']>;
}

export type TelephoneEssai = ReturnType<typeof creerTelephone>;

/**
 * The maps and lists made here belong to the phone and pass from one start to the next. The
 * services belong to one start: `creerServices` ties them to its number, and most of them go
 * through `tour` before they touch anything.
 */
export function creerTelephone() {
  /** What outlives the app. */
  const textes = new Map<string, string>();
  const enregistrements = new Set<string>();
  const contenus = new Map<string, Uint8Array>();
  /** What the app waits for. Only a slow phone makes it wait. */
  const attentes: (() => void)[] = [];
  const notifications: string[] = [];
  const mesures: Evenement[] = [];
  let vie = 0;

  const telephone = {
    textes,
    enregistrements,
    contenus,
    attentes,
    notifications,
    mesures,
    lent: false,
    /** Whether the storage fails at this. */
    refuse: (_operation: Operation, _cle: string): boolean => false,
    lireJson: (cle: string): unknown => JSON.parse(textes.get(cle) ?? 'null'),
    ecrireJson: (cle: string, valeur: unknown) => void textes.set(cle, JSON.stringify(valeur)),

    /** What the app that runs now finds on the phone. */
    plateforme: null as Plateforme | null,

    /** Starts the app. What an earlier start had not finished never happens. */
    demarrer({ documents, vocaux, ...autres }: ServicesEssai = {}): Dossier {
      // The number grows before the services are made. From then on it differs from that of any
      // earlier app, whose operations still waiting in `tour` stop there.
      const { fichiers, ...services } = creerServices((vie += 1));
      telephone.plateforme = { magasin: services.magasin, fichiers };
      const dossier = creerDossier({
        ...services,
        ...autres,
        documents: { ...services.documents, ...documents },
        vocaux: { ...services.vocaux, ...vocaux },
      });
      // Not awaited: on a slow phone the start itself waits in `attentes`, and would hang until
      // `calmer` lets it go on.
      void dossier.demarrer();
      return dossier;
    },

    /** Lets all that is under way end. */
    async calmer(): Promise<void> {
      // Ends after two quiet rounds in a row. With one operation waiting, the first round releases
      // it and sets the count to -1, which the loop brings back to 0; two empty rounds must then
      // follow. `splice(0)` empties the list before the operations resume, so those they start in
      // turn are kept for the next round.
      for (let repos = 0; repos < 2; repos += 1) {
        await laisserFaire();
        if (attentes.length > 0) repos = -1;
        for (const suite of attentes.splice(0)) suite();
      }
    },
  };

  function creerServices(naissance: number): Services & Plateforme {
    /** Waits for the phone's turn; a dead app waits for ever. */
    async function tour(): Promise<void> {
      if (telephone.lent) await new Promise<void>((resolve) => attentes.push(resolve));
      // Looked at after the slow wait, not before: if app 1 waits to write and app 2 starts,
      // releasing the wait finds 2 instead of 1, and the write never reaches the phone.
      if (vie !== naissance) await new Promise(() => {});
    }

    async function stockage<T>(operation: Operation, cle: string, faire: () => T): Promise<T> {
      await tour();
      // Fails before `faire`, so a refused write or removal leaves what was stored as it was.
      if (telephone.refuse(operation, cle)) throw new Error(`${operation} ${cle}`);
      return faire();
    }

    const magasin = enOrdre({
      getItem: (cle: string) => stockage('getItem', cle, () => textes.get(cle) ?? null),
      setItem: (cle: string, texte: string) =>
        stockage('setItem', cle, () => void textes.set(cle, texte)),
      removeItem: (cle: string) => stockage('removeItem', cle, () => void textes.delete(cle)),
      clear: () => stockage('clear', '', () => textes.clear()),
      getAllKeys: () => stockage('getAllKeys', '', () => [...textes.keys()]),
    });

    return {
      magasin,
      fichiers: creerFichiers(contenus, stockage),
      effacerStockage: () => effacerVerifie(magasin),
      vocaux: {
        // Like `perdu`, answers at once, without `tour`: neither slowness nor a new start holds it
        // back.
        lister: async () => [...enregistrements],
        lire: async (uri) => (await tour(), enregistrements.has(uri) ? 'AAAA' : null),
        perdu: async (uri) => !enregistrements.has(uri),
        supprimer: async (uri) => (await tour(), void enregistrements.delete(uri)),
        async copier(uri) {
          await tour();
          // "/cache/a.m4a" is kept as "/vocaux/a.m4a", and the first one stays. A recording from
          // outside the cache, or one the phone does not have, gives null.
          const gardee = uri.replace('/cache/', '/vocaux/');
          if (gardee === uri || !enregistrements.has(uri)) return null;
          enregistrements.add(gardee);
          return gardee;
        },
      },
      documents: {
        pendantEffacement: (_, effacer) => effacer(),
        effacerPiecesProjet: tour,
        effacerVisibles: tour,
        effacerToutesLesPieces: tour,
        effacerToutesLesCopies: async () => 0,
      },
      // Offline unless the test gives its own.
      chargerCatalogue: () => Promise.reject(new Error('hors ligne')),
      transcrire: async () => (await tour(), { texte_fr: 'Du pain.' }),
      mesurer: async (_base, evenement) => void mesures.push(evenement),
      envoyerMesures: async () => {},
      // Emptied in place, since `telephone.mesures` is this same array.
      oublierMesures: async () => void mesures.splice(0),
      jetonAcces: async () => null,
      notifier: ({ cle }) => void notifications.push(cle),
      alerteFaite(cle) {
        // Without this check, a key that is absent would give -1, and `splice` would take away the
        // last notification.
        if (notifications.includes(cle)) notifications.splice(notifications.indexOf(cle), 1);
      },
      oublierAlertes(projetId) {
        // The project is the second part of the key: "a:p1" goes with "p1". A key without a colon
        // belongs to no project and stays.
        const restent = notifications.filter((cle) => cle.split(':')[1] !== projetId);
        notifications.splice(0, notifications.length, ...restent);
      },
      proposerAlertes: () => {},
    };
  }

  return telephone;
}
