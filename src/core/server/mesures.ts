/**
 * Anonymous events of a project's journey, when the user allows it. They wait on the phone and go to the
 * server in batches. A batch keeps its id until an answer allows its removal: one whose answer was lost
 * is known when it comes again.
 */
import { randomUUID } from 'expo-crypto';
import { estFiche, estTexteRempli } from '../storage/fiche';
import { avecDelai, poster } from './requete';
import { ecrire, lire } from '../storage/stockage';
import { signalerFaute } from '../signaler';

export const DUREE_MAX_S = 7_776_000;

const CLE_FILE = 'mesures_file';
const CLE_LOT = 'mesures_lot';
const FILE_MAX = 300;
const LOT_MAX = 50;
const ESPACEMENT_MS = 30_000;
const DELAI_ENVOI_MS = 10_000;

export interface Evenement {
  readonly type: 'parcours_commence' | 'palier_atteint' | 'recit_confirme' | 'pdf_partage';
  /** Drawn when the project was begun: it tells neither the user nor the phone. */
  readonly parcours: string;
  readonly modele: string;
  readonly palier?: number;
  readonly duree_s?: number;
}

export interface Mesure extends Evenement {
  readonly horodatage: string;
}

export interface LotMesures {
  readonly id: string;
  /** How many events it holds, from the head of the queue. */
  readonly nb: number;
}

/** The queue is held in memory for the run. */
export function creerMesures() {
  let file: readonly Mesure[] = [];
  let lot: LotMesures | null = null;
  let chargement: Promise<void> | undefined;
  let envoi: Promise<void> | undefined;
  let dernierDebut = -Infinity;
  let oubli = new AbortController();

  function charger(): Promise<void> {
    return (chargement ??= (async () => {
      file = nettoyerFile(await lire(CLE_FILE), FILE_MAX);
      // Of older versions.
      void ecrire('installation', null);
      const stocke = await lire(CLE_LOT);
      lot = estLot(stocke) ? stocke : null;
    })());
  }

  /** Records an event and starts a send. Never rejects. */
  async function mesurer(base: string, evenement: Evenement): Promise<void> {
    const mesure = construireMesure(evenement, new Date());
    await charger();
    file = [...file, mesure];
    if (file.length > FILE_MAX) {
      file = file.slice(-FILE_MAX);
      lot = null;
      void ecrire(CLE_LOT, null);
    }
    await ecrire(CLE_FILE, file);
    void envoyerMesures(base);
  }

  /** Sends what waits, unless a send runs or has just begun. Never rejects. */
  async function envoyerMesures(base: string): Promise<void> {
    const ecoule = Date.now() - dernierDebut;
    // Below zero, the phone's clock was set back.
    if (!base || envoi || (ecoule >= 0 && ecoule < ESPACEMENT_MS)) return;
    dernierDebut = Date.now();
    envoi = envoyer(base).catch(signalerFaute);
    await envoi;
    envoi = undefined;
  }

  async function envoyer(base: string): Promise<void> {
    await charger();
    while (file.length > 0) {
      const { lot: pret, evenements } = preparerLot(file, lot, LOT_MAX, randomUUID);
      if (pret !== lot) {
        lot = pret;
        await ecrire(CLE_LOT, pret);
      }
      const corps = { lot: pret.id, evenements };
      const { status } = await avecDelai(
        DELAI_ENVOI_MS,
        (signal) => poster(`${base}/mesures`, corps, signal),
        oubli.signal,
      );
      if (!lotAEnlever(status)) return;
      // Not by their number: a full queue may have dropped some of them meanwhile.
      file = file.filter((mesure) => !evenements.includes(mesure));
      lot = null;
      await Promise.all([ecrire(CLE_FILE, file), ecrire(CLE_LOT, null)]);
    }
  }

  /** Forgets the events not sent yet, in memory and on the phone; writes nothing afterwards. */
  async function oublierMesures(): Promise<void> {
    oubli.abort();
    await charger();
    file = [];
    lot = null;
    await envoi;
    oubli = new AbortController();
    await Promise.all([ecrire(CLE_FILE, null), ecrire(CLE_LOT, null)]);
  }

  return { mesurer, envoyerMesures, oublierMesures };
}

export const { mesurer, envoyerMesures, oublierMesures } = creerMesures();

export function construireMesure(
  { type, parcours, modele, palier, duree_s }: Evenement,
  date: Date,
): Mesure {
  const dureeConnue = typeof duree_s === 'number' && duree_s >= 0 && duree_s <= DUREE_MAX_S;
  return {
    type,
    parcours,
    modele,
    horodatage: date.toISOString().slice(0, 10),
    ...(palier && { palier }),
    ...(dureeConnue && { duree_s: Math.round(duree_s) }),
  };
}

/** The latest events of a stored queue, without those of older versions. */
export function nettoyerFile(stockee: unknown, max: number): readonly Mesure[] {
  const elements: readonly unknown[] = Array.isArray(stockee) ? stockee : [];
  return elements.filter(estMesure).slice(-max);
}

function estMesure(element: unknown): element is Mesure {
  return estFiche(element) && 'parcours' in element && !('installation' in element);
}

/** The batch under way with the same events again, or else a new one. */
export function preparerLot(
  file: readonly Mesure[],
  enCours: LotMesures | null,
  taille: number,
  nouvelId: () => string,
): { readonly lot: LotMesures; readonly evenements: readonly Mesure[] } {
  const valable = enCours && enCours.nb > 0 && enCours.nb <= file.length;
  const lot = valable ? enCours : { id: nouvelId(), nb: Math.min(taille, file.length) };
  return { lot, evenements: file.slice(0, lot.nb) };
}

function estLot(valeur: unknown): valeur is LotMesures {
  return estFiche(valeur) && estTexteRempli(valeur.id) && typeof valeur.nb === 'number';
}

/** Received, or never to be taken by the server: it would come back for ever. */
export function lotAEnlever(statut: number): boolean {
  const refuse = statut >= 400 && statut < 500 && statut !== 408 && statut !== 429;
  return refuse || (statut >= 200 && statut < 300);
}
