/** The app's own list of notifications. Rules only: the provider holds the list and saves it. */
import type { Langue } from '../../data/schema';
import { estFiche, estTexteRempli } from '../storage/fiche';
import { MESSAGES_NOTIFICATION, t, type CleMessage } from '../texts/textes';

export const TYPES_NOTIFICATION = [
  'vocal_transcrit',
  'plan_pret',
  'statut_offre',
  'session_expiree',
  'info',
] as const;
export type TypeNotification = (typeof TYPES_NOTIFICATION)[number];

/** What the phone itself shows: the type alone decides, so that it never tells of a project. */
export const CLE_MESSAGE_PAR_TYPE: Readonly<Record<TypeNotification, CleMessage>> = {
  vocal_transcrit: 'vocal_pret_a_verifier',
  plan_pret: 'plan_pret',
  statut_offre: 'offre_statut_change',
  session_expiree: 'reconnecte_toi',
  info: 'info_generale',
};

export interface Notification {
  readonly id: string;
  /** Chosen by who raises it: the list never holds one twice. */
  readonly cle: string;
  readonly type: TypeNotification;
  readonly projetId: string | null;
  readonly message: { readonly cle: CleMessage; readonly params?: object };
  /** The path in the app that it opens, with its leading "/". */
  readonly lien: string | null;
  readonly creeLe: string;
  readonly lueLe: string | null;
  readonly source: 'locale' | 'serveur';
}

export type NouvelleNotification = Omit<Notification, 'id' | 'creeLe' | 'lueLe'>;

type Liste = readonly Notification[];

export const JOURS_MAX = 90;
export const ELEMENTS_MAX = 100;
const JOUR_MS = 86_400_000;

/** The very same list when its `cle` is already there. */
export function ajouter(
  liste: Liste,
  nouvelle: NouvelleNotification,
  maintenant: string,
  id: string,
): Liste {
  if (liste.some(({ cle }) => cle === nouvelle.cle)) return liste;
  const { cle, type, projetId, message, lien, source } = nouvelle;
  const entree = {
    id,
    cle,
    type,
    projetId,
    message,
    lien,
    creeLe: maintenant,
    lueLe: null,
    source,
  };
  return purger([entree, ...liste], maintenant);
}

/** Neither too old nor too many, newest first. Of too many, the oldest that were read go first. */
export function purger(liste: Liste, maintenant: string): Liste {
  const limite = Date.parse(maintenant) - JOURS_MAX * JOUR_MS;
  const recentes = parDate(liste.filter(({ creeLe }) => Date.parse(creeLe) >= limite));
  const enTrop = Math.max(0, recentes.length - ELEMENTS_MAX);
  const lues = recentes.filter(({ lueLe }) => lueLe !== null);
  const retirees = new Set(lues.slice(Math.max(0, lues.length - enTrop)));
  return recentes.filter((entree) => !retirees.has(entree)).slice(0, ELEMENTS_MAX);
}

function parDate(liste: Liste): Liste {
  return [...liste].sort((a, b) => Date.parse(b.creeLe) - Date.parse(a.creeLe));
}

export function marquerLue(liste: Liste, id: string, moment: string): Liste {
  return liste.map((entree) => (entree.id === id ? lue(entree, moment) : entree));
}

export function toutMarquerLu(liste: Liste, moment: string): Liste {
  return liste.map((entree) => lue(entree, moment));
}

/** What they asked for is done. */
export function marquerTypeLu(liste: Liste, type: TypeNotification, moment: string): Liste {
  return liste.map((entree) => (entree.type === type ? lue(entree, moment) : entree));
}

export function marquerCleLue(liste: Liste, cle: string, moment: string): Liste {
  return liste.map((entree) => (entree.cle === cle ? lue(entree, moment) : entree));
}

function lue(entree: Notification, moment: string): Notification {
  return entree.lueLe === null ? { ...entree, lueLe: moment } : entree;
}

