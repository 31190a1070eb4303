/** The app's icons. Their names are common words: `import * as Icones from …`. */
import type { ReactNode } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';
import { creerIcone, type Dessin } from './creerIcone';
import { traces } from './traces';

/**
 * The path data of one icon, in the units of the 256 by 256 view box that `creerIcone` sets up.
 */
interface Trace {
  /**
   * Drawn first, so that it lies beneath the outline, at a fifth of its opacity. An icon without
   * it is the outline alone.
   */
  readonly teinte?: string;
  /**
   * The outline is a filled shape, not a stroke. Neither path names a fill, so both inherit the
   * one `creerIcone` puts on the `Svg`, and `phosphor` can ignore the colour it is handed.
   */
  readonly trait: string;
}

/** An outline over a tint of the same colour. */
const phosphor = ({ teinte, trait }: Trace) =>
  creerIcone(() => (
    <>
      {teinte && <Path d={teinte} opacity={0.2} />}
      <Path d={trait} />
    </>
  ));

/**
 * These calls run once, when the module loads, and each gives one lasting component that can be
 * compared by reference. Calling `phosphor` during a render would make a new component type each
 * time, which React would unmount and mount again.
 */
export const Ampoule = phosphor(traces.Ampoule);
export const Appareil = phosphor(traces.Appareil);
export const Billet = phosphor(traces.Billet);
export const Bouclier = phosphor(traces.Bouclier);
/**
 * Also the icon that `iconeDuModele` falls back to.
 */
export const Boutique = phosphor(traces.Boutique);
export const Cadenas = phosphor(traces.Cadenas);
export const Casque = phosphor(traces.Casque);
export const ChevronBas = phosphor(traces.ChevronBas);
export const ChevronDroite = phosphor(traces.ChevronDroite);
export const ChevronGauche = phosphor(traces.ChevronGauche);
export const Cible = phosphor(traces.Cible);
export const Ciseaux = phosphor(traces.Ciseaux);
export const Clavier = phosphor(traces.Clavier);
export const Cle = phosphor(traces.Cle);
export const Cloche = phosphor(traces.Cloche);
export const CocheCercle = phosphor(traces.CocheCercle);
export const Crayon = phosphor(traces.Crayon);
export const Croix = phosphor(traces.Croix);
export const DemiCercle = phosphor(traces.DemiCercle);
/**
 * Imported by its bare name, it would hide the browser's global `Document` type in that module.
 */
export const Document = phosphor(traces.Document);
export const Effacer = phosphor(traces.Effacer);
export const Envoyer = phosphor(traces.Envoyer);
export const FlecheDroite = phosphor(traces.FlecheDroite);
export const Globe = phosphor(traces.Globe);
export const Goutte = phosphor(traces.Goutte);
export const HautParleur = phosphor(traces.HautParleur);
export const Horloge = phosphor(traces.Horloge);
export const Images = phosphor(traces.Images);
export const Info = phosphor(traces.Info);
export const Interdit = phosphor(traces.Interdit);
export const Lecture = phosphor(traces.Lecture);
export const Loupe = phosphor(traces.Loupe);
export const Maison = phosphor(traces.Maison);
export const MarmiteCuisine = phosphor(traces.MarmiteCuisine);
export const Marteau = phosphor(traces.Marteau);
export const Micro = phosphor(traces.Micro);
export const Mobile = phosphor(traces.Mobile);
export const Moins = phosphor(traces.Moins);
export const Monnaie = phosphor(traces.Monnaie);
export const Moto = phosphor(traces.Moto);
export const Pain = phosphor(traces.Pain);
export const Panier = phosphor(traces.Panier);
export const Partager = phosphor(traces.Partager);
export const Pause = phosphor(traces.Pause);
export const Personne = phosphor(traces.Personne);
export const Plante = phosphor(traces.Plante);
export const Plus = phosphor(traces.Plus);
export const PlusDOptions = phosphor(traces.PlusDOptions);
export const Poisson = phosphor(traces.Poisson);
export const Question = phosphor(traces.Question);
export const Reseau = phosphor(traces.Reseau);
export const Retour = phosphor(traces.Retour);
export const SecheCheveux = phosphor(traces.SecheCheveux);
export const Sortie = phosphor(traces.Sortie);
export const TailleTexte = phosphor(traces.TailleTexte);
export const Telecharger = phosphor(traces.Telecharger);
export const TriangleAlerte = phosphor(traces.TriangleAlerte);
export const WifiOff = phosphor(traces.WifiOff);

/**
 * A closed outline that takes the inherited fill, without a tint. The half circles of radius 8 at
 * its ends make the mark 16 units thick, the same as the strokes of `auTrait`.
 */
export const Coche = creerIcone(() => (
  <Path d="M205.66,85.66l-96,96a8,8,0,0,1-11.32,0l-40-40a8,8,0,0,1,11.32-11.32L104,164.69l90.34-90.35a8,8,0,0,1,11.32,11.32Z" />
));

/** Drawn in strokes, like Phosphor's, around a tinted body. */
const auTrait = (corps: ReactNode, details: Dessin) =>
  creerIcone((couleur) => (
    <G fill="none" stroke={couleur} strokeWidth={16} strokeLinecap="round" strokeLinejoin="round">
      <G fill={couleur} fillOpacity={0.2} stroke="none">
        {corps}
      </G>
      {corps}
      {details(couleur)}
    </G>
  ));

/**
 * The body is drawn twice, as a tint and as an outline, the details once. The parts meet by their
 * numbers: the cap starts at y = 72 and is 32 high, so it ends at 104, where the body begins, and
 * the neck rises from 72 to 40 before its arc. Moving one part means moving the others.
 */
export const Flacon = auTrait(<Rect x={64} y={104} width={128} height={120} rx={20} />, () => (
  <>
    <Rect x={96} y={72} width={64} height={32} rx={8} />
    <Path d="M112,72V40a16,16,0,0,1,32,0V72M96,160h64" />
  </>
));

/**
 * The details take the colour because the group around them sets `fill="none"`: the small circle
 * has to name its own fill and drop the stroke to come out as a solid dot. The two legs start at y
 * = 204, the lowest point of the body, and end at 232.
 */
export const Poulet = auTrait(
  <Path d="M206,104C214,126,214,148,204,166C190,190,160,204,128,204C80,204,40,176,40,132L32,72C52,96,72,110,100,116C122,120,142,116,156,104A28,28,0,1,1,206,104Z" />,
  (couleur) => (
    <>
      <Path d="M208,86l24,12l-26,10" />
      <Path d="M162,62C154,38,170,30,178,42C180,23,198,23,199,42C210,34,220,46,210,64" />
      <Path d="M92,148C112,176,158,178,178,152" />
      <Path d="M112,204v28M144,204v28" />
      <Circle cx={182} cy={86} r={10} fill={couleur} stroke="none" />
    </>
  ),
);
