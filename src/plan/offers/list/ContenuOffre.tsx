/*
 * Writes out one offer, from its name and partner to its conditions and what she should know, and
 * ends with its actions. The same content serves an ordinary card and the offer put forward on a
 * dark ground; `heros` changes the colours, the way priority is shown and the weight of the
 * button. Texts in several languages are read in the one from her settings.
 */
import { useDossier } from '../../../core/projects/useDossier';
import * as Icones from '../../../design/icones/icones';
import { Badge } from '../../../design/kit/Badge';
import { couleursSurHeros } from '../../../design/kit/couleurs';
import { Texte } from '../../../design/kit/Texte';
import { TexteTitre } from '../../../design/kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../../../design/theme/useStyles';
import { texte } from '../../../engine/formulas/format';
import type { OffreOrientee } from '../../../engine/offers/orientation';
import { ActionsOffre } from './ActionsOffre';
import { texteASavoir, texteConditions, textePartenaire } from './texteOffre';

export interface OffreAffichee {
  readonly orientee: OffreOrientee;
  /** She wants this one. */
  readonly visee: boolean;
}

export interface ContenuOffreProps extends OffreAffichee {
  /** The one offer put forward, on its dark ground. */
  readonly heros?: boolean;
}

/** What an offer is, and what she can do about it. */
export function ContenuOffre({ orientee, visee, heros = false }: ContenuOffreProps) {
  // Both factories stand outside the component and define the same four keys, so the markup below
  // need not know which ground it is on. A key added to one must be added to the other.
  const styles = useStyles(heros ? surHeros : surCarte);
  const { langue, taux } = useDossier(({ reglages, params }) => ({
    langue: reglages.langue,
    taux: params.taux_usd_cdf,
  }));
  const { offre, prioritaire, aSavoir } = orientee;
  // May come out empty, in which case its line is skipped.
  const description = texte(offre.description_simple, langue);
  const priorite = 'Cette offre te donne la priorité';
  return (
    <>
      <TexteTitre role="heading" variante="titreCarte">
        {texte(offre.nom, langue)}
      </TexteTitre>
      <Texte style={styles.partenaire}>{textePartenaire(offre)}</Texte>
      {visee && <Badge texte="Tu vises cette offre" icone={Icones.Cible} />}
      {prioritaire &&
        (heros ? <Texte style={styles.priorite}>{priorite}</Texte> : <Badge texte={priorite} />)}
      <Texte style={styles.texte}>{texteConditions(offre, taux)}</Texte>
      {!!description && <Texte style={styles.texte}>{description}</Texte>}
      {aSavoir.length > 0 && <Texte style={styles.aSavoir}>{texteASavoir(aSavoir)}</Texte>}
      <ActionsOffre
        orientee={orientee}
        visee={visee}
        variante={heros ? 'principal' : 'secondaire'}
      />
    </>
  );
}

/**
 * `priorite` is empty because a card shows priority as a badge, which brings its own look; the key
 * stays so that both sets have the same shape.
 */
const surCarte = fabriqueStyles(({ c, texte: styles }) => ({
  partenaire: { ...styles.corpsS, color: c.muted },
  priorite: {},
  texte: { ...styles.corps, color: c.ink },
  aSavoir: { ...styles.corpsS, color: c.warn },
}));

/**
 * The ordinary ink, muted and warning colours are replaced by those made for the dark ground. What
 * she should know therefore loses its warning colour here.
 */
const surHeros = fabriqueStyles((theme) => {
  const { encre, encre2, accent } = couleursSurHeros(theme);
  const { corps, corpsS, libelle } = theme.texte;
  return {
    partenaire: { ...corpsS, color: encre2 },
    priorite: { ...libelle, color: accent },
    texte: { ...corps, color: encre },
    aSavoir: { ...corpsS, color: encre2 },
  };
});
