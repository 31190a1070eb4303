/** What the settings are called, wherever one of them shows. */
import type { Apparence, TailleTexte } from '../../core/settings/reglages';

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

/** In the order in which they are offered. */
export function enOptions<Valeur extends string>(
  libelles: Readonly<Record<Valeur, string>>,
): readonly { readonly valeur: Valeur; readonly libelle: string }[] {
  return (Object.keys(libelles) as Valeur[]).map((valeur) => ({
    valeur,
    libelle: libelles[valeur],
  }));
}
