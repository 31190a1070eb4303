/** Things that several trades have. Each stands on the point that it is given, at its middle. */
import { C, clair, meler, NUIT, sombre } from './couleurs';
import { boite, dans, ligne, plat, poser, rond, volume } from './formes';

export const BOIS = meler(C.terre, C.sable, 0.35);
export const ALU = meler(C.ardoise, C.papier, 0.6);

/** A table seen from the front and a little from above: `y` is its far edge. Its legs leave the picture. */
export function table(
  x: number,
  y: number,
  l: number,
  couleur: string = BOIS,
  profondeur = 34,
): string {
  const gauche = x - l / 2;
  const bord = y + profondeur;
  // The legs are 400 long so that they run past the lower edge. With `y` 500 and a depth of 56
  // they start at 578 and end at 978, in a picture 600 high. A caller that shows the floor has to
  // clip them.
  const pied = (px: number) => volume(boite(px, bord + 22, 30, 400), sombre(couleur, 0.25), 8);
  // Painted from back to front: legs, the shadow under the top, the front edge, then the top. The
  // front edge starts 4 above `bord`, so the top overlaps it and no gap shows between them.
  return (
    pied(gauche + 34) +
    pied(gauche + l - 64) +
    plat(boite(gauche + 26, bord + 16, l - 52, 34), NUIT, 0.25) +
    volume(boite(gauche, bord - 4, l, 34, 5), sombre(couleur, 0.12), 7) +
    plat(
      `M${gauche + 26} ${y}H${gauche + l - 26}L${gauche + l} ${bord}H${gauche}Z`,
      clair(couleur, 0.22),
    )
  );
}

/** An open basin with what rises out of it. */
export function bassine(x: number, y: number, l: number, couleur: string, contenu = ''): string {
  const r = l / 2;
  const h = l * 0.36;
  const bord = l * 0.1;
  // Half the height of the opening's ellipse. The origin is the middle of the base, so the rim
  // lies at `-h` and `contenu` must be placed around that height. It is painted after the dark
  // opening and before the front wall, which hides whatever dips below the near lip.
  return poser(
    plat(rond(0, -h, r, bord), sombre(couleur, 0.35)) +
      contenu +
      volume(
        `M${-r} ${-h}C${-r * 0.96} ${-h * 0.3} ${-r * 0.7} 0 ${-r * 0.6} 0H${r * 0.6}C${r * 0.7} 0 ${r * 0.96} ${-h * 0.3} ${r} ${-h}` +
          `C${r * 0.9} ${bord - h + 3} ${-r * 0.9} ${bord - h + 3} ${-r} ${-h}Z`,
        couleur,
        l * 0.07,
      ) +
      ligne(
        `M${-r} ${-h}C${-r * 0.9} ${bord - h + 3} ${r * 0.9} ${bord - h + 3} ${r} ${-h}`,
        clair(couleur, 0.45),
        6,
      ),
    { x, y },
  );
}

/** A big aluminium pot with its lid, or with what cooks in it. */
export function marmite(x: number, y: number, l: number, contenu?: string, couleur = ALU): string {
  const r = l / 2;
  const h = l * 0.68;
  // `cote` is -1 or 1 and mirrors the handle, which starts on the pot's side and points outward.
  const anse = (cote: number) =>
    ligne(`M${cote * r} ${-h * 0.74}h${cote * 14}v18h${-cote * 14}`, sombre(couleur, 0.4), 8);
  // The clip lets the contents rise one pot height above the rim and cuts them below along the
  // near side of the opening, so that nothing spills over the front.
  const ouverte =
    plat(rond(0, -h, r * 0.92, l * 0.1), sombre(couleur, 0.5)) +
    dans(
      `M${-r} ${-h * 2}H${r}V${-h}A${r * 0.92} ${l * 0.1} 0 0 1 ${-r * 0.92} ${-h}Z`,
      contenu ?? '',
    );
  // The lid's lower edge is the same curve as the top of the body, so the two meet without a gap.
  // Change one and the other must follow.
  const fermee =
    volume(
      `M${-r} ${-h}C${-r} ${-h - l * 0.22} ${r} ${-h - l * 0.22} ${r} ${-h}Q0 ${-h + l * 0.2} ${-r} ${-h}Z`,
      clair(couleur, 0.15),
      7,
    ) + volume(boite(-14, -h - l * 0.2, 28, 14, 6), sombre(couleur, 0.5), 3);
  // Only an undefined `contenu` puts the lid on: an empty string gives an open pot with nothing in
  // it. Contents go under the body and the lid goes over it. The rim's control point lies `l *
  // 0.2` down, so the curve itself sags by half of that, the same depth as the opening's ellipse:
  // 20 for a pot 200 wide.
  return poser(
    anse(-1) +
      anse(1) +
      (contenu === undefined ? '' : ouverte) +
      volume(
        `M${-r} ${-h}V${-l * 0.16}Q${-r} 0 ${-r + l * 0.16} 0H${r - l * 0.16}Q${r} 0 ${r} ${-l * 0.16}V${-h}Q0 ${-h + l * 0.2} ${-r} ${-h}Z`,
        couleur,
        l * 0.1,
      ) +
      (contenu === undefined ? fermee : '') +
      ligne(`M${-r} ${-h}Q0 ${-h + l * 0.2} ${r} ${-h}`, clair(couleur, 0.6), 6),
    { x, y },
  );
}