export function retirer(liste: Liste, id: string): Liste {
  return liste.filter((entree) => entree.id !== id);
}

/** What was told of a project leads nowhere once the project is gone. */
export function oublierProjet(liste: Liste, projetId: string): Liste {
  return liste.filter((entree) => entree.projetId !== projetId);
}

export function nonLues(liste: Liste): number {
  return liste.filter(({ lueLe }) => lueLe === null).length;
}

/** The entries of a stored list that can still be shown, newest first. */
export function relire(valeur: unknown): Liste {
  const ids = new Set<string>();
  const cles = new Set<string>();
  const gardees: Notification[] = [];
  for (const element of Array.isArray(valeur) ? valeur : []) {
    const entree = relireEntree(element);
    if (!entree || ids.has(entree.id) || cles.has(entree.cle)) continue;
    ids.add(entree.id);
    cles.add(entree.cle);
    gardees.push(entree);
  }
  return parDate(gardees);
}

function relireEntree(valeur: unknown): Notification | null {
  if (!estFiche(valeur) || !estFiche(valeur.message)) return null;
  const { id, cle, projetId, lien, creeLe, lueLe, source } = valeur;
  const type = TYPES_NOTIFICATION.find((connu) => connu === valeur.type);
  const message = relireMessage(valeur.message);
  if (!estTexteRempli(id) || typeof cle !== 'string' || !type || !message) return null;
  if (typeof creeLe !== 'string' || Number.isNaN(Date.parse(creeLe))) return null;
  return {
    id,
    cle,
    type,
    projetId: typeof projetId === 'string' ? projetId : null,
    message,
    lien: typeof lien === 'string' && lien.startsWith('/') ? lien : null,
    creeLe,
    lueLe: typeof lueLe === 'string' ? lueLe : null,
    source: source === 'serveur' ? 'serveur' : 'locale',
  };
}

function relireMessage({ cle, params }: Readonly<Record<string, unknown>>) {
  if (typeof cle !== 'string' || !Object.hasOwn(MESSAGES_NOTIFICATION, cle)) return null;
  const connue = cle as CleMessage;
  return typeof params === 'object' && params !== null ? { cle: connue, params } : { cle: connue };
}

export function rendre(
  { message }: Pick<Notification, 'message'>,
  langue: Langue,
): { readonly titre: string; readonly texte: string } {
  // Another version of the app, or the server, may have written the entry.
  const connu = Object.entries(MESSAGES_NOTIFICATION).find(([cle]) => cle === message.cle)?.[1];
  return connu
    ? { titre: t(langue, connu.titre), texte: t(langue, connu.texte) }
    : { titre: '', texte: '' };
}

export function contenuSysteme(
  { type }: Pick<Notification, 'type'>,
  langue: Langue,
): { readonly title: string; readonly body: string } {
  const { titre, texte } = rendre({ message: { cle: CLE_MESSAGE_PAR_TYPE[type] } }, langue);
  return { title: titre, body: texte };
}

export type GroupeDate = "Aujourd'hui" | 'Cette semaine' | 'Avant';

export function groupeDate(date: string, maintenant = new Date()): GroupeDate {
  const minuit = new Date(maintenant).setHours(0, 0, 0, 0);
  const moment = Date.parse(date);
  if (moment >= minuit) return "Aujourd'hui";
  return moment >= minuit - 6 * JOUR_MS ? 'Cette semaine' : 'Avant';
}

/** "il y a 5 min" */
export function ilYA(date: string, maintenant = Date.now()): string {
  const secondes = Math.round((maintenant - Date.parse(date)) / 1000);
  if (secondes < 60) return "à l'instant";
  const minutes = Math.round(secondes / 60);
  if (minutes < 60) return `il y a ${minutes} min`;
  const heures = Math.round(minutes / 60);
  if (heures < 24) return `il y a ${heures} h`;
  const jours = Math.round(heures / 24);
  return jours === 1 ? 'hier' : `il y a ${jours} jours`;
}
