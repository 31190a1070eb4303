/** Has the waiting recordings written by the server, one after the other, for the user to check. */
import { cleProjet, type Projet } from './projets';
import { ROUTES } from '../routes';
import { cleVocalTranscrit, delaiAvantPassage, retirerVocalPerdu, vocauxEnAttente } from './vocaux';
import { SANS_TEXTES } from './textesRediges';
import type { Coeur } from './coeur';
import { signalerFaute } from '../signaler';

const ESPACEMENT_MS = 20_000;
const ESSAIS_MAX = 6;
/** Until then the question that was answered has the recording written itself. */
const DELAI_QUESTION_MS = 60_000;

export function creerTranscription({ etat, changer, ecritures, services }: Coeur) {
  /** Requests made for each recording, by address. */
  const essais = new Map<string, number>();
  /** New recordings, by address, each left to its question until this runs out. */
  const confies = new Map<string, ReturnType<typeof setTimeout>>();
  let dernierDebut = 0;
  let enCours = false;
  let horsLigne = false;
  let minuterie: ReturnType<typeof setTimeout> | undefined;

  /** A call during a pass is dropped. `force`: at once, and every recording has its attempts anew. */
  async function passer({ force = false } = {}): Promise<void> {
    const { projet } = etat();
    if (!projet || enCours) return;
    const candidats = aEcrire();
    if (candidats.length === 0) return signaler(false);

    const delai = delaiAvantPassage(dernierDebut, Date.now(), ESPACEMENT_MS);
    if (!force && delai > 0) return prevoir(delai);
    dernierDebut = Date.now();
    if (force) essais.clear();
    enCours = true;
    let echec = false;
    try {
      for (const question of candidats) {
        const uri = projet.vocaux[question];
        if (uri && !(await ecrireVocal(projet, question, uri))) echec = true;
      }
    } finally {
      enCours = false;
      signaler(echec);
      const { vocaux = {} } = etat().projet ?? {};
      const reste = aEcrire().some((question) => essaisDe(vocaux[question]) < ESSAIS_MAX);
      // The network's return starts a pass by itself.
      if (reste && !horsLigne) prevoir(ESPACEMENT_MS);
    }
  }

  function prevoir(delai: number): void {
    clearTimeout(minuterie);
    minuterie = setTimeout(() => {
      minuterie = undefined;
      void passer();
    }, delai);
  }

  /** The open project's questions whose recording has no text yet, and nobody at work on it. */
  function aEcrire(): readonly string[] {
    const { projet, propositions } = etat();
    if (!projet) return [];
    return vocauxEnAttente(projet).filter(
      (question) => !(question in propositions) && !confies.has(projet.vocaux[question] ?? ''),
    );
  }

  function essaisDe(uri = ''): number {
    return essais.get(uri) ?? 0;
  }

  /** The user goes on meanwhile: she may have answered, recorded again, or left this project. */
  function attend(question: string, uri: string): boolean {
    const { projet } = etat();
    return (
      projet?.vocaux[question] === uri &&
      vocauxEnAttente(projet).includes(question) &&
      !ecritures.estRetenue(cleProjet(projet.id))
    );
  }

  /** Gives false when the recording still waits because something failed. */
  async function ecrireVocal({ id }: Projet, question: string, uri: string): Promise<boolean> {
    if (!attend(question, uri)) return true;
    const dejaFaits = essaisDe(uri);
    if (dejaFaits >= ESSAIS_MAX) return false;

    const audio = await services.vocaux.lire(uri);
    if (audio === null && (await services.vocaux.perdu(uri))) {
      if (attend(question, uri)) retirer(question);
      return true;
    }
    // What no network can carry is not the recording's failure: it goes when the network is back.
    if (!horsLigne) essais.set(uri, dejaFaits + 1);
    if (audio === null) return false;

    let texte: string;
    try {
      const { apiUrl, langue } = etat().reglages;
      const ecrit = await services.transcrire(apiUrl, audio, 'audio/mp4', langue);
      texte = ecrit.texte_fr || ecrit.texte_original || '';
    } catch (erreur) {
      signalerFaute(erreur);
      return false;
    }
    if (proposerTexte(question, uri, texte)) prevenir(id, question, uri);
    return true;
  }

  /** For her to check. Gives false when the recording is not waited for any more. */
  function proposerTexte(question: string, uri: string, texte: string): boolean {
    if (!attend(question, uri)) return false;
    changer((avant) => ({
      ...avant,
      propositions: { ...avant.propositions, [question]: texte.trim() },
    }));
    return true;
  }

  function prevenir(projetId: string, question: string, uri: string): void {
    services.notifier(
      {
        cle: cleVocalTranscrit(projetId, question, uri),
        type: 'vocal_transcrit',
        projetId,
        message: { cle: 'vocal_pret_a_verifier' },
        lien: ROUTES.accueil,
        source: 'locale',
      },
      { systeme: true },
    );
  }

  /** The file no longer exists. Not a change of the user's: its date stays. */
  function retirer(question: string): void {
    changer((avant) => ({
      ...avant,
      projet: avant.projet && {
        ...avant.projet,
        ...retirerVocalPerdu(avant.projet, question),
        ...SANS_TEXTES,
      },
      perdus: avant.perdus + 1,
    }));
  }

  function signaler(probleme: boolean): void {
    changer((avant) => (avant.probleme === probleme ? avant : { ...avant, probleme }));
  }

  return {
    passer,
    /** A question has a new recording. */
    suivreVocal(uri: string): void {
      const reprendre = () => {
        confies.delete(uri);
        void passer();
      };
      confies.set(uri, setTimeout(reprendre, DELAI_QUESTION_MS));
    },
    /** Its question has had it written itself: nothing needs to send it again. Null when it has not. */
    rendreVocal(question: string, uri: string, texte: string | null): void {
      clearTimeout(confies.get(uri));
      confies.delete(uri);
      if (texte !== null) proposerTexte(question, uri, texte);
      else if (!minuterie) prevoir(ESPACEMENT_MS);
    },
    /** True while the phone knows that it cannot reach the internet. */
    suivreReseau(sansReseau: boolean): void {
      // She was told that it is tried again then: one more time, also for what had failed too often.
      if (horsLigne && !sansReseau) {
        for (const [uri, faits] of essais) essais.set(uri, Math.min(faits, ESSAIS_MAX - 1));
      }
      horsLigne = sansReseau;
    },
    arreter(): void {
      for (const attente of [minuterie, ...confies.values()]) clearTimeout(attente);
      minuterie = undefined;
      confies.clear();
    },
  };
}
