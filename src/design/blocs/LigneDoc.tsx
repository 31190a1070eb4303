/*
 * Lays out a document row in three parts: a lead (number or icon), a column of texts, and
 * something at the right. `LigneDoc` hands all its props on to `Debut` and `Textes`, which each
 * pick what they need. Its own work is the frame, a button when `onPress` is given and a plain
 * `View` otherwise, and the choice between `droite` and the chevron. `Textes` looks at `onPress`
 * too, since it decides whether the text can be selected.
 */
import type { ReactNode } from 'react';
import { View, type PressableProps } from 'react-native';
import type { Marque } from '../../engine/plan/motsPlan';
import type { Icone } from '../icones/creerIcone';
import * as Icones from '../icones/icones';
import { PastilleIcone } from '../kit/PastilleIcone';
import { Presse } from '../kit/Presse';
import { stylesLigne } from '../kit/stylesLigne';
import { Texte } from '../kit/Texte';
import { propsTitre } from '../theme/theme';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useLettre } from '../theme/useLettre';
import { useTheme } from '../theme/useTheme';
import { MarqueDoc } from './MarqueDoc';
import { MotStatut, type MotDoc } from './MotStatut';

/**
 * Every prop is optional, and a part that is not given takes no place. `accessibilityLabel` and
 * `deplie` count only together with `onPress`: the plain row does not use them.
 */
export interface LigneDocProps {
  readonly titre?: string;
  readonly texte?: string;
  readonly aide?: string;
  readonly icone?: Icone;
  readonly grandePuce?: boolean;
  /** Takes the icon's place. */
  readonly numero?: number;
  readonly marque?: Marque;
  readonly mot?: MotDoc;
  readonly enBas?: ReactNode;
  /** Takes the chevron's place. */
  readonly droite?: ReactNode;
  readonly onPress?: PressableProps['onPress'];
  /** The button's label. */
  readonly accessibilityLabel?: string;
  /** Given when the row opens and closes what stands below it. */
  readonly deplie?: boolean;
}

/** A row of a document. */
export function LigneDoc(ligne: LigneDocProps) {
  const { c, taille } = useTheme();
  const commun = useStyles(stylesLigne);
  const styles = useStyles(fabrique);
  const { icone, numero, droite, onPress, accessibilityLabel, deplie } = ligne;
  // The same test as in `Debut`, so the narrower left padding comes only with a lead. Comparing
  // with undefined lets the number 0 count as one.
  const avecDebut = numero !== undefined || icone;
  const dessin = [commun.cadre, styles.ligne, avecDebut && styles.ligneAvecDebut];
  // The chevron needs both `onPress` and an empty right side. `droite` sits inside the wrapping
  // body, so it can go under the texts; the chevron stands outside and keeps its place.
  const contenu = (
    <>
      <Debut {...ligne} />
      <View style={styles.corps}>
        <Textes {...ligne} />
        {droite && <View style={styles.droite}>{droite}</View>}
      </View>
      {onPress && !droite && (
        <Icones.ChevronDroite taille={taille.icone.normale} couleur={c.muted} />
      )}
    </>
  );

  // The plain row is not made one accessible element, so its texts stay separate and can be
  // selected.
  if (!onPress) return <View style={dessin}>{contenu}</View>;
  return (
    <Presse
      role="button"
      aria-label={accessibilityLabel}
      aria-expanded={deplie}
      onPress={onPress}
      styleInterne={dessin}
    >
      {contenu}
    </Presse>
  );
}

/**
 * The number wins over the icon when both are given. With neither, nothing is drawn.
 */
function Debut({ icone, grandePuce, numero }: LigneDocProps) {
  const theme = useTheme();
  const styles = useStyles(fabrique);
  // Hidden from screen readers. The square has the size of the small icon disc, and `grandePuce`
  // changes only the icon.
  if (numero !== undefined) {
    return (
      <View aria-hidden style={styles.carreNumero}>
        <Texte {...propsTitre(theme)} style={styles.numero}>
          {numero}
        </Texte>
      </View>
    );
  }
  return icone && <PastilleIcone icone={icone} taille={grandePuce ? 'm' : 's'} />;
}

/**
 * Stacks whatever texts are given, always in the same order, with `enBas` last. Empty strings are
 * skipped, so they add no gap. `texte` is selectable only where the row is not a button.
 */
function Textes({ titre, texte, aide, marque, mot, enBas, onPress }: LigneDocProps) {
  // Seven letters are the column's basis: a letter of 16 gives 112. Beside a `droite` too wide for
  // what is left, the body wraps and `droite` goes below.
  const lettre = useLettre('libelleLigne');
  const commun = useStyles(stylesLigne);
  const styles = useStyles(fabrique);
  return (
    // Where they would have less room than a long word takes, what stands at their right goes under them.
    <View style={[commun.textes, styles.textes, { flexBasis: 7 * lettre }]}>
      {!!titre && <Texte style={commun.titre}>{titre}</Texte>}
      {!!texte && (
        <Texte selectable={!onPress} style={styles.texte}>
          {texte}
        </Texte>
      )}
      {!!aide && <Texte style={commun.aide}>{aide}</Texte>}
      {marque && <MarqueDoc marque={marque} />}
      {mot && <MotStatut mot={mot} />}
      {enBas}
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, rayon, taille, texte }) => ({
  ligne: { paddingVertical: espace.x14, backgroundColor: c.surface },
  ligneAvecDebut: { paddingLeft: espace.x14 },
  carreNumero: {
    alignItems: 'center',
    justifyContent: 'center',
    width: taille.pastille.s,
    height: taille.pastille.s,
    borderRadius: rayon.pastille,
    backgroundColor: c.greenSoft,
  },
  numero: { ...texte.chiffreBarre, color: c.pos },
  corps: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: espace.x14,
    rowGap: espace.xs,
  },
  textes: { gap: espace.xs },
  texte: { ...texte.corps, color: c.ink },
  droite: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: espace.s,
    marginLeft: 'auto',
  },
}));
