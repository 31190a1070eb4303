/** Opens and starts projects. */
import { randomUUID } from 'expo-crypto';
import { cleProjet } from './projets';
import { ficheLue } from '../storage/stockage';
import type { Coeur } from './coeur';
import { SANS_PROJET } from './etat';
import { ouvrirFiche } from './fiches';

export function creerProjetsDuTelephone(coeur: Coeur) {
  const { etat, changer, ecritures, services } = coeur;
  /** The last thing asked to be open wins, whatever storage reads first. */
  let derniereDemande = 0;

  /** "depasse": something else was asked for since. An unreadable project leaves open what was. */
  async function ouvrirProjet(id: string): Promise<'ouvert' | 'depasse' | 'illisible'> {
    // Each request takes a number before the slow read. If the count has moved on when the read
    // ends, a later open, new or start has taken over.
    const demande = ++derniereDemande;
    // The count has already risen here, so going back to the project on screen also cancels a read
    // under way for another one.
    if (etat().projet?.id === id) return 'ouvert';
    const fiche = ficheLue(await ecritures.lire(cleProjet(id)));
    const ouverture = fiche && ouvrirFiche(id, fiche);
    // Tested before the unreadable case, so an overtaken request answers "depasse" even when its
    // project could not be read.
    if (demande !== derniereDemande) return 'depasse';
    if (!ouverture) return 'illisible';
    const { aSupprimer } = ouverture;
    // Nothing is awaited from the check above to the change of state, so no other request can slip
    // in between.
    const projet = coeur.rattraper(ouverture.projet);
    changer((avant) => ({ ...avant, projet, propositions: {} }));
    void coeur.supprimerVocaux(id, aSupprimer);
    void coeur.rapatrierVocaux(projet);
    return 'ouvert';
  }

  function nouveauProjet(): void {
    // Without this, a project still being read would open over the empty state.
    derniereDemande += 1;
    changer((avant) => ({ ...avant, ...SANS_PROJET }));
  }

  function commencer(modeleId: string): void {
    derniereDemande += 1;
    const maintenant = new Date().toISOString();
    const projet = {
      id: randomUUID(),
      modeleId,
      niveau: 1,
      reponses: {},
      vocaux: {},
      textesIA: {},
      parcoursId: randomUUID(),
      debutLe: maintenant,
      modifieLe: maintenant,
    } as const;
    // The project is on screen before any measure is sent, and nothing waits for that sending.
    changer((avant) => ({ ...avant, projet, propositions: {} }));
    const { mesuresUsage, apiUrl } = etat().reglages;
    if (!mesuresUsage) return;
    const { parcoursId: parcours } = projet;
    void services.mesurer(apiUrl, { type: 'parcours_commence', parcours, modele: modeleId });
  }

  return { ouvrirProjet, nouveauProjet, commencer };
}
