/**
 * Lays a screen out once more with the engine of phones, whose rules are not quite a browser's, and tells
 * which texts it would break into other lines. Runs in the page.
 */
import {
  Align,
  Display,
  Edge,
  Errata,
  FlexDirection,
  Gutter,
  Justify,
  loadYoga,
  MeasureMode,
  Overflow,
  PositionType,
  Wrap,
  type Config,
  type MeasureFunction,
  type Node,
  type Yoga,
} from 'yoga-layout/load';

/**
 * CSS properties by their hyphenated names, with values still as text such as "12px"; a property
 * that nobody asked for reads as undefined.
 */
type Style = Readonly<Record<string, string | undefined>>;

/**
 * Ties an element to its Yoga node, so that one walk can compare both heights. `enfants` stays
 * empty for whatever `batir` treats as a leaf, texts included.
 */
interface Boite {
  readonly element: HTMLElement;
  readonly noeud: Node;
  readonly enfants: readonly Boite[];
}

/** "«text»: 1 line, 3 on a phone", for the screen or the sheet in front. */
export async function ecartsDuTelephone(): Promise<readonly string[]> {
  const yoga = await loadYoga();
  const config = yoga.Config.create();
  config.setErrata(Errata.All);
  // Yoga rounds positions and sizes to the screen's real pixels: at a ratio of 2, to halves of a
  // CSS pixel.
  config.setPointScaleFactor(window.devicePixelRatio);
  // The last match in document order wins, so a sheet that comes after its screen in the page is
  // taken before it.
  const colonne = [...document.querySelectorAll<HTMLElement>('div')].findLast(
    (element) =>
      getComputedStyle(element).overflowY === 'auto' &&
      element.checkVisibility() &&
      !element.closest('[aria-hidden=true]'),
  );
  // The parent is laid out rather than the scrolling column itself, so that what stands beside the
  // column takes its share of the height.
  const ecran = colonne!.parentElement!;
  const regles = lireRegles();
  const boite = batir(ecran, { yoga, config, regles });
  const { noeud } = boite;
  // These come after `batir`, which has already applied the root's own styles: here the root is
  // pinned to the size that the browser gave it, whatever position or margin it asked for.
  noeud.setPositionType(PositionType.Relative);
  noeud.setMargin(Edge.All, 0);
  noeud.setWidth(ecran.offsetWidth);
  noeud.setHeight(ecran.offsetHeight);
  noeud.calculateLayout(undefined, undefined);
  const ecarts = comparer(boite);
  // Nodes live in WebAssembly memory, which the garbage collector does not reclaim. The heights
  // must be read before this, hence `ecarts` first.
  noeud.freeRecursive();
  return ecarts;
}

function comparer({ element, noeud, enfants }: Boite): readonly string[] {
  // The walk stops at the outermost text: texts nested in it are part of its own measure and have
  // no node.
  if (!estTexte(element)) return enfants.flatMap(comparer);
  const { lineHeight, zoom } = getComputedStyle(element);
  // One that shrinks to fit its line does so on a phone by another road.
  if (zoom !== '1') return [];
  // Rounding absorbs fractions of a pixel: 47.5 over a line height of 24 is 1.98, so 2 lines.
  const lignes = (hauteur: number) => Math.round(hauteur / parseFloat(lineHeight));
  const [ici, telephone] = [element.offsetHeight, noeud.getComputedHeight()].map(lignes);
  return ici === telephone
    ? []
    : [`«${element.textContent}»: ${ici} line(s), ${telephone} on a phone`];
}

interface Outils {
  readonly yoga: Yoga;
  readonly config: Config;
  readonly regles: ReadonlyMap<string, readonly CSSStyleDeclaration[]>;
}

