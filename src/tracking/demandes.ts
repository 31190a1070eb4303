/** The requests that wait to be sent: the consents at most once, each project at most once. */
import { estFiche, texteOu } from '../core/storage/fiche';
import type { Accords } from './accords';
import { ATTENTE_MAX_MS, attenteDemandee, PEREMPTION_DEMANDE_MS, REPRISES_FILE_MS } from './delais';
import { corpsAccords, type CorpsAccords, type CorpsProjet } from './protocole';

interface Attente {
  /** Also that of the body. */
  readonly cle: string;
  /** ISO 8601 in UTC, as `prochainEssaiLe`. */
  readonly creeLe: string;
  /** That failed. */
  readonly essais: number;
  readonly prochainEssaiLe: string;
}

export interface DemandeAccords extends Attente {
  readonly type: 'accords';
  readonly projetId: null;
  readonly corps: CorpsAccords;
}

export interface DemandeProjet extends Attente {
  readonly type: 'projet';
  readonly projetId: string;
  readonly corps: CorpsProjet;
}

export type Demande = DemandeAccords | DemandeProjet;

/** In the order in which they were added. */
export type FileDemandes = readonly Demande[];

export function demandeAccords(
  { suivre, copiePdf }: Accords,
  cle: string,
  creeLe: string,
): DemandeAccords {
  const corps = corpsAccords(cle, suivre, copiePdf && copiePdf === 'oui');
  return { cle, type: 'accords', projetId: null, corps, ...neeLe(creeLe) };
}

export function demandeProjet(projetId: string, corps: CorpsProjet, creeLe: string): DemandeProjet {
  return { cle: corps.cle, type: 'projet', projetId, corps: { ...corps }, ...neeLe(creeLe) };
}

function neeLe(creeLe: string) {
  return { creeLe, essais: 0, prochainEssaiLe: creeLe };
}

export function estAccords(demande: Demande): demande is DemandeAccords {
  return demande.type === 'accords';
}

/** The newer one takes the place of the one that it outdates, at the end. */
export function ajouterALaFile(file: FileDemandes, nouvelle: Demande): FileDemandes {
  const perimee = ({ type, projetId }: Demande) =>
    type === nouvelle.type && (type === 'accords' || projetId === nouvelle.projetId);
  return [...file.filter((demande) => !perimee(demande)), nouvelle];
}

export function retirerDeLaFile(file: FileDemandes, cle: string): FileDemandes {
  return file.filter((demande) => demande.cle !== cle);
}

export function purgerFile(file: FileDemandes, maintenant: number): FileDemandes {
  return file.filter(({ creeLe }) => maintenant - Date.parse(creeLe) < PEREMPTION_DEMANDE_MS);
}

/** The one to send now. While the consents wait, nothing else goes. */
export function prochaineDemande(file: FileDemandes, maintenant: number): Demande | null {
  const accords = file.find(estAccords);
  if (accords) return estDue(accords, maintenant) ? accords : null;
  const age = ({ creeLe }: Demande) => Date.parse(creeLe) || 0;
  const parAge = [...file].sort((a, b) => age(a) - age(b));
  return parAge.find((demande) => estDue(demande, maintenant)) ?? null;
}

/** When the phone's clock was set back, a wait is longer than any, or begins before the first try. */
function estDue({ creeLe, essais, prochainEssaiLe }: Demande, maintenant: number): boolean {
  const le = Date.parse(prochainEssaiLe);
  const jamaisTentee = essais === 0 && Date.parse(creeLe) > maintenant;
  return !(le > maintenant) || le > maintenant + ATTENTE_MAX_MS || jamaisTentee;
}

/** When to look at the queue again, in milliseconds; null when nothing waits. */
export function prochaineEcheance(
  file: FileDemandes,
  maintenant = Date.now(),
  projetsPermis = true,
): number | null {
  const accords = file.filter(estAccords);
  const attendues = accords.length > 0 || !projetsPermis ? accords : file;
  if (attendues.length === 0) return null;
  const echeances = attendues.map(({ prochainEssaiLe }) => Date.parse(prochainEssaiLe));
  return Math.min(...echeances, maintenant + ATTENTE_MAX_MS);
}

export function apresEchec<D extends Demande>(
  demande: D,
  maintenant: number,
  retryApresS: number | null = null,
): D {
  const essais = demande.essais + 1;
  const reprise = REPRISES_FILE_MS[essais - 1] ?? REPRISES_FILE_MS.at(-1)!;
  const attente = attenteDemandee(retryApresS, reprise);
  return { ...demande, essais, prochainEssaiLe: new Date(maintenant + attente).toISOString() };
}

export function rejouerMaintenant<D extends Demande>(demande: D, le: string): D {
  return { ...demande, prochainEssaiLe: le };
}

export function relireFile(valeur: unknown): FileDemandes {
  return Array.isArray(valeur) ? valeur.flatMap((element) => relireDemande(element) ?? []) : [];
}

function relireDemande(valeur: unknown): Demande | null {
  if (!estFiche(valeur)) return null;
  const { cle, type, projetId, corps, creeLe, essais, prochainEssaiLe } = valeur;
  const connue = type === 'accords' || (type === 'projet' && typeof projetId === 'string');
  if (typeof cle !== 'string' || !connue || !estFiche(corps)) return null;
  const epoque = new Date(0).toISOString();
  return {
    cle,
    type,
    projetId: texteOu(projetId, null),
    corps,
    creeLe: texteOu(creeLe, epoque),
    essais: typeof essais === 'number' ? essais : 0,
    prochainEssaiLe: texteOu(prochainEssaiLe, epoque),
  } as unknown as Demande;
}
