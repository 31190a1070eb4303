/*
 * Shows a mark as a label with an icon, both looked up from the mark itself.
 */
import { MOT_MARQUE, type Marque } from '../../engine/plan/motsPlan';
import type { Icone } from '../icones/creerIcone';
import * as Icones from '../icones/icones';
import { EtiquetteMarque } from './EtiquetteMarque';

/**
 * The `Record` type asks for an icon for every `Marque`: a new mark does not compile until it has
 * one.
 */
const ICONES: Readonly<Record<Marque, Icone>> = {
  confirme: Icones.Coche,
  justifie: Icones.Coche,
  estime: Icones.Horloge,
  hypothese: Icones.TriangleAlerte,
  araconter: Icones.Crayon,
};

/** How far a figure is established. */
export function MarqueDoc({ marque }: { readonly marque: Marque }) {
  // Read as it is but written with a capital: "à raconter" shows as "À raconter".
  const mot = MOT_MARQUE[marque];
  return (
    <EtiquetteMarque
      marque={marque}
      icone={ICONES[marque]}
      texte={mot.charAt(0).toUpperCase() + mot.slice(1)}
      accessibilityLabel={mot}
    />
  );
}
