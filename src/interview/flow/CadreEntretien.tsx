/*
 * Wraps a moment of the interview in its heading, its strip of parts, its thread and its bar. The
 * parts are worked out anew from the asked questions on each drawing; the current one gives the
 * heading its rank, and the answers in the project decide which places count as done. The thread
 * and the bar come from the caller and pass through, with the memory banner put above the thread.
 */
import type { ReactNode } from 'react';
import { BandeauMemoire } from '../../design/blocs/BandeauMemoire';
import { compte } from '../../engine/formulas/format';
import { nomMinuscule } from '../../engine/interview/phrasesNiveau';
import { estRepondue } from '../../engine/interview/entretien';
import { ConversationEntretien } from '../conversation/ConversationEntretien';
import { frisePartie, partieCourante, placeDansParties } from '../conversation/parties';
import { partieDe } from './avancee';
import type { Seance } from './useSeance';

export interface CadreEntretienProps {
  readonly seance: Seance;
  /** The question, among those that are asked, whose part shows as the current one. */
  readonly position: number;
  readonly sousTitre?: string;
  readonly fil: ReactNode;
  readonly barre: ReactNode;
}

/** What surrounds every moment of the interview: how far she is, the thread and its bar. */
export function CadreEntretien({ seance, position, sousTitre, fil, barre }: CadreEntretienProps) {
  const { dossier, reglages, ou, courante } = seance;
  // One entry for each asked question, in the same order: a place in this list is also a place in
  // ou.posees, which estFaite relies on.
  const parties = ou.posees.map((posee) => partieDe(posee, reglages.langue));
  const index = placeDansParties(
    parties,
    position,
    courante && partieDe(courante, reglages.langue),
  );
  // There may be no current part; the heading then drops its rank and label, and the strip takes a
  // general label.
  const partie = partieCourante(parties, index);
  const rang = partie && `Partie ${partie.numero} sur ${partie.total}`;
  const estFaite = (place: number) => {
    const posee = ou.posees[place];
    return posee !== undefined && estRepondue(dossier.reponses, posee.question);
  };
  return (
    <ConversationEntretien
      heros={{
        partie: [sousTitre, rang, partie?.libelle].filter(Boolean).join(' · '),
        titre: titreRestantes(ou.restantes, nomMinuscule(dossier.niveau, reglages.langue)),
        parties: frisePartie(parties, index, estFaite),
        libelleFrise: partie ? `${rang} : ${partie.libelle}` : 'Parties de ton plan',
      }}
      fil={
        <>
          <BandeauMemoire />
          {fil}
        </>
      }
      barre={barre}
    />
  );
}

/**
 * At zero the title announces a last check instead of a count.
 */
function titreRestantes(restantes: number, niveau: string): string {
  if (restantes === 0) return 'Dernière vérification';
  return `Encore ${compte(restantes, 'question')} pour ton plan ${niveau}`;
}
