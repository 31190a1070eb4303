/** Opens, starts and erases projects. */
import { randomUUID } from 'expo-crypto';
import type { Fiche } from '../storage/fiche';
import { effacerAncienneCopie } from './migration';
import {
  CLE_PROJET_ACTIF,
  CLE_PROJETS,
  cleProjet,
  sansResume,
  supprimerProjetOrdonne,
  type EtapesSuppression,
} from './projets';
import { ecrireVerifie, ficheLue } from '../storage/stockage';
import type { Coeur } from './coeur';
import { ETAT_INITIAL } from './etat';
import { ouvrirFiche, vocauxDe } from './fiches';

const SANS_PROJET = { projet: null, propositions: {} };

export function creerProjetsDuTelephone(coeur: Coeur) {
  const { etat, changer, poser, ecritures, services } = coeur;
  /** The last thing asked to be open wins, whatever storage reads first. */
  let derniereDemande = 0;

  /** "depasse": something else was asked for since. An unreadable project leaves open what was. */
  async function ouvrirProjet(id: string): Promise<'ouvert' | 'depasse' | 'illisible'> {
    const demande = ++derniereDemande;
    if (etat().projet?.id === id) return 'ouvert';
    const fiche = await lireFiche(id);
    const ouverture = fiche && ouvrirFiche(id, fiche);
    if (demande !== derniereDemande) return 'depasse';
    if (!ouverture) return 'illisible';
    const { aSupprimer } = ouverture;
    const projet = coeur.rattraper(ouverture.projet);
    changer((avant) => ({ ...avant, projet, propositions: {} }));
    void coeur.supprimerVocaux(id, aSupprimer);
    void coeur.rapatrierVocaux(projet);
    return 'ouvert';
  }

  function nouveauProjet(): void {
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
    changer((avant) => ({ ...avant, projet, propositions: {} }));
    const { mesuresUsage, apiUrl } = etat().reglages;
    if (!mesuresUsage) return;
    const { parcoursId: parcours } = projet;
    void services.mesurer(apiUrl, { type: 'parcours_commence', parcours, modele: modeleId });
  }

  /** Rejects with "effacement_non_verifie"; the project is then still listed. */
  async function supprimerProjet(id: string): Promise<void> {
    const cle = cleProjet(id);
    // A save under way would bring the project back.
    const retenue = await ecritures.retenir((autre) => autre === cle);
    const { projet } = etat();
    // Held back too: if the erasure fails half-way, the project that stays open is stored again.
    if (projet?.id === id) ecritures.ecrire(cle, projet);
    const { documents } = services;
    const etapes: EtapesSuppression = {
      async effacerPieces() {
        await documents.effacerPiecesProjet(id);
        await documents.effacerVisibles(id);
      },
      effacerVocaux: async () => supprimerEnregistrements([await lireFiche(id)]),
      effacerDossier: async () =>
        (await effacerAncienneCopie(services.magasin, id, await lireFiche(id))) &&
        (await ecrireVerifie(services.magasin, cle, null)),
      async retirerDeLIndex() {
        changer((avant) => {
          const { liste, actifId } = sansResume(avant.resumes, avant.projet?.id ?? null, id);
          const reste = { ...avant, resumes: liste };
          return actifId === null ? { ...reste, ...SANS_PROJET } : reste;
        });
        retenue.oublier();
      },
    };
    try {
      await documents.pendantEffacement([id], () => supprimerProjetOrdonne(etapes));
    } finally {
      retenue.lever();
    }
    services.oublierAlertes(id);
    await Promise.all([CLE_PROJETS, CLE_PROJET_ACTIF].map(ecritures.stocker));
  }

  /** Rejects with "effacement_non_verifie"; the memory is then unchanged. The session is not touched. */
  async function effacerTout(): Promise<void> {
    const retenue = await ecritures.retenir(() => true);
    const { documents, vocaux } = services;
    const ids = etat().resumes.map(({ id }) => id);
    try {
      await documents.pendantEffacement(ids, async () => {
        await supprimerEnregistrements(await Promise.all(ids.map(lireFiche)));
        const restes = await vocaux.lister();
        await Promise.all(restes.map((uri) => vocaux.supprimer(uri)));
        verifier((await vocaux.lister()).length === 0);
        verifier((await documents.effacerToutesLesCopies()) === 0);
        await documents.effacerToutesLesPieces(ids);
        await services.oublierMesures();
        verifier(await services.effacerStockage());
      });
      retenue.oublier();
      derniereDemande += 1;
      poser({ ...ETAT_INITIAL, pret: true });
    } finally {
      retenue.lever();
    }
  }

  /** As the user left it: the open project, or what storage holds or will hold. */
  async function lireFiche(id: string): Promise<Fiche | null> {
    const { projet } = etat();
    return projet?.id === id ? { ...projet } : ficheLue(await ecritures.lire(cleProjet(id)));
  }

  async function supprimerEnregistrements(fiches: readonly (Fiche | null)[]): Promise<void> {
    const uris = fiches.flatMap((fiche) => Object.values(fiche ? vocauxDe(fiche) : {}));
    await Promise.all(uris.map((uri) => services.vocaux.supprimer(uri)));
  }

  return { ouvrirProjet, nouveauProjet, commencer, supprimerProjet, effacerTout };
}

function verifier(efface: boolean): void {
  if (!efface) throw new Error('effacement_non_verifie');
}
