/** Short texts that components write themselves. */
import { compte } from '../../engine/formulas/format';

/** "1:05"; the minutes may exceed 59. */
export function formaterDuree(secondes: number): string {
  const entieres = Number.isFinite(secondes) ? Math.max(0, Math.round(secondes)) : 0;
  return `${Math.floor(entieres / 60)}:${String(entieres % 60).padStart(2, '0')}`;
}

/** "9+" beyond the largest count written out; nothing when there is nothing to count. */
export function libelleBadgeChiffre(
  nombre: number | null | undefined,
  max = 9,
): string | undefined {
  if (!Number.isFinite(nombre) || Number(nombre) < 1) return undefined;
  const entier = Math.trunc(Number(nombre));
  return entier > max ? `${max}+` : String(entier);
}

/** What the screen reader says of a tab: "Alertes, 2 non lus". */
export function libelleOnglet(libelle: string, nonLus: number): string {
  return nonLus > 0 ? `${libelle}, ${compte(nonLus, 'non lu')}` : libelle;
}
