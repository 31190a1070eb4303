/**
 * A shared phone, for tests of the tracking: its storage, its network with the local server at the other
 * end, and whoever holds it. Time is Jest's, so that days pass in a moment.
 */
import { createHash, randomUUID } from 'node:crypto';
import { trouverRoute, type Reponse } from '../server/route';
import { creerSuiviQv, type Ordres, type Recu } from '../server/suiviQv';
import { nouvellePiece, type Piece } from '../src/core/documents/piece';
import { creerEcritures } from '../src/core/storage/ecritures';
import { creerDonnees, ETAT_INITIAL, type Etat } from '../src/core/projects/etat';
import { cleProjet, type Projet, type ResumeProjet } from '../src/core/projects/projets';
import { API_PAR_DEFAUT } from '../src/core/server/adresse';
import type { Magasin } from '../src/platform/magasin';
import { enOrdre } from '../src/platform/ordre';
import * as client from '../src/tracking/client';
import type { ServicesSuivi, Telephone } from '../src/tracking/coeurSuivi';
import { creerSuivi } from '../src/tracking/creerSuivi';
import type { AccordsServeur } from '../src/tracking/protocole';
import { utilisateurEssai } from './utilisateurEssai';

/** What becomes of a request: how long it travels and its answer too, or never arrives. */
export interface Sort {
  readonly aller?: number | 'perdu';
  readonly retour?: number | 'perdu';
}

/** A status, and a text that may be anything. */
export type Intrus = readonly [statut: number, texte: string, attendre?: number];

export type TelephoneSuivi = ReturnType<typeof creerTelephoneSuivi>;

