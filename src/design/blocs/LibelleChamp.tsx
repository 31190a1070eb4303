import { Texte } from '../kit/Texte';
import { fabriqueStyles, useStyles } from '../theme/useStyles';

/** Stands above a field, which says it again in its own label. */
export function LibelleChamp({ texte }: { readonly texte: string }) {
  return <Texte style={useStyles(fabrique).libelle}>{texte}</Texte>;
}

const fabrique = fabriqueStyles(({ c, texte }) => ({
  libelle: { ...texte.libelle, color: c.ink },
}));
