/** Asks the server what it knows, and brings the phone into line with it. */
import { signaler } from '../core/signaler';
import { motSurLeCompte } from './client';
import type { CoeurSuivi } from './coeurSuivi';
import { depuisMoinsDe, FERMETURE_MS, PASSAGE_SANS_RESEAU_MS, RECONCILIATION_MS } from './delais';
import { ajouterALaFile, demandeAccords, estAccords } from './demandes';
import { avecEtatLocal, type EtatsLocaux } from './etatLocal';
import type { EtatServeur } from './protocole';
import { reconcilier } from './reconcilier';

export function creerPasseLecture(coeur: CoeurSuivi) {
  const { services, etat, changer, vivant } = coeur;
  let minuterie: ReturnType<typeof setTimeout> | undefined;

  /** Gives true once the phone is in line with a new view of the server's. */
  async function passer({ force = false } = {}): Promise<boolean> {
    if (!vivant() || !coeur.telephone().enLigne) return false;
    const maintenant = services.maintenant();
    const { lueLe, introuvableLe } = etat();
    if (!force && depuisMoinsDe(RECONCILIATION_MS, lueLe, maintenant)) return false;
    if (depuisMoinsDe(FERMETURE_MS, introuvableLe, maintenant)) return false;
    reessayer();
    const config = await coeur.configuration();
    // While the token was renewed she may have left, or another reading may have begun.
    if (!config || !vivant() || etat().lueLe !== lueLe) return false;

    changer({ lueLe: maintenant });
    const accordsAuDepart = etat().accords;
    const reponse = await services.client.lireSuivi(config);
    if (!vivant()) return false;
    const mot = motSurLeCompte(reponse);
    if (mot) coeur.evenement(mot);
    if (!reponse.donnees) return false;
    clearTimeout(minuterie);
    suivreServeur(reponse.donnees, etat().accords !== accordsAuDepart);
    return true;
  }

  /** Nothing can be sent before the server has answered: until then it is asked again and again. */
  function reessayer(): void {
    clearTimeout(minuterie);
    minuterie = setTimeout(() => {
      if (coeur.telephone().enLigne) passer({ force: true }).catch(signaler);
      else reessayer();
    }, PASSAGE_SANS_RESEAU_MS);
  }

  /** `depasse`: the consents have changed since the server was asked, and it did not know yet. */
  function suivreServeur(serveur: EtatServeur, depasse: boolean): void {
    const avant = etat();
    const { accords, projets } = reconcilier({
      accordsEnFile: depasse || avant.file.some(estAccords),
      accords: avant.accords,
      projets: avecEffaces(serveur),
      serveur,
      maintenantMs: services.maintenant(),
    });
    let file = avant.file;
    if (accords && !accords.suivre) file = file.filter(estAccords);
    if (accords?.aSynchroniser && !file.some(estAccords)) {
      file = ajouterALaFile(file, demandeAccords(accords, services.uuid(), coeur.heure()));
    }
    changer({
      accords: siChange(avant.accords, accords),
      locaux: siChange(avant.locaux, projets),
      file: siChange(avant.file, file),
      serveur,
      introuvableLe: 0,
      nouvelles: avant.nouvelles + 1,
    });
  }

  /**
   * The answer to a declaration may be lost, and she may erase the project before the next one, or while
   * nobody follows her.
   */
  function avecEffaces({ projets }: EtatServeur): EtatsLocaux {
    const { aQui, locaux } = etat();
    return projets
      .map(({ projet_id }) => projet_id)
      .filter((id) => aQui[id] === coeur.compte.cle && !coeur.present(id) && !locaux[id]?.declareLe)
      .reduce((avant, id) => avecEtatLocal(avant, id, { declareLe: coeur.heure() }), locaux);
  }

  return { passer, arreter: () => clearTimeout(minuterie) };
}

/** The very same record when nothing in it is new: it is then not stored again. */
function siChange<T>(avant: T, apres: T): T {
  return JSON.stringify(avant) === JSON.stringify(apres) ? avant : apres;
}
