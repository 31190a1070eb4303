/*
 * Holds what the dossier screen needs to have the text rewritten and to share the PDF. `partager`
 * opens a choice when her documents can travel too, otherwise it sends the PDF at once;
 * `envoyerDossier` then builds the page, hands it over and records the outcome in `etat`.
 * Rewriting runs apart, with its own progress and message.
 */
import { useState } from 'react';
import { nomPdf, piecesAEnvoyer } from '../../../core/documents/nommage';
import type { Piece } from '../../../core/documents/piece';
import { cleTexteDossier, type TextesRediges } from '../../../core/projects/textesRediges';
import { signalerFaute } from '../../../core/signaler';
import { envoiGroupeDisponible } from '../../../documents/envoi';
import type { DossierPme } from '../../../engine/plan/dossierOffre';
import { htmlDossierPme } from '../../../print/offer/htmlDossierPme';
import { partagerPage } from '../../partage/partagerPage';
import { messageDeFin } from '../../partage/redigerSections';
import { useRedaction } from '../../partage/useRedaction';

export interface DossierAPartager {
  readonly projetId: string;
  readonly offreId: string;
  readonly titre: string;
  readonly dossier: DossierPme;
  readonly textes: TextesRediges;
  readonly pieces: readonly Piece[];
  readonly dateJour: string;
}

/** `remis_seul`: this phone can hand over the PDF, but none of her documents with it. */
export type EtatPartage = 'non' | 'en_cours' | 'remis_seul' | 'echec';

/** What she can do with the dossier of an offer: have it written better, and share it. */
export function usePartageDossier(aPartager: DossierAPartager) {
  const { projetId, offreId, titre, dossier, textes, pieces, dateJour } = aPartager;
  const { progres, rediger } = useRedaction();
  /** What became of the last rewriting. */
  const [message, setMessage] = useState('');
  const [etat, setEtat] = useState<EtatPartage>('non');
  const [feuille, setFeuille] = useState(false);

  // Worked out at each render from the current documents, so the list offered in the sheet and the
  // one described in the PDF follow the same rule about identity.
  const inclureIdentite = avecIdentite(dossier, pieces);
  const aEnvoyer = piecesAEnvoyer(pieces, inclureIdentite);

  async function ameliorer(): Promise<void> {
    // Cleared first, so the result of an earlier rewriting does not stay up during the new one.
    setMessage('');
    // The offer is part of the key: the same section is stored apart for each offer.
    const cleDe = (cle: string) => cleTexteDossier(offreId, cle);
    const issue = await rediger({ sections: dossier.sections, cleDe });
    setMessage(messageDeFin(issue, 'rubrique(s)', SANS_RESEAU));
  }

  function partager(): void {
    // The sheet is worth showing only if there is something to send and a way to send it.
    if (aEnvoyer.length > 0 && envoiGroupeDisponible()) setFeuille(true);
    else void envoyerDossier(false);
  }

  async function envoyerDossier(envoyees: boolean): Promise<void> {
    if (etat === 'en_cours') return;
    setFeuille(false);
    setEtat('en_cours');
    try {
      // The page is told whether the documents travel with it, so `envoyees` must match the
      // `pieces` handed over below.
      const annexe = { pieces, inclureIdentite, envoyees };
      const html = htmlDossierPme(dossier, titre, textes, dateJour, annexe);
      const remis = await partagerPage(html, {
        nomPdf: nomPdf(titre, 'dossier'),
        titre,
        projetId,
        pieces: envoyees ? aEnvoyer : [],
      });
      // Depends on what the phone can do, not on her choice: if she declines to send her documents
      // where it was possible, the state returns to `non`.
      const seul = aEnvoyer.length > 0 && !envoiGroupeDisponible();
      setEtat(remis && seul ? 'remis_seul' : 'non');
    } catch (erreur) {
      signalerFaute(erreur);
      setEtat('echec');
    }
  }

  return {
    progres,
    message,
    ameliorer: () => void ameliorer(),
    etat,
    partager,
    aEnvoyer,
    feuille,
    fermerFeuille: () => setFeuille(false),
    envoyerDossier: (envoyees: boolean) => void envoyerDossier(envoyees),
  };
}

/** They are hers: they go only to a lender who asks for one, once she has given it. */
function avecIdentite(dossier: DossierPme, pieces: readonly Piece[]): boolean {
  // Matches by id: owning an identity card is not enough, it must be attached to one of the
  // documents that this dossier lists.
  const identites = pieces.filter(({ nature }) => nature === 'identite').map(({ id }) => id);
  return dossier.pieces.some(({ piecesIds }) => piecesIds.some((id) => identites.includes(id)));
}

const SANS_RESEAU = "Pas de réseau pour l'instant. Ton dossier reste utilisable tel quel.";
