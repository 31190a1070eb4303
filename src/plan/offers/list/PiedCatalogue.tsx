/*
 * Draws the foot of the offers screen: a button that asks the store for a newer catalogue, and a
 * status line under it. The store gives the reading date and whether there are offers at all,
 * while the local `etat` follows only the last request. The parts of the status line are
 * independent, so a failure and the date of the kept list can stand side by side.
 */
import { useState } from 'react';
import { useDossier } from '../../../core/projects/useDossier';
import { Bouton } from '../../../design/kit/Bouton';
import { Texte } from '../../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../../design/theme/useStyles';

/** How old the list of offers is, and the way to a newer one. */
export function PiedCatalogue() {
  const styles = useStyles(fabrique);
  // Offers may be there without a reading date, so either sign is enough for `recues`.
  const { luLe, recues, rafraichir } = useDossier((d) => ({
    luLe: d.catalogueLuLe,
    recues: d.catalogueLuLe !== null || d.offres.length > 0,
    rafraichir: d.rafraichirCatalogue,
  }));
  const [etat, setEtat] = useState<'non' | 'en_cours' | 'ok' | 'echec'>('non');

  async function mettreAJour(): Promise<void> {
    setEtat('en_cours');
    setEtat((await rafraichir()) ? 'ok' : 'echec');
  }

  return (
    <>
      <Bouton
        variante="discret"
        titre={etat === 'en_cours' ? 'Mise à jour…' : 'Mettre à jour les offres'}
        chargement={etat === 'en_cours'}
        onPress={() => void mettreAJour()}
      />
      <Texte role="status" aria-live="polite" style={styles.note}>
        {etat === 'echec' &&
          (recues ? 'Pas de réseau : on garde la dernière liste. ' : 'Pas de réseau. ')}
        {!recues && 'Offres pas encore téléchargées.'}
        {luLe !== null && `Offres du ${luLe.slice(0, 10)}.`}
      </Texte>
    </>
  );
}

const fabrique = fabriqueStyles(({ c, texte }) => ({
  note: { ...texte.mini, textAlign: 'center', color: c.muted },
}));
