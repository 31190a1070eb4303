/** Photos without what they tell besides the image: where and when they were taken, and with what. */

/** `debut` is the 0xFF right before the marker; a scan's segment holds its image data too. */
export interface SegmentJpeg {
  readonly marqueur: number;
  readonly debut: number;
  readonly fin: number;
}

export interface AnalyseJpeg {
  /** Without the file's own first and last markers. */
  readonly segments: readonly SegmentJpeg[];
  /** How many bytes follow the end of the image. */
  readonly apresEoi: number;
}

const SOI = 0xd8;
const EOI = 0xd9;
const SOS = 0xda;
const TEM = 0x01;
const APP0 = 0xe0;
const APP2 = 0xe2;
const APP14 = 0xee;
const APP15 = 0xef;
const COM = 0xfe;

export function estJpeg(octets: Uint8Array): boolean {
  return octets.length > 4 && octets[0] === 0xff && octets[1] === SOI;
}

/** Some PDF files have something before their first line. */
export function estPdf(octets: Uint8Array): boolean {
  const debuts = octets.subarray(0, 1024 + 5);
  for (let i = debuts.indexOf(0x25); i >= 0; i = debuts.indexOf(0x25, i + 1)) {
    if (commencePar(debuts.subarray(i), '%PDF-')) return octets.length > 8;
  }
  return false;
}

export function hex(octets: Uint8Array | ArrayBuffer): string {
  return Array.from(new Uint8Array(octets), (octet) => octet.toString(16).padStart(2, '0')).join(
    '',
  );
}

/** Fails with "jpeg_invalide", as all that follows. */
export function analyserJpeg(octets: Uint8Array): AnalyseJpeg {
  if (!estJpeg(octets)) throw invalide();
  const segments: SegmentJpeg[] = [];
  let position = 2;
  while (octets[position] === 0xff) {
    const code = finDesFF(octets, position);
    const marqueur = octets[code];
    if (marqueur === undefined || marqueur === 0) throw invalide();
    if (marqueur === EOI) return { segments, apresEoi: octets.length - code - 1 };
    const fin = finDuSegment(octets, code, marqueur);
    segments.push({ marqueur, debut: code - 1, fin });
    position = fin;
  }
  throw invalide();
}

function finDuSegment(octets: Uint8Array, code: number, marqueur: number): number {
  if (marqueur === TEM || (marqueur >= 0xd0 && marqueur <= SOI)) return code + 1;
  const [haut = 0, bas = 0] = octets.subarray(code + 1, code + 3);
  const longueur = haut * 256 + bas;
  const fin = code + 1 + longueur;
  if (longueur < 2 || fin > octets.length) throw invalide();
  return marqueur === SOS ? finDesDonnees(octets, fin) : fin;
}

/**
 * Where the image data ends: at the next marker that is not a part of it. `indexOf` jumps over what
 * lies between, since a phone would take seconds to look at each byte.
 */
function finDesDonnees(octets: Uint8Array, debut: number): number {
  let position = octets.indexOf(0xff, debut);
  while (position >= 0) {
    const code = finDesFF(octets, position);
    const suite = octets[code];
    if (suite !== 0 && !(suite && suite >= 0xd0 && suite <= 0xd7)) return position;
    position = octets.indexOf(0xff, code);
  }
  return octets.length;
}

/** The first byte that is not 0xFF. Any number of them may stand before a marker. */
function finDesFF(octets: Uint8Array, position: number): number {
  let fin = position;
  while (octets[fin] === 0xff) fin += 1;
  return fin;
}

/** What the image needs to look right; never what tells of the photo. */
export function segmentGarde(octets: Uint8Array, { marqueur, debut, fin }: SegmentJpeg): boolean {
  const contenu = octets.subarray(debut + 4, fin);
  switch (marqueur) {
    case APP0:
      return commencePar(contenu, 'JFIF\0') || commencePar(contenu, 'JFXX\0');
    case APP2:
      // A colour profile, whole: as the first part of one, and with its signature.
      return (
        commencePar(contenu, 'ICC_PROFILE\0\x01\x01') && commencePar(contenu.subarray(50), 'acsp')
      );
    case APP14:
      return contenu.length === 12 && commencePar(contenu, 'Adobe');
    default:
      return marqueur !== COM && !(marqueur > APP0 && marqueur <= APP15);
  }
}

export function retirerMetadonneesJpeg(octets: Uint8Array): Uint8Array {
  const gardes = analyserJpeg(octets).segments.filter((segment) => segmentGarde(octets, segment));
  const longueur = gardes.reduce((total, { debut, fin }) => total + fin - debut, 4);
  const nettoye = new Uint8Array(longueur);
  nettoye.set([0xff, SOI]);
  let position = 2;
  for (const { debut, fin } of gardes) {
    nettoye.set(octets.subarray(debut, fin), position);
    position += fin - debut;
  }
  nettoye.set([0xff, EOI], position);
  return nettoye;
}

export function contientMetadonnees(octets: Uint8Array): boolean {
  const { segments, apresEoi } = analyserJpeg(octets);
  return apresEoi > 0 || segments.some((segment) => !segmentGarde(octets, segment));
}

function commencePar(octets: Uint8Array, texte: string): boolean {
  return [...texte].every((lettre, i) => octets[i] === lettre.charCodeAt(0));
}

function invalide(): Error {
  return new Error('jpeg_invalide');
}
