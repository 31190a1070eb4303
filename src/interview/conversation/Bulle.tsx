/*
 * Draws what the adviser says, in two forms. The full bubble stacks a title, a detail, free
 * content and a listen button, each of them optional. The simple one puts a single paragraph into
 * the full one as its content, because it needs a ref on that text. Both take their styles from
 * the same factory.
 */
import type { ReactNode } from 'react';
import { View, type DimensionValue } from 'react-native';
import * as Icones from '../../design/icones/icones';
import { Presse } from '../../design/kit/Presse';
import { Texte } from '../../design/kit/Texte';
import { useLuDAbord } from '../../design/kit/useLuDAbord';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';
import { TitreVert } from './TitreVert';

/**
 * Only undefined counts as absent for the texts: an empty title or detail is still drawn and takes
 * its gap.
 */
export interface BulleProps {
  readonly titre?: string;
  /**
   * Goes to the title, so it has no effect without `titre`.
   */
  readonly motVert?: string;
  readonly detail?: string;
  /** The listen button shows only with both. */
  readonly libelleEcouter?: string;
  readonly onEcouter?: () => void;
  /**
   * A percentage counts from the width of the parent. It is an upper limit: a short text keeps a
   * narrower bubble.
   */
  readonly largeurMax?: DimensionValue;
  readonly children?: ReactNode;
}

/** What the adviser says. */
export function Bulle({
  titre,
  motVert,
  detail,
  libelleEcouter,
  onEcouter,
  largeurMax = '86%',
  children,
}: BulleProps) {
  const { taille } = useTheme();
  const styles = useStyles(fabrique);
  return (
    <View style={[styles.bulle, { maxWidth: largeurMax }]}>
      {titre !== undefined && <TitreVert titre={titre} motVert={motVert} variante="titreBulle" />}
      {detail !== undefined && <Texte style={styles.corps}>{detail}</Texte>}
      {children}
      {onEcouter && libelleEcouter !== undefined && (
        <Presse
          role="button"
          aria-label={libelleEcouter}
          onPress={onEcouter}
          style={styles.place}
          styleInterne={styles.ecouter}
        >
          <Icones.HautParleur taille={taille.icone.petite} />
          <Texte style={styles.mot}>{libelleEcouter}</Texte>
        </Presse>
      )}
    </View>
  );
}

export interface BulleSimpleProps {
  readonly texte: string;
  /**
   * Follows `texte` in the same paragraph, after a space, in bold.
   */
  readonly fort?: string;
}

export function BulleSimple({ texte, fort }: BulleSimpleProps) {
  const styles = useStyles(fabrique);
  // The ref sits on the outer text, which also holds the bold part, so it stands for the whole
  // sentence.
  const luDAbord = useLuDAbord();
  return (
    <Bulle>
      <Texte ref={luDAbord} style={styles.corps}>
        {texte}
        {fort !== undefined && <Texte style={styles.fort}> {fort}</Texte>}
      </Texte>
    </Bulle>
  );
}

/**
 * In `place` the negative margin takes back just what the padding adds: the area to press grows,
 * while the button stays where it was. The visible pill is `ecouter`, on the inner side.
 */
const fabrique = fabriqueStyles(({ c, espace, ombre, poids, rayon, taille, texte }) => ({
  bulle: {
    alignSelf: 'flex-start',
    gap: espace.x10,
    padding: espace.l,
    borderRadius: rayon.carte,
    borderWidth: taille.fin,
    borderColor: c.bord,
    backgroundColor: c.surface,
    ...ombre.carte,
  },
  corps: { ...texte.corps, color: c.ink },
  fort: { fontWeight: poids.gras },
  // The finger may land a little beside it, in a browser too.
  place: { alignSelf: 'flex-start', margin: -espace.xs, padding: espace.xs },
  ecouter: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.x6,
    minHeight: taille.boutonEcoute,
    paddingHorizontal: espace.x14,
    borderRadius: rayon.pilule,
    backgroundColor: c.surface2,
  },
  mot: { ...texte.etiquette, color: c.ink },
}));