export function creerTelephoneSuivi() {
  const textes = new Map<string, string>();
  const routes = creerSuiviQv(async (jeton) => jeton);
  const donneesDe = creerDonnees();
  let etat: Etat = { ...ETAT_INITIAL, pret: true };
  let ecran: Telephone = { enLigne: true, actif: true, chemin: '/', feuilleOuverte: false };
  /** "?" is signed in, but unknown: the provider could not be reached yet. "!" has expired. */
  let qui: string | null = null;
  let pieces: readonly Piece[] = [];
  let suivi: ReturnType<typeof creerSuivi>;
  let vie = 0;

  const essai = {
    textes,
    /** Sees each request leave, with the account whose token it carries, and decides what becomes of it. */
    reseau: (_appel: string, _compte: string): Sort => ({}),
    /** What answers in the server's place, which then hears nothing. */
    intrus: null as Intrus | null,
    delaiStockage: 0,
    delaiJeton: 0,
    delaiImpression: 0,
    /** Whether this key cannot be read just now. */
    illisible: (_cle: string): boolean => false,
    /** Nothing more can be stored. */
    plein: false,

    lire: () => suivi.lire(),

    /** Starts the app, with what the phone holds. What it had not stored before is lost. */
    demarrer(): void {
      suivi?.arreter();
      vie += 1;
      suivi = creerSuivi({ ...services, ecritures: creerEcritures(creerMagasin(vie)) });
      suivi.suivreTelephone(ecran);
      suivi.suivre();
    },
    /** The tracking hears of it a little later. */
    connecter(sujet: string | null): void {
      qui = sujet;
      setTimeout(() => suivi.suivre(), 16);
    },
    changer(partiel: Partial<Telephone>): void {
      ecran = { ...ecran, ...partiel };
      suivi.suivreTelephone(ecran);
    },

    /** Opens a project that is so far, and closes the one that was open. */
    ouvrir(id: string, avancement: number, champs: Partial<Projet> = {}): void {
      const modifieLe = new Date().toISOString();
      const projet: Projet = {
        id,
        modeleId: 'boulangerie',
        niveau: 1,
        reponses: { q_nom_projet: `Le pain ${id[0]}`, q_pains_jour: avancement },
        vocaux: {},
        textesIA: {},
        parcoursId: id,
        debutLe: modifieLe,
        modifieLe,
        ...champs,
      };
      const resume: ResumeProjet = {
        id,
        modeleId: projet.modeleId,
        nomProjet: `Le pain ${id[0]}`,
        niveau: 1,
        modifieLe,
        etat: avancement === 1 ? 'plan_pret' : 'en_cours',
        suivi: { avancement: [avancement, 0, 0, 0], restantes: 0, pourMonter: null },
      };
      const resumes = [resume, ...etat.resumes.filter((autre) => autre.id !== id)];
      textes.set(cleProjet(id), JSON.stringify(projet));
      etat = { ...etat, projet, resumes };
      suivi.suivre();
    },
    /** She shows a paper for the open project. */
    photographier(): void {
      const demande = { projetId: etat.projet!.id, nature: 'cahier_caisse' } as const;
      pieces = [nouvellePiece({ ...demande, cible: null, pieceExigeeId: null }, randomUUID())];
      suivi.suivre();
    },
    supprimer(id: string): void {
      const resumes = etat.resumes.filter((autre) => autre.id !== id);
      etat = { ...etat, resumes, projet: etat.projet?.id === id ? null : etat.projet };
      textes.delete(cleProjet(id));
      suivi.suivre();
    },

    /** What the server knows of an account, and all that it took from it. */
    async serveur(
      compte: string,
    ): Promise<{ readonly accords: AccordsServeur | null; readonly recus: readonly Recu[] }> {
      return JSON.parse(String((await demander('GET /suivi-qv/essai', compte)).corps));
    },
    async ordonner(compte: string, ordres: Ordres): Promise<void> {
      await demander('PUT /suivi-qv/essai', compte, JSON.stringify(ordres));
    },
  };

  function creerMagasin(naissance: number): Magasin {
    const tour = async () => {
      await attendre(essai.delaiStockage);
      if (vie !== naissance) await attendre('perdu');
    };
    return enOrdre({
      async getItem(cle: string) {
        await tour();
        if (essai.illisible(cle)) throw new Error(`getItem ${cle}`);
        return textes.get(cle) ?? null;
      },
      async setItem(cle: string, texte: string) {
        await tour();
        if (essai.plein) throw new Error(`setItem ${cle}`);
        textes.set(cle, texte);
      },
      removeItem: async (cle: string) => (await tour(), void textes.delete(cle)),
      clear: async () => textes.clear(),
      getAllKeys: async () => [...textes.keys()],
    });
  }

  const services: Omit<ServicesSuivi, 'ecritures'> = {
    maintenant: Date.now,
    uuid: randomUUID,
    client,
    async fabriquerPdfPlan({ reponses }) {
      await attendre(essai.delaiImpression);
      const pdf = Buffer.from(`%PDF-1.4 ${JSON.stringify(reponses)}`);
      const sha256 = createHash('sha256').update(pdf).digest('hex');
      return { etat: 'ok', base64: pdf.toString('base64'), sha256, taille: pdf.length };
    },
    session: () => ({
      etat: qui === null ? 'invite' : qui === '!' ? 'expiree' : 'connecte',
      utilisateur:
        qui === null || qui === '?' || qui === '!' ? null : utilisateurEssai(qui, { nom: qui }),
      async jetonAcces() {
        await attendre(essai.delaiJeton);
        return qui === '?' || !ecran.enLigne ? null : qui;
      },
    }),
    dossier: () => donneesDe(etat),
    pieces: () => pieces,
  };

  async function demander(appel: string, jeton: string, corps = ''): Promise<Reponse> {
    const url = new URL(`http://localhost${appel.split(' ')[1]}`);
    const { signal } = new AbortController();
    return trouverRoute(routes, appel)!.repondre({ url, corps: Buffer.from(corps), jeton, signal });
  }

  async function repondre(appel: string, compte: string, contenu: unknown): Promise<Intrus> {
    const { statut, corps, attendre } = await demander(appel, compte, String(contenu ?? ''));
    return [statut, String(corps), attendre];
  }

  globalThis.fetch = (async (adresse: string, options: RequestInit) => {
    const { method, headers, body, signal, redirect } = options;
    if (!ecran.enLigne) throw new TypeError('Network request failed');
    const appel = `${method} ${adresse.replace(API_PAR_DEFAUT, '')}`;
    const compte = String(Object(headers).Authorization).replace('Bearer ', '');
    const { aller = 50, retour = 50 } = essai.reseau(appel, compte);
    const abandon = new Promise<never>((_, reject) =>
      signal?.addEventListener('abort', () => reject(new Error('Aborted'))),
    );
    await Promise.race([abandon, attendre(aller)]);
    const [statut, texte, secondes] = essai.intrus ?? (await repondre(appel, compte, body));
    if (statut === 307 && redirect === 'error') throw new TypeError('Failed to fetch');
    await Promise.race([abandon, attendre(retour)]);
    return {
      ok: statut >= 200 && statut < 300,
      status: statut,
      text: async () => texte,
      headers: { get: () => (secondes === undefined ? null : String(secondes)) },
    };
  }) as unknown as typeof fetch;

  essai.demarrer();
  return essai;
}

function attendre(ms: number | 'perdu'): Promise<void> {
  return new Promise((resolve) => {
    if (ms === 'perdu') return;
    if (ms === 0) resolve();
    else setTimeout(resolve, ms);
  });
}
