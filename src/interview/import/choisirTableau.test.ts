/*
 * Runs choisirTableau from end to end on files written to the cache, with only the document picker
 * mocked in this code. The helper choisir writes the bytes, makes the picker return them under a
 * given name and size, and boils the outcome down to something easy to compare. The table of cases
 * covers encodings, extensions, size and an empty table; the last test covers a closed picker and
 * a missing file.
 */
import * as documents from 'expo-document-picker';
import { adresse, fichiers } from '../../platform/fichiers';
import { choisirTableau } from './choisirTableau';
import { TAILLE_MAX_OCTETS } from './tableauReels';

jest.mock('expo-document-picker');

const COPIE = adresse('cache', 'DocumentPicker/tableau');
const ENTETE = 'Rubrique;Période;Montant;Devise;Taux USD-CDF\n';
/**
 * The fixed costs are in francs: 5 600 000 at 2800 to the dollar gives the 2000 expected in LU.
 * The sales are already in dollars and leave the rate empty.
 */
const TABLEAU = `${ENTETE}Dépenses fixes;2025;5 600 000;CDF;2800\nVentes;2025;12 000;USD;\n`;

/**
 * The same table with tabs for semicolons and CRLF line ends, so both must be accepted to reach
 * the same amounts.
 */
const EN_COLONNES = TABLEAU.replaceAll(';', '\t').replaceAll('\n', '\r\n');

/** What becomes of a file: the amounts read, or what she is told. */
async function choisir(name: string, contenu: Uint8Array, size?: number) {
  // Written again for each case, since choisirTableau deletes the copy that it was given.
  await fichiers.ecrireOctets(COPIE, contenu);
  jest
    .mocked(documents.getDocumentAsync)
    .mockResolvedValue({ canceled: false, assets: [{ uri: COPIE, name, size, lastModified: 0 }] });
  const choix = await choisirTableau();
  // Checked before the outcome is looked at, so it holds for refused files as well as for those
  // that are read.
  expect(await fichiers.existe(COPIE)).toBe(false);
  if (choix.fin === 'refuse') return choix.message;
  if (choix.fin === 'annule') return choix.fin;
  return choix.analyse.lignes.map(({ rubrique, montantUsd }) => `${rubrique} ${montantUsd}`);
}

/**
 * Gives one byte a letter. An accented letter or a no-break space then breaks the rules of UTF-8,
 * which forces decoderCsv onto its fallback.
 */
const latin1 = (texte: string) => new Uint8Array(Buffer.from(texte, 'latin1'));
const utf8 = (texte: string) => new Uint8Array(Buffer.from(texte));
const utf16 = (texte: string) => new Uint8Array(Buffer.from(`\uFEFF${texte}`, 'utf16le'));
const LU = ['depenses_fixes 2000', 'ventes 12000'];
const AUTRE_TYPE = 'Ce type de fichier n’est pas pris. Enregistre ton tableau en CSV.';

test.each<[string, Uint8Array, number | undefined, string | readonly string[]]>([
  ['tableau.csv', utf8(TABLEAU), undefined, LU],
  ['TABLEAU.CSV', utf8(`\uFEFF${TABLEAU}`), TAILLE_MAX_OCTETS, LU],
  // An older spreadsheet: one byte a letter, no-break spaces between thousands, and a long comment.
  [
    'tableau.txt',
    latin1(`${TABLEAU.replace(/(?<=\d) (?=\d)/g, '\u00A0')}${'é\u0080 '.repeat(20_000)}`),
    undefined,
    LU,
  ],
  // "Texte Unicode": two bytes a letter, tabs between columns. Some machines write the other byte first.
  ['tableau.txt', utf16(EN_COLONNES), undefined, LU],
  ['tableau.txt', new Uint8Array(Buffer.from(utf16(EN_COLONNES)).swap16()), undefined, LU],
  ['comptes.xlsx', utf8(TABLEAU), undefined, 'Enregistre ton tableau en CSV.'],
  ['comptes.pdf', utf8('%PDF'), undefined, AUTRE_TYPE],
  ['comptes', utf8(TABLEAU), undefined, AUTRE_TYPE],
  [
    'tableau.csv',
    utf8(TABLEAU),
    TAILLE_MAX_OCTETS + 1,
    'Ce fichier est trop gros (10 Mo au plus).',
  ],
  [
    'tableau.csv',
    utf8(ENTETE),
    undefined,
    'Je n’arrive pas à lire ce fichier : Le fichier ne contient aucun chiffre.',
  ],
])('%s is read or refused, and never kept', async (nom, contenu, taille, attendu) => {
  expect(await choisir(nom, contenu, taille)).toEqual(attendu);
});

test('a picker that is closed says nothing, a file that cannot be opened says so', async () => {
  jest.mocked(documents.getDocumentAsync).mockResolvedValue({ canceled: true, assets: null });
  expect(await choisirTableau()).toEqual({ fin: 'annule' });
  // Nothing writes COPIE in this test, so reading it fails and the general message is expected.
  jest.mocked(documents.getDocumentAsync).mockResolvedValue({
    canceled: false,
    assets: [{ uri: COPIE, name: 'tableau.csv', lastModified: 0 }],
  });
  expect(await choisirTableau()).toEqual({
    fin: 'refuse',
    message: 'Je n’arrive pas à lire ce fichier. Il est peut-être protégé : choisis-en un autre.',
  });
});