function batir(element: HTMLElement, outils: Outils): Boite {
  const noeud = outils.yoga.Node.create(outils.config);
  const boite = { element, noeud, enfants: [] };
  // A hidden element keeps a node without style or children; it takes no room, and its height is 0
  // on both sides.
  if (getComputedStyle(element).display === 'none') {
    noeud.setDisplay(Display.None);
    return boite;
  }
  const style = styleDemande(element, outils.regles);
  appliquer(noeud, style);
  if (estTexte(element)) {
    // Yoga asks this function for the size of the text during the layout. A node that measures
    // itself may not have children, so the text's own elements are not walked.
    noeud.setMeasureFunc(mesurer(element, style['-webkit-line-clamp'] !== undefined));
    return boite;
  }
  if (element.matches('input, textarea')) {
    const height = element.clientHeight;
    // A field takes all the width it is offered, and 0 when no limit is given; its height is the
    // one the browser shows.
    noeud.setMeasureFunc((width, mode) => ({
      width: mode === MeasureMode.Undefined ? 0 : width,
      height,
    }));
    return boite;
  }
  if (element instanceof SVGElement) {
    noeud.setWidth(element.clientWidth);
    noeud.setHeight(element.clientHeight);
    return boite;
  }
  const enfants = [...element.children]
    .filter((enfant) => !enfant.matches('img, style'))
    .map((enfant) => batir(enfant as HTMLElement, outils));
  // Yoga wants ranks without gaps, so they are counted after the filter.
  enfants.forEach((enfant, rang) => noeud.insertChild(enfant.noeud, rang));
  return { ...boite, enfants };
}

function estTexte(element: Element): boolean {
  return element.getAttribute('dir') === 'auto' && !element.matches('input, textarea');
}

/** Only the page knows how wide its letters are. */
function mesurer(element: HTMLElement, coupe: boolean): MeasureFunction {
  return (largeur, mode) => {
    const copie = element.cloneNode(true) as HTMLElement;
    // Padding, border and margin are cleared because Yoga adds the node's own around the measure.
    // An exact width is imposed, a greatest width only caps the natural one, and without a limit
    // the text stays as wide as it wishes.
    copie.style.cssText += `;
      position: fixed; visibility: hidden; height: auto; min-width: 0; margin: 0; padding: 0; border: 0;
      display: ${coupe ? '-webkit-box' : 'block'};
      width: ${mode === MeasureMode.Exactly ? `${largeur}px` : 'max-content'};
      max-width: ${mode === MeasureMode.Undefined ? 'none' : `${largeur}px`}`;
    document.body.append(copie);
    const { width, height } = copie.getBoundingClientRect();
    copie.remove();
    // Rounded up, since a width even slightly short of the text would push its last word to
    // another line: 100.3 gives 101.
    return { width: Math.ceil(width), height };
  };
}

/** react-native-web keeps what the app asks for in classes of one property each. */
function lireRegles(): Outils['regles'] {
  const regles = new Map<string, CSSStyleDeclaration[]>();
  const lire = (regle: CSSRule): void => {
    if (regle instanceof CSSGroupingRule) [...regle.cssRules].forEach(lire);
    if (!(regle instanceof CSSStyleRule) || !/^\.[\w-]+$/.test(regle.selectorText)) return;
    const classe = regle.selectorText.slice(1);
    // A class met again adds to its list but keeps its first place in the map, whose order
    // `styleDemande` relies on.
    regles.set(classe, [...(regles.get(classe) ?? []), regle.style]);
  };
  for (const feuille of document.styleSheets) [...feuille.cssRules].forEach(lire);
  return regles;
}

/** As it was asked for, and not as it came out: "50%" and "auto" are what the two engines read apart. */
function styleDemande(element: HTMLElement, regles: Outils['regles']): Style {
  const style: Record<string, string> = {};
  // In the order of the style sheet, where a side comes after all four.
  for (const [classe, declarations] of regles) {
    if (!element.classList.contains(classe)) continue;
    // Walking a declaration gives its longhand names, so a `margin` arrives as four sides, and a
    // later declaration replaces the same name.
    for (const regle of declarations)
      for (const nom of regle) style[nom] = regle.getPropertyValue(nom);
  }
  // Inline styles come last because they win over classes.
  for (const nom of element.style) style[nom] = element.style.getPropertyValue(nom);
  return style;
}

