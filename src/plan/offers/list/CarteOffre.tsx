import { memo } from 'react';
import { Carte } from '../../../design/kit/Carte';
import { fabriqueStyles, useStyles } from '../../../design/theme/useStyles';
import { ContenuOffre, type OffreAffichee } from './ContenuOffre';

/** Remembered: there may be fifty of them, and a touch changes one or two. */
export const CarteOffre = memo(function CarteOffre({ orientee, visee }: OffreAffichee) {
  const styles = useStyles(fabrique);
  return (
    <Carte pad style={visee && styles.visee}>
      <ContenuOffre orientee={orientee} visee={visee} />
    </Carte>
  );
});

const fabrique = fabriqueStyles(({ c }) => ({ visee: { borderColor: c.green } }));
