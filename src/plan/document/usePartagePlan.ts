/*
 * Leads a share from the press to the delivery. If some sections still hold her own words, a first
 * sheet offers to rewrite them; if documents can go along, a second one asks about them; then the
 * page is printed and handed over. One state holds whichever sheet is open, so the two cannot show
 * together. A rewriting run and a print both make the hook busy, and a failure ends as a message.
 * The project and plan passed in serve for the choices on screen, while the print reads the stores
 * again.
 */
import { useState } from 'react';
import { envoiGroupeDisponible } from '../../documents/envoi';
import { nomPdf, piecesAEnvoyer } from '../../core/documents/nommage';
import { useDossierDuMoment } from '../../core/projects/useDossier';
import type { Projet } from '../../core/projects/projets';
import { cleTextePlan, type TextesRediges } from '../../core/projects/textesRediges';
import { signalerFaute } from '../../core/signaler';
import { usePiecesDuMoment } from '../../documents/usePieces';
import type { SectionPlan } from '../../engine/plan/corpsDuPlan';
import type { Plan } from '../../engine/plan/plan';
import { htmlPlan } from '../../print/htmlPlan';
import { useSuiviQv } from '../../tracking/useSuiviQv';
import { partagerPage } from '../partage/partagerPage';
import { messageDeFin, type FinRedactions } from '../partage/redigerSections';
import { useRedaction } from '../partage/useRedaction';

export interface MessagePlan {
  readonly texte: string;
  /** A share has failed: it is told where she asked for it. */
  readonly partage: boolean;
}

/**
 * What she can do with the plan shown: have it written better, and share it. Each step reads the stores
 * as they are then: a run lasts minutes, and has just changed the texts that it hands on to the print.
 */
export function usePartagePlan(projet: Projet, plan: Plan, textes: TextesRediges) {
  const lire = useDossierDuMoment();
  const lirePieces = usePiecesDuMoment();
  const signalerPartagePdf = useSuiviQv((s) => s.signalerPartagePdf);
  const { progres, rediger } = useRedaction();
  const [message, setMessage] = useState<MessagePlan | null>(null);
  const [impression, setImpression] = useState(false);
  const [feuille, setFeuille] = useState<'rediger' | 'envoyer' | null>(null);
  /** She wants it as it is: this screen does not ask again. */
  const [telQuel, setTelQuel] = useState(false);

  // Sections without text have nothing to rewrite, so they are neither sent nor counted.
  const avecTexte = plan.sections.filter(({ texte }) => texte.trim());
  /** Those that still say what she said, word for word. */
  const brutes = avecTexte.filter(({ cle }) => !textes[cle]);
  const occupe = impression || progres !== null;

  // Takes all sections that have text by default, so those already rewritten are done again. The
  // share passes just the raw ones. The outcome is returned so that the caller can decide whether
  // to go on.
  async function ameliorer(sections: readonly SectionPlan[] = avecTexte): Promise<FinRedactions> {
    setMessage(null);
    const cleDe = (cle: string) => cleTextePlan(projet, plan.niveau, cle);
    const issue = await rediger({ sections, cleDe });
    const texte = messageDeFin(issue, 'section(s)', SANS_RESEAU);
    if (texte) setMessage({ texte, partage: false });
    return issue;
  }

  function lancerPartage(): void {
    if (occupe) return;
    // The question is skipped once there is nothing raw left, or once she has chosen to share as
    // it is.
    if (brutes.length > 0 && !telQuel) setFeuille('rediger');
    else partager();
  }

  async function redigerPuisPartager(): Promise<void> {
    if (occupe) return;
    setFeuille(null);
    const { fin } = await ameliorer(brutes);
    // Any other ending sends nothing. The message set by ameliorer then stays, except for a
    // missing network.
    if (fin === 'complete') partager();
    if (fin === 'sans_reseau') {
      // The next press goes straight on instead of offering again a rewriting that could not be
      // done. The message is set a second time to mark it as a share's failure, which lets the
      // next attempt clear it.
      setTelQuel(true);
      setMessage({ texte: SANS_RESEAU, partage: true });
    }
  }

  // Closing the sheet does not set telQuel; this choice does, and it lasts as long as the hook
  // stays mounted.
  function partagerTelQuel(): void {
    if (occupe) return;
    setFeuille(null);
    setTelQuel(true);
    partager();
  }

  function partager(): void {
    const aEnvoyer = piecesAEnvoyer(lirePieces().pieces, false);
    // The question about documents is asked only if there is one to send and the device can send
    // several files together.
    if (aEnvoyer.length > 0 && envoiGroupeDisponible()) setFeuille('envoyer');
    else void envoyerDocument(false);
  }

  async function envoyerDocument(avecPieces: boolean): Promise<void> {
    if (impression) return;
    setFeuille(null);
    setImpression(true);
    // Clears a failure of sharing and keeps what was said of a rewriting, which may have ended
    // just before.
    setMessage((avant) => (avant?.partage ? null : avant));
    try {
      const { dossier, modele, socle, params, reglages, mesure } = lire();
      // Another project may have been opened meanwhile: its content must not leave under this
      // plan's name. The finally block still frees the screen.
      if (dossier?.id !== projet.id || !modele) return;
      const { pieces } = lirePieces();
      // Spreading the project just read brings in the texts written a moment ago, which the projet
      // of this render may lack.
      const html = htmlPlan({
        ...dossier,
        niveau: plan.niveau,
        modele,
        socle,
        params,
        taux: reglages.tauxUsdCdf,
        pieces,
        envoyees: avecPieces,
      });
      const partage = await partagerPage(html, {
        nomPdf: nomPdf(plan.nomProjet, 'plan'),
        titre: plan.nomProjet,
        projetId: projet.id,
        pieces: avecPieces ? piecesAEnvoyer(pieces, false) : [],
      });
      // A share that did not go through is not counted, and is not reported as a failure either.
      if (partage) {
        mesure('pdf_partage');
        signalerPartagePdf(projet.id);
      }
    } catch (erreur) {
      signalerFaute(erreur);
      setMessage({ texte: "Le PDF n'a pas pu être créé. Réessaie.", partage: true });
    } finally {
      setImpression(false);
    }
  }

  return {
    progres,
    message,
    occupe,
    feuille,
    fermerFeuille: () => setFeuille(null),
    parties: brutes.length,
    ameliorer: () => void ameliorer(),
    lancerPartage,
    redigerPuisPartager: () => void redigerPuisPartager(),
    partagerTelQuel,
    envoyerDocument: (avecPieces: boolean) => void envoyerDocument(avecPieces),
  };
}

const SANS_RESEAU =
  "Pas de réseau pour l'instant. Ton document reste utilisable tel quel ; réessaie plus tard.";