const COTES = { left: Edge.Left, top: Edge.Top, right: Edge.Right, bottom: Edge.Bottom } as const;
const SENS: Readonly<Record<string, FlexDirection>> = {
  row: FlexDirection.Row,
  'row-reverse': FlexDirection.RowReverse,
  'column-reverse': FlexDirection.ColumnReverse,
};
const SUITES: Readonly<Record<string, Justify>> = {
  center: Justify.Center,
  'flex-end': Justify.FlexEnd,
  'space-between': Justify.SpaceBetween,
};
const PLACES: Readonly<Record<string, Align>> = {
  'flex-start': Align.FlexStart,
  center: Align.Center,
  'flex-end': Align.FlexEnd,
  stretch: Align.Stretch,
  baseline: Align.Baseline,
};

/**
 * Whatever is absent or not in the tables falls back to the value written here, such as a column
 * that stretches its children.
 */
function appliquer(noeud: Node, style: Style): void {
  noeud.setFlexDirection(SENS[style['flex-direction'] ?? ''] ?? FlexDirection.Column);
  noeud.setFlexWrap(style['flex-wrap'] === 'wrap' ? Wrap.Wrap : Wrap.NoWrap);
  noeud.setJustifyContent(SUITES[style['justify-content'] ?? ''] ?? Justify.FlexStart);
  noeud.setAlignItems(PLACES[style['align-items'] ?? ''] ?? Align.Stretch);
  noeud.setAlignSelf(PLACES[style['align-self'] ?? ''] ?? Align.Auto);
  noeud.setAlignContent(PLACES[style['align-content'] ?? ''] ?? Align.FlexStart);
  if (style.position === 'absolute') noeud.setPositionType(PositionType.Absolute);
  if (style['overflow-y'] === 'auto') noeud.setOverflow(Overflow.Scroll);

  noeud.setFlexGrow(nombre(style['flex-grow']));
  noeud.setFlexShrink(nombre(style['flex-shrink']));
  const base = longueur(style['flex-basis']);
  // A percentage needs a parent of known size, even when it is zero; a plain 0 does not.
  noeud.setFlexBasis(base === '0%' ? 0 : base);
  noeud.setWidth(longueur(style.width));
  noeud.setHeight(longueur(style.height));
  noeud.setMinWidth(fixe(style['min-width']));
  noeud.setMinHeight(fixe(style['min-height']));
  noeud.setMaxWidth(fixe(style['max-width']));
  noeud.setMaxHeight(fixe(style['max-height']));
  noeud.setAspectRatio(nombre(style['aspect-ratio']));
  noeud.setGap(Gutter.Column, fixe(style['column-gap']));
  noeud.setGap(Gutter.Row, fixe(style['row-gap']));
  for (const [nom, cote] of Object.entries(COTES)) {
    noeud.setPosition(cote, fixe(style[nom]));
    noeud.setMargin(cote, longueur(style[`margin-${nom}`]));
    noeud.setPadding(cote, fixe(style[`padding-${nom}`]));
    // Yoga takes borders as plain numbers, without percentages.
    noeud.setBorder(cote, nombre(style[`border-${nom}-width`]));
  }
}

/**
 * "12px" gives 12 and "0" gives 0, while "auto" or an absent value gives undefined, which sets
 * nothing.
 */
function nombre(valeur = ''): number | undefined {
  const lu = parseFloat(valeur);
  return Number.isNaN(lu) ? undefined : lu;
}

function fixe(valeur = ''): number | `${number}%` | undefined {
  return valeur.endsWith('%') ? (valeur as `${number}%`) : nombre(valeur);
}

/**
 * Keeps "auto" apart from undefined, for sizes and margins where Yoga gives it a meaning of its
 * own.
 */
function longueur(valeur?: string): number | `${number}%` | 'auto' | undefined {
  return valeur === 'auto' ? 'auto' : fixe(valeur);
}
