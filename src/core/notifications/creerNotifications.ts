/** Holds the list of notifications, saves it, and raises some of them on the phone. */
import { randomUUID } from 'expo-crypto';
import { AppState } from 'react-native';
import type { Langue } from '../../data/schema';
import {
  alerter,
  annulerAlertes,
  demanderPermission,
  lirePermission,
  ouvrirReglagesAlertes,
  type Permission,
} from '../../platform/alertes';
import { demander } from '../../platform/dialogue';
import { creerAbonnes } from '../abonnes';
import { estFiche } from '../storage/fiche';
import * as regles from './notifications';
import type { Notification, NouvelleNotification, TypeNotification } from './notifications';
import { ecrire, lire } from '../storage/stockage';
import { signalerFaute, siPanne } from '../signaler';

const CLE_LISTE = 'notifications';
const CLE_PROPOSITION = 'notifications_alertes';

type Liste = readonly Notification[];

export function creerNotifications() {
  let reglages: { readonly systeme: boolean; readonly langue: Langue } = {
    systeme: true,
    langue: 'fr',
  };
  /** Whether the user was asked, once and for all, if the phone may tell her. */
  let proposees = false;
  /** Whether she has just said no to the phone: from Android 13 on, it may answer as if it had never asked. */
  let refusees = false;
  let chargement: Promise<void> | undefined;
  const enAttente: (() => void)[] = [];
  const abonnes = creerAbonnes();

  const operations = {
    /** Adds an entry, unless the list knows its `cle`. `systeme`: the phone may show it too. */
    notifier(nouvelle: NouvelleNotification, { systeme = false } = {}): void {
      const moment = maintenant();
      apresChargement(() => {
        const id = randomUUID();
        const liste = regles.ajouter(valeur.liste, nouvelle, moment, id);
        const entree = liste.find((autre) => autre.id === id);
        if (!entree) return;
        tenir(liste);
        const absente = AppState.currentState !== 'active';
        if (systeme && reglages.systeme && absente) void montrer(entree);
      });
    },
    marquerLue(id: string): void {
      modifier((liste, moment) => regles.marquerLue(liste, id, moment));
    },
    toutMarquerLu(): void {
      modifier(regles.toutMarquerLu);
    },
    marquerTypeLu(type: TypeNotification): void {
      modifier((liste, moment) => regles.marquerTypeLu(liste, type, moment));
    },
    marquerCleLue(cle: string): void {
      modifier((liste, moment) => regles.marquerCleLue(liste, cle, moment));
    },
    retirer(id: string): void {
      modifier((liste) => regles.retirer(liste, id));
    },
    oublierProjet(projetId: string): void {
      modifier((liste) => regles.oublierProjet(liste, projetId));
    },
    demanderAlertes,
    /** Asks once, when there is first something to wait for. */
    proposerAlertes: (): void => apresChargement(() => void proposerAlertes()),
    ouvrirReglagesSysteme: (): void => void ouvrirReglagesAlertes(),
    /** What the user's settings say of phone notifications. */
    regler(nouveaux: typeof reglages): void {
      reglages = nouveaux;
    },
    toutEffacer,
  };

  let valeur = {
    /** False until the stored list is loaded. */
    pret: false,
    /** The newest first. */
    liste: [] as Liste,
    nonLues: 0,
    /** Whether the phone shows the app's notifications. */
    etatAlertes: 'inconnu' as Permission,
    ...operations,
  };

  function changer(partiel: Partial<typeof valeur>): void {
    valeur = { ...valeur, ...partiel };
    abonnes.prevenir();
  }

  function demarrer(): Promise<void> {
    return (chargement ??= (async () => {
      const [liste, proposition, etatAlertes] = await Promise.all([
        lire(CLE_LISTE),
        lire(CLE_PROPOSITION),
        permission(),
      ]);
      proposees = estFiche(proposition) && proposition.proposees === true;
      const relue = regles.purger(regles.relire(liste), maintenant());
      changer({ pret: true, liste: relue, nonLues: regles.nonLues(relue), etatAlertes });
      for (const action of enAttente.splice(0)) action();
    })());
  }

  /** What is asked before the load is over happens after it, to what was loaded. */
  function apresChargement(action: () => void): void {
    if (valeur.pret) action();
    else enAttente.push(action);
  }

  function modifier(changement: (liste: Liste, moment: string) => Liste): void {
    const moment = maintenant();
    apresChargement(() => tenir(changement(valeur.liste, moment)));
  }

  function tenir(liste: Liste): void {
    changer({ liste, nonLues: regles.nonLues(liste) });
    void ecrire(CLE_LISTE, liste);
  }

  async function permission(): Promise<Permission> {
    const lue = await lirePermission().catch(siPanne('refusees' as const));
    return lue === 'inconnu' && refusees ? 'refusees' : lue;
  }

  async function montrer(entree: Notification): Promise<void> {
    if ((await permission()) !== 'accordees') return;
    const { title: titre, body: texte } = regles.contenuSysteme(entree, reglages.langue);
    // The entry stands in the app's own list all the same.
    await alerter({ id: entree.id, titre, texte }).catch(signalerFaute);
  }

  /** Gives true when the phone will show notifications. */
  async function demanderAlertes(): Promise<boolean> {
    try {
      const accordees = await demanderPermission();
      refusees = !accordees;
      changer({ etatAlertes: accordees ? 'accordees' : 'refusees' });
      return accordees;
    } catch (erreur) {
      signalerFaute(erreur);
      return false;
    }
  }

  async function proposerAlertes(): Promise<void> {
    if (proposees) return;
    proposees = true;
    void ecrire(CLE_PROPOSITION, { proposees });
    if ((await permission()) !== 'inconnu') return;
    const reponse = await demander(
      'Être prévenu ?',
      'Quand ton vocal est écrit ou ton plan prêt, on peut te prévenir sur ton téléphone. Le message ne dit rien de ton projet.',
      [
        { cle: 'non', texte: 'Plus tard', style: 'annuler' },
        { cle: 'oui', texte: 'Oui, me prévenir' },
      ],
    );
    if (reponse === 'oui') await demanderAlertes();
  }

  async function toutEffacer(): Promise<void> {
    await demarrer();
    proposees = false;
    changer({ liste: [], nonLues: 0 });
    await Promise.all([ecrire(CLE_LISTE, null), ecrire(CLE_PROPOSITION, null)]);
    await annulerAlertes().catch(signalerFaute);
  }

  return {
    demarrer,
    lire: () => valeur,
    abonner: abonnes.abonner,
    /** The user may have changed it in the phone's settings. */
    async relirePermission(): Promise<void> {
      changer({ etatAlertes: await permission() });
    },
  };
}

export type ValeurNotifications = ReturnType<ReturnType<typeof creerNotifications>['lire']>;

function maintenant(): string {
  return new Date().toISOString();
}
