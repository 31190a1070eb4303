/**
 * Days on a shared phone with a poor network. Whatever happens in whatever order, nothing leaves after a
 * "no" or under somebody else's name, no project goes to two accounts, and the server ends with what each
 * one last chose.
 */
import { creerHasard } from '../../testing/histoireEssai';
import { creerTelephoneSuivi } from '../../testing/suiviEssai';

jest.mock('../core/configuration', () => ({ configuration: { serveur: 'https://api.example' } }));

const SECONDE = 1000;
const MINUTE = 60 * SECONDE;
const HEURE = 60 * MINUTE;
/**
 * Writes the number out to eight digits in front of a fixed tail: 12 gives an id that begins with
 * 00000012, so different numbers below a hundred million give different projects of the same
 * shape.
 */
const projetNeuf = (n: number) => `${n}`.padStart(8, '0') + '-0000-4000-8000-000000000000';
const COMPTES = ['awa', 'bea'];
/**
 * Between them these reach different ends in apresReponse: 503 and 429 keep the item for later,
 * 401 asks for a new token, 400 drops it, accord_manquant asks the server first, and an
 * unsupported account stops the sending.
 */
const REFUS = [
  { statut: 503, erreur: 'panne' },
  { statut: 429, erreur: 'trop', attendre: 600 },
  { statut: 401, erreur: 'jeton' },
  { statut: 400, erreur: 'autre' },
  { statut: 403, erreur: 'accord_manquant' },
  { statut: 403, erreur: 'compte_non_pris_en_charge' },
];

const passer = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-11-17T09:00:00Z') }));
afterEach(() => jest.useRealTimers());

test.each(Array.from({ length: 25 }, (_, graine) => graine))('life %d', async (graine) => {
  const { hasard, parmi } = creerHasard(graine);
  const phone = creerTelephoneSuivi();
  // What each account last chose. One that never answered has no entry, which counts as "no" while
  // calls are judged and must match a server without consents at the end.
  const choix = new Map<string, { readonly suivre: boolean; readonly copie: boolean }>();
  const aQui = new Map<string, string>();
  const projets = [1, 2, 3].map(projetNeuf);
  let qui: string | null = null;
  let i = 0;

  // Judges each call before it leaves. The first account to name a project owns it from then on; a
  // call ending in /pdf needs the copy consent, any other project call needs the following one. A
  // lost return differs from a lost departure: the server may have acted without the phone
  // knowing.
  phone.reseau = (appel, compte) => {
    const { suivre = false, copie = false } = choix.get(compte) ?? {};
    const permis = !appel.includes('/projets/') || (appel.endsWith('/pdf') ? copie : suivre);
    const projet = appel.split('/')[3];
    if (projet && !aQui.has(projet)) aQui.set(projet, compte);
    const sien = !projet || aQui.get(projet) === compte;
    if (compte !== qui || !permis || !sien) throw new RangeError(`${appel} leaves for ${compte}`);
    return {
      aller: hasard() < 0.05 ? 'perdu' : 50,
      retour: parmi([50, 50, 50, 3 * SECONDE, 14 * SECONDE, 'perdu']),
    };
  };

  const connecter = (compte: string | null) => {
    qui = compte;
    phone.connecter(compte);
    // She cannot touch what is not drawn yet.
    return passer(20);
  };
  // The choice is read back from the phone instead of taken from the argument, since one answer
  // may alter the other consent or be ignored.
  const dire = (dit: () => void) => {
    if (!qui || !phone.lire().disponible) return;
    dit();
    const { accords } = phone.lire();
    if (accords) choix.set(qui, { suivre: accords.suivre, copie: accords.copiePdf === 'oui' });
  };
  const evenements: readonly (() => unknown)[] = [
    () => dire(() => phone.lire().changerSuivre(hasard() < 0.6)),
    () => dire(() => phone.lire().repondreCopiePdf(hasard() < 0.8)),
    () => dire(() => phone.lire().signalerPartagePdf(parmi(projets))),
    () => phone.ouvrir(parmi(projets), parmi([0.2, 0.5, 1, 1, 1])),
    () => phone.ouvrir(parmi(projets), 1),
    () => {
      // The step number is part of the new id, so an erased project never comes back: step 5 makes
      // number 15, clear of the first three.
      phone.supprimer(projets.shift()!);
      projets.push(projetNeuf(i + 10));
    },
    () => connecter(parmi([...COMPTES, null])),
    () => phone.changer({ enLigne: false }),
    async () => {
      // A choice takes a moment to be stored.
      await passer(200);
      phone.demarrer();
    },
    () => phone.ordonner(parmi(COMPTES), { refus: parmi(REFUS) }),
  ];
  const retablir = async () => {
    for (const compte of COMPTES) await phone.ordonner(compte, {});
    phone.changer({ enLigne: true, actif: false });
    phone.changer({ actif: true });
  };

  for (; i < 200; i += 1) {
    phone.delaiStockage = parmi([0, 0, 40]);
    phone.delaiJeton = parmi([0, 0, 2 * SECONDE, 20 * SECONDE]);
    phone.delaiImpression = parmi([0, 5 * SECONDE]);
    await parmi(evenements)();
    await passer(parmi([0, 20, 300, SECONDE, 5 * SECONDE, 40 * SECONDE, 10 * MINUTE, 5 * HEURE]));
    // Seven steps in ten go on without repair, so that refusals, lost connections and sign-outs
    // pile up.
    if (hasard() < 0.7) continue;
    await retablir();
    if (!qui) await connecter(parmi(COMPTES));
  }

  // The judging ends here; what remains is to let both accounts catch up.
  phone.reseau = () => ({});
  phone.delaiStockage = phone.delaiJeton = 0;
  for (const compte of COMPTES) {
    await connecter(null);
    await connecter(compte);
    // Four rounds make 80 minutes for each account, well beyond the 600 second wait that a 429 can
    // ask for.
    for (let i = 0; i < 4; i += 1) {
      await retablir();
      await passer(20 * MINUTE);
    }
    const { accords } = await phone.serveur(compte);
    const su = accords ? { suivre: accords.suivre, copie: accords.copie_pdf } : undefined;
    expect([compte, su]).toEqual([compte, choix.get(compte)]);
  }
});
