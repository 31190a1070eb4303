/*
 * Checks the rules on when a photo may be read and what follows a failure. The first table sets
 * nature, format and consent against the warning and the offer to read; the others set error codes
 * against an immediate or a later new try.
 */
import { pieceEssai } from '../../../testing/pieceEssai';
import type { CodeNature } from '../../engine/papers/reglesPieces';
import { ErreurLecture, type CodeLecture } from '../../core/server/erreurLecture';
import {
  decisionAvertissement,
  messageLecture,
  peutReessayerPlusTard,
  proposerLectureApresPrise,
  reessayerApres,
} from './lecture';

// Consent does not help a PDF or a "lieu": format and nature are looked at first.
test.each<[CodeNature, 'image/jpeg' | 'application/pdf', boolean, string]>([
  ['cahier_caisse', 'image/jpeg', false, 'demander'],
  ['cahier_caisse', 'image/jpeg', true, 'deja_accepte'],
  ['releve_bancaire', 'application/pdf', true, 'sans_objet'],
  ['lieu', 'image/jpeg', true, 'sans_objet'],
])('a document "%s" (%s), agreed to: %s', (nature, format, lecture, decision) => {
  const consentement = { lieu: false, lecture, envoi: false } as const;
  const piece = pieceEssai(1, nature, { format, consentement });
  expect(decisionAvertissement(piece)).toBe(decision);
  expect(proposerLectureApresPrise(piece)).toBe(decision !== 'sans_objet');
});

test.each<[CodeLecture, boolean, boolean]>([
  ['trop_lourd', true, false],
  ['hors_reseau', false, true],
  ['delai', false, true],
  ['trop_de_lectures', false, true],
  ['indisponible', false, true],
  ['format', false, false],
  ['annule', false, false],
])('after "%s": again smaller %s, later %s', (code, aussitot, plusTard) => {
  const erreur = new ErreurLecture(code);
  // The second call stands for a photo already sent smaller, and is false even for "trop_lourd".
  expect([reessayerApres(erreur, false), reessayerApres(erreur, true)]).toEqual([aussitot, false]);
  expect(peutReessayerPlusTard(erreur)).toBe(plusTard);
});

test('any other failure has words for the user too', () => {
  // An error of another class is treated as "inconnue", whatever its text says.
  expect(messageLecture(new Error('500'))).toBe(messageLecture(new ErreurLecture('inconnue')));
  expect(peutReessayerPlusTard(new Error('500'))).toBe(false);
});
