/** Asks the server what it knows, and brings the phone into line with it. */
import type { CoeurSuivi } from './coeurSuivi';
import { depuisMoinsDe, FERMETURE_MS, RECONCILIATION_MS } from './delais';
import { ajouterALaFile, demandeAccords, estAccords } from './demandes';
import type { EtatServeur } from './protocole';
import { reconcilier } from './reconcilier';

export function creerPasseLecture(coeur: CoeurSuivi) {
  const { services, etat, changer, vivant } = coeur;

  return async function passer({ force = false } = {}): Promise<void> {
    if (!vivant() || !coeur.telephone().enLigne) return;
    const maintenant = services.maintenant();
    const { lueLe, introuvableLe } = etat();
    if (!force && depuisMoinsDe(RECONCILIATION_MS, lueLe, maintenant)) return;
    if (depuisMoinsDe(FERMETURE_MS, introuvableLe, maintenant)) return;
    const config = await coeur.configuration();
    // While the token was renewed she may have left, or another reading may have begun.
    if (!config || !vivant() || etat().lueLe !== lueLe) return;

    changer({ lueLe: maintenant });
    const accordsAuDepart = etat().accords;
    const { donnees, statut, code } = await services.client.lireSuivi(config);
    if (!vivant()) return;
    if (donnees) return suivreServeur(donnees, etat().accords !== accordsAuDepart);
    if (statut === 404) coeur.evenement('introuvable');
    if (statut === 403 && code === 'compte_non_pris_en_charge') coeur.evenement('inerte');
  };

  /** `depasse`: the consents have changed since the server was asked, and it did not know yet. */
  function suivreServeur(serveur: EtatServeur, depasse: boolean): void {
    const avant = etat();
    const { accords, projets } = reconcilier({
      accordsEnFile: depasse || avant.file.some(estAccords),
      accords: avant.accords,
      projets: avant.locaux,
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
}

/** The very same record when nothing in it is new: it is then not stored again. */
function siChange<T>(avant: T, apres: T): T {
  return JSON.stringify(avant) === JSON.stringify(apres) ? avant : apres;
}
