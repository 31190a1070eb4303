import { Texte } from '../kit/Texte';
import { fabriqueStyles, useStyles } from '../theme/useStyles';

/** What did not work, where she was trying it. Without a text nothing is drawn. */
export function Avis({ texte }: { readonly texte: string | undefined }) {
  const styles = useStyles(fabrique);
  if (!texte) return null;
  return (
    <Texte role="alert" style={styles.avis}>
      {texte}
    </Texte>
  );
}

const fabrique = fabriqueStyles(({ c, texte }) => ({ avis: { ...texte.corpsS, color: c.warn } }));
