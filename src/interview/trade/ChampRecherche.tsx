/*
 * A bordered text field with a magnifying glass on its left and, on request, a microphone on its
 * right. The other props go straight through to ChampBorde.
 */
import { ChampBorde, type ChampBordeProps } from '../../design/blocs/ChampBorde';
import { Micro, type MicroProps } from '../../design/blocs/Micro';
import * as Icones from '../../design/icones/icones';
import { useTheme } from '../../design/theme/useTheme';

export interface ChampRechercheProps extends ChampBordeProps {
  readonly accessibilityLabel: string;
  /** The microphone also takes its action and its label. */
  readonly avecMicro?: boolean;
  readonly onMicro?: MicroProps['onPress'];
  readonly etatMicro?: MicroProps['etat'];
  readonly libelleMicro?: string;
}

export function ChampRecherche({
  avecMicro = false,
  onMicro,
  etatMicro,
  libelleMicro,
  ...champ
}: ChampRechercheProps) {
  const { c, taille } = useTheme();
  // All three are needed: without an action or a label no button is drawn, even when avecMicro is
  // true.
  const micro = avecMicro && onMicro && libelleMicro && (
    <Micro
      taille="recherche"
      etat={etatMicro}
      onPress={onMicro}
      accessibilityLabel={libelleMicro}
    />
  );
  // The caller's props are spread first, so the left and right slots set here replace any it
  // passes.
  return (
    <ChampBorde
      {...champ}
      gauche={<Icones.Loupe taille={taille.icone.ronde} couleur={c.muted} />}
      droite={micro}
    />
  );
}
