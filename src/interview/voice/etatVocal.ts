/** What a voice answer goes through, from the first word to the text that she confirms. */

/** What the widget shows. */
export type Etape = 'repos' | 'ecoute' | 'envoi' | 'texte' | 'garde';

export type ProblemeVocal = 'sansMicro' | 'sansSon' | 'sansReseau';

export interface EtatVocal {
  readonly activite: 'ecoute' | 'envoi' | null;
  readonly champOuvert: boolean;
  readonly texte: string;
  /** She has typed in it since she last spoke. */
  readonly deSaMain: boolean;
  /** What the field opened on by itself: her recording written out, or what she had begun to write. */
  readonly trouve: 'transcrit' | 'commence' | null;
  /** The last text that the background wrote, as the interview gave it. */
  readonly proposition?: string;
  /** No text has come yet for the kept recording. */
  readonly attendu: boolean;
  /** One came while she was busy. */
  readonly arrive: string | null;
  readonly note: ProblemeVocal | null;
  /** Length of the recording made on this visit. */
  readonly secondes: number | null;
}

export type EvenementVocal =
  | { readonly type: 'ecoute' | 'effacer' | 'echec' | 'clavier' | 'reparler' }
  | { readonly type: 'probleme'; readonly note: 'sansMicro' | 'sansSon' }
  | { readonly type: 'envoi'; readonly secondes: number }
  | { readonly type: 'ecrit' | 'saisie'; readonly texte: string }
  | { readonly type: 'proposition'; readonly texte: string | undefined };

export function etatInitial(
  texte: string,
  proposition: string | undefined,
  commence = '',
): EtatVocal {
  const vide: EtatVocal = {
    activite: null,
    champOuvert: commence !== '',
    texte: commence || texte,
    deSaMain: commence !== '',
    trouve: commence ? 'commence' : null,
    attendu: true,
    arrive: null,
    note: null,
    secondes: null,
  };
  return suite(vide, { type: 'proposition', texte: proposition });
}

export function etapeVocale({ champOuvert, activite }: EtatVocal, garde: boolean): Etape {
  if (champOuvert) return 'texte';
  return activite ?? (garde ? 'garde' : 'repos');
}

export function suite(etat: EtatVocal, evenement: EvenementVocal): EtatVocal {
  switch (evenement.type) {
    case 'ecoute':
      return { ...etat, activite: 'ecoute', note: null };
    case 'effacer':
      return montrer({ ...etat, activite: null });
    case 'probleme': {
      const { note } = evenement;
      return { ...etat, activite: null, note, champOuvert: note === 'sansMicro' };
    }
    case 'envoi': {
      const { secondes } = evenement;
      const neuf = { attendu: true, arrive: null, deSaMain: false, note: null };
      return { ...etat, ...neuf, activite: 'envoi', secondes };
    }
    case 'ecrit':
      return recevoir(finirEnvoi(etat), evenement.texte);
    case 'echec': {
      const fini = finirEnvoi(etat);
      const { attendu, arrive, champOuvert, activite } = fini;
      const sansReseau = attendu && arrive === null && !champOuvert && activite === null;
      return montrer(sansReseau ? { ...fini, note: 'sansReseau' } : fini);
    }
    case 'proposition': {
      const { texte: proposition } = evenement;
      const vue = { ...etat, proposition };
      return proposition === undefined ? vue : recevoir(vue, proposition);
    }
    case 'clavier':
      return { ...etat, champOuvert: true };
    case 'saisie':
      return { ...etat, texte: evenement.texte, deSaMain: evenement.texte.trim() !== '' };
    case 'reparler':
      return { ...etat, champOuvert: false, trouve: null };
  }
}

/** A new recording may have begun meanwhile. */
function finirEnvoi(etat: EtatVocal): EtatVocal {
  return etat.activite === 'envoi' ? { ...etat, activite: null } : etat;
}

/** What she typed stays: a text that comes after it only ends the wait, and a second one changes nothing. */
function recevoir(etat: EtatVocal, texte: string): EtatVocal {
  if (!etat.attendu) return etat;
  return etat.deSaMain
    ? { ...etat, attendu: false, note: null }
    : montrer({ ...etat, arrive: texte });
}

function montrer(etat: EtatVocal): EtatVocal {
  if (etat.arrive === null || etat.activite) return etat;
  // Empty for a recording of which nothing could be written.
  const texte = etat.arrive.trim();
  return {
    ...etat,
    texte,
    champOuvert: true,
    trouve: texte ? 'transcrit' : null,
    attendu: false,
    arrive: null,
    note: null,
  };
}
