/** What the settings are called, wherever one of them shows. */
import type { Apparence, ReglagesAppli, TailleTexte } from '../../core/settings/reglages';

export const APPARENCES: Readonly<Record<Apparence, string>> = {
  telephone: 'Auto',
  clair: 'Clair',
  sombre: 'Sombre',
};

export const TAILLES: Readonly<Record<TailleTexte, string>> = {
  normal: 'Normal',
  grand: 'Grand',
  tres_grand: 'Très grand',
};

export const VILLES = [
  'Kinshasa',
  'Lubumbashi',
  'Goma',
  'Bukavu',
  'Kisangani',
  'Mbuji-Mayi',
  'Kananga',
  'Matadi',
  'Kolwezi',
  'Bunia',
] as const;

export function libelleVoix({ lectureAuto, vitesse }: ReglagesAppli['voix']): string {
  return lectureAuto ? `Activée · ${vitesse === 'lente' ? 'lente' : 'normale'}` : 'Coupée';
}

export function libelleRegion({ devise, ville }: ReglagesAppli): string {
  return `${devise} · ${ville}`;
}

/** In the order in which they are offered. */
export function enOptions<Valeur extends string>(
  libelles: Readonly<Record<Valeur, string>>,
): readonly { readonly valeur: Valeur; readonly libelle: string }[] {
  return (Object.keys(libelles) as Valeur[]).map((valeur) => ({
    valeur,
    libelle: libelles[valeur],
  }));
}