/** An open sack, its edge rolled down, heaped with grain or flour. */
export function sacOuvert(x: number, y: number, l: number, h: number, contenu: string): string {
  const toile = meler(C.sable, C.terre, 0.22);
  const r = l / 2;
  // The cloth begins 6 below the top of the sack, where the rolled edge, from 8 above to 14 below
  // that top, covers the seam. `contenu` is a fill for the heap here, not SVG text as in
  // `marmite`.
  const bord = 6 - h;
  return poser(
    volume(`M${-l * 0.42} ${-h}Q0 ${-h - l * 0.5} ${l * 0.42} ${-h}Z`, contenu, 9) +
      volume(
        `M${-r * 0.86} ${bord}Q0 ${bord - 8} ${r * 0.86} ${bord}C${r * 1.12} ${bord * 0.7} ${r * 1.1} ${bord * 0.2} ${r * 0.92} 0H${-r * 0.92}` +
          `C${-r * 1.1} ${bord * 0.2} ${-r * 1.12} ${bord * 0.7} ${-r * 0.86} ${bord}Z`,
        toile,
        l * 0.1,
      ) +
      volume(boite(-r, -h - 8, l, 22, 11), clair(toile, 0.3), 5),
    { x, y },
  );
}

export function bouteille(
  x: number,
  y: number,
  h: number,
  couleur: string,
  bouchon: string = C.tomate,
): string {
  const l = h * 0.36;
  // The cap is painted first and the neck overlaps its lower end. At a height of 100 the cap runs
  // from 100 down to 80 above the base, and the glass starts at 84.
  return poser(
    volume(boite(-l * 0.24, -h, l * 0.48, h * 0.2, 3), bouchon, 2) +
      volume(
        `M${-l * 0.2} ${-h * 0.84}H${l * 0.2}Q${l * 0.22} ${-h * 0.7} ${l / 2} ${-h * 0.62}V-5Q${l / 2} 0 ${l / 2 - 5} 0H${5 - l / 2}Q${-l / 2} 0 ${-l / 2} -5V${-h * 0.62}Q${-l * 0.22} ${-h * 0.7} ${-l * 0.2} ${-h * 0.84}Z`,
        couleur,
        l * 0.2,
      ) +
      plat(boite(-l / 2, -h * 0.44, l, h * 0.24), clair(couleur, 0.7), 0.9),
    { x, y },
  );
}

/** A tin or a jar, with its lid and its label. */
export function pot(
  x: number,
  y: number,
  l: number,
  h: number,
  couleur: string,
  couvercle: string = C.papier,
): string {
  // The label is handed to `volume` as contents, so it is cut to the body and takes the same shade
  // and light. The lid comes last and juts out 2 on either side.
  return poser(
    volume(
      boite(-l / 2, -h, l, h, 4),
      couleur,
      l * 0.16,
      plat(boite(-l / 2, -h * 0.62, l, h * 0.36), clair(couleur, 0.75), 0.9),
    ) + volume(boite(-l / 2 - 2, -h - 4, l + 4, h * 0.2, 4), couvercle, 3),
    { x, y },
  );
}

export function planche(x: number, y: number, l: number, couleur: string = BOIS): string {
  // Here `x` and `y` are the upper left corner, not the middle. The shadow reaches 12 below the
  // board.
  return plat(boite(x, y + 10, l, 16), NUIT, 0.18) + volume(boite(x, y, l, 14, 2), couleur, 4);
}

export function vapeur(x: number, y: number, h: number): string {
  // `t` mirrors the control point of `q`, so the wisp bends left and then right. Each half climbs
  // `haut / 2`, which brings the end to `haut` above the start.
  const volute = (dx: number, haut: number) =>
    ligne(`M${x + dx} ${y}q-18 ${-haut / 4} 0 ${-haut / 2}t0 ${-haut / 2}`, C.papier, 12, 0.5);
  return volute(-34, h * 0.8) + volute(0, h) + volute(34, h * 0.7);
}

export function parasol(
  x: number,
  y: number,
  r: number,
  pied: number,
  couleurs: readonly [string, string],
): string {
  // The given point is the middle of the hem: the canvas rises above it and the pole goes down
  // `pied` below it. Five scallops, each `0.4 * r` wide, make the hem.
  const toile = `M${-r} 0C${-r * 0.8} ${-r * 0.62} ${r * 0.8} ${-r * 0.62} ${r} 0Q${r * 0.8} -14 ${r * 0.6} 0Q${r * 0.4} -14 ${r * 0.2} 0Q0 -14 ${-r * 0.2} 0Q${-r * 0.4} -14 ${-r * 0.6} 0Q${-r * 0.8} -14 ${-r} 0Z`;
  // The second and the fourth panel take the second colour, from -0.6 to -0.2 and from 0.2 to 0.6
  // of the radius. They run 6 past the hem, and `volume` cuts off the excess.
  const quartiers = [-0.6, 0.2].map(
    (part) =>
      `M0 ${-r * 0.5}Q${r * part * 0.9} ${-r * 0.3} ${r * part} 6H${r * (part + 0.4)}Q${r * (part + 0.4) * 0.9} ${-r * 0.3} 0 ${-r * 0.5}Z`,
  );
  return poser(
    plat(boite(-5, -r * 0.5, 10, pied + r * 0.5), ALU) +
      volume(toile, couleurs[0], r * 0.08, plat(quartiers.join(''), couleurs[1])),
    { x, y },
  );
}
