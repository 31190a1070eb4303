/*
 * Renders `LigneAction` once for each line of a table and checks what a screen reader gets and
 * what is drawn. The row is rendered inside the settings context that `avec` supplies, built once
 * from the default settings.
 */
import { render, screen } from '@testing-library/react-native';
import { avec, creerMagasinEssai } from '../../../testing/magasinEssai';
import type { ValeurDossier } from '../../core/projects/creerDossier';
import { Contexte } from '../../core/projects/useDossier';
import { REGLAGES_PAR_DEFAUT } from '../../core/settings/reglages';
import * as Icones from '../icones/icones';
import { LigneAction, type LigneActionProps } from './LigneAction';

const ouvrir = () => {};
const dossier = creerMagasinEssai<ValeurDossier>({ reglages: REGLAGES_PAR_DEFAUT });

// Each case gives the expected label, the props beside the title, and whether a chevron is drawn.
// With `onPress` the detail stays out of the label; without it the detail is read between title
// and value.
test.each<[string, Omit<LigneActionProps, 'titre'>, boolean]>([
  ['Ville', { onPress: ouvrir, detail: 'Où tu travailles' }, true],
  ['Ville, Goma', { onPress: ouvrir, detail: 'Où tu travailles', valeur: 'Goma' }, true],
  ['Ville', { onPress: ouvrir, chevron: false }, false],
  ['Ville, Où tu travailles', { detail: 'Où tu travailles' }, false],
  ['Ville, Où tu travailles, Goma', { detail: 'Où tu travailles', valeur: 'Goma' }, false],
])('"%s" is read for %j (with a chevron: %s)', (libelle, props, chevron) => {
  render(<LigneAction titre="Ville" {...props} />, avec(Contexte, dossier));
  expect(screen.getByLabelText(libelle)).toBeTruthy();
  // A row without `onPress` must not pass for a button.
  expect(screen.queryAllByRole('button')).toHaveLength(props.onPress ? 1 : 0);
  expect(screen.UNSAFE_queryAllByType(Icones.ChevronDroite)).toHaveLength(chevron ? 1 : 0);
});
