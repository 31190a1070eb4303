import { View } from 'react-native';
import { initiales } from '../../core/session/jetons';
import { accesImage } from '../icones/accesImage';
import * as Icones from '../icones/icones';
import { Texte } from '../kit/Texte';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';

export interface BadgeUtilisateurProps {
  /** None for a guest. */
  readonly nom?: string | null;
  /** A size of the theme, or a diameter. */
  readonly taille?: 'S' | 'M' | 'L' | number;
  readonly connecte?: boolean;
  /** The sign-in has expired. */
  readonly expire?: boolean;
}

/** Between the corner of a square and the circle in it, on each axis, for a side of 1. */
const RETRAIT_DU_BORD = (1 - Math.SQRT1_2) / 2;

/** The user's round avatar: the initials, or a dashed circle for a guest. */
export function BadgeUtilisateur({
  nom,
  taille = 'M',
  connecte = false,
  expire = false,
}: BadgeUtilisateurProps) {
  const theme = useTheme();
  const styles = useStyles(fabrique);
  const { avatars, badge, icone } = theme.taille;
  const diametre = typeof taille === 'number' ? taille : (avatars[taille] ?? avatars.M);
  const cote = { width: diametre, height: diametre };
  const lettres = initiales(nom);
  // How far the check and the dot stand out of the box. A large disc leaves its corners: they follow its edge.
  const saillie = theme.espace.xxs - Math.max(0, diametre - avatars.M) * RETRAIT_DU_BORD;

  return (
    <View {...accesImage(lettres ? `Moi, ${nom}` : 'Moi, invité')} style={cote}>
      {lettres ? (
        <View style={[styles.disque, styles.connu, cote]}>
          <Texte
            maxFontSizeMultiplier={badge.echelleTexteMax}
            style={[styles.initiales, { fontSize: diametre * badge.rapportInitiales }]}
          >
            {lettres}
          </Texte>
        </View>
      ) : (
        <View style={[styles.disque, styles.invite, cote]}>
          <Icones.Personne
            taille={Math.round(diametre * badge.rapportIcone)}
            couleur={theme.c.muted}
          />
        </View>
      )}
      {connecte && lettres && diametre >= avatars.M && (
        <View style={[styles.disque, styles.coche, { right: -saillie, bottom: -saillie }]}>
          <Icones.Coche taille={icone.pastille} couleur={theme.c.onGreen} />
        </View>
      )}
      {expire && <View style={[styles.alerte, { top: -saillie, right: -saillie }]} />}
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, polices, rayon, taille }) => ({
  disque: { alignItems: 'center', justifyContent: 'center', borderRadius: rayon.pilule },
  connu: { backgroundColor: c.greenSoft },
  initiales: { fontFamily: polices.titre, color: c.pos },
  invite: {
    borderWidth: taille.radio.trait,
    borderStyle: 'dashed',
    borderColor: c.surface2,
    backgroundColor: c.bg,
  },
  coche: {
    position: 'absolute',
    width: taille.icone.normale,
    height: taille.icone.normale,
    backgroundColor: c.green,
  },
  alerte: {
    position: 'absolute',
    width: taille.onde.point,
    height: taille.onde.point,
    borderRadius: rayon.pilule,
    borderWidth: taille.pointNonLu.cerne,
    borderColor: c.nav,
    backgroundColor: c.warn,
  },
}));
