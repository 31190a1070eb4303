/** What she decides about being followed, and what it changes at once. */
import { auPlus } from '../core/server/requete';
import { siPanne } from '../core/signaler';
import { accordsVierges, type Accords } from './accords';
import { arreterSuivi } from './arreterSuivi';
import { DELAI_ARRET_MS } from './client';
import type { CoeurSuivi } from './coeurSuivi';
import { horodatageLocal } from './delais';
import { demandeAccords, estAccords, type Demande } from './demandes';
import { apresCoupureSuivre, avecEtatLocal } from './etatLocal';

export interface VoisinsChoix {
  readonly demander: (demande: Demande) => void;
  readonly declarer: () => Promise<void>;
}

export function creerChoix(coeur: CoeurSuivi, { demander, declarer }: VoisinsChoix) {
  const { services, etat, changer, vivant } = coeur;

  /** Gives false when nothing can change any more. */
  function changerAccords(changement: (le: string) => Partial<Accords>): boolean {
    if (!vivant()) return false;
    const le = coeur.heure();
    const avant = etat().accords ?? accordsVierges(le);
    const dits = { ...avant, ...changement(le) };
    const voulus = { ...dits, majLe: le, aSynchroniser: true, aConfirmer: true };
    // A "no" to being followed takes the copy with it: with copiePdf at "oui", changing suivre to
    // false gives "non", and a later "yes" does not bring it back.
    const accords: Accords = voulus.suivre ? voulus : { ...voulus, copiePdf: 'non' };
    const { locaux, file } = etat();
    // Consents, local states and queue change in one step. After a "no" the queue keeps nothing
    // but consents, so a project that was waiting cannot leave.
    changer(
      accords.suivre
        ? { accords }
        : { accords, locaux: apresCoupureSuivre(locaux), file: file.filter(estAccords) },
    );
    demander(demandeAccords(accords, services.uuid(), le));
    return true;
  }

  // A null date stands for the moment of the change itself.
  function suivreOuNon(suivre: boolean, vuLe: string | null): void {
    const change = changerAccords((le) => ({ suivre, ecran1VuLe: vuLe ?? le }));
    if (change && suivre) void declarer();
  }

  function repondreCopiePdf(oui: boolean): void {
    const copiePdf = oui ? 'oui' : 'non';
    const change = changerAccords((le) => ({ copiePdf, ecran2VuLe: le }));
    if (change) changer({ nouvelles: etat().nouvelles + 1 });
  }

  function signalerPartagePdf(projetId: string): void {
    // A share counts for a followed project of hers alone.
    if (!vivant() || !etat().accords?.suivre || !coeur.estSien(projetId)) return;
    const pdfPartageLe = horodatageLocal(services.maintenant());
    changer({ locaux: avecEtatLocal(etat().locaux, projetId, { pdfPartageLe }) });
    void declarer();
  }

  function arreterAuMieux(): Promise<boolean> {
    // The outer limit gives false even if a step other than the request hangs, and a failure gives
    // false too. An outcome that is neither "arrete" nor "echec" gives true without turning the
    // tracking off.
    const arreter = async () => {
      const issue = await arreterSuivi({
        ...coeur,
        ...services,
        envoyer: (config, corps) =>
          services.client.envoyerAccords({ ...config, delaiMs: DELAI_ARRET_MS }, corps),
      });
      if (issue === 'arrete') coeur.eteindre();
      return issue !== 'echec';
    };
    return auPlus(DELAI_ARRET_MS, arreter, false).catch(siPanne(false));
  }

  return {
    repondreAnnonce: (suivre: boolean) => suivreOuNon(suivre, null),
    // Keeps the date at which she first saw the announcement; answering the announcement sets it
    // anew.
    changerSuivre: (suivre: boolean) => suivreOuNon(suivre, etat().accords?.ecran1VuLe ?? null),
    repondreCopiePdf,
    changerCopiePdf(oui: boolean): void {
      // Without this guard a "yes" would be turned into "non" and still queue a request.
      if (etat().accords?.suivre) repondreCopiePdf(oui);
    },
    signalerPartagePdf,
    arreterAuMieux,
  };
}
