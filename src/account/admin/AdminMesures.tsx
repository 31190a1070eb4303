/*
 * Shows the usage summary read from the server: a grid of overall figures, then one card for each
 * trade. `chiffres` turns the raw numbers into labelled text, apart from the drawing. With no
 * trade measured, a short sentence takes the place of the cards.
 */
import { View } from 'react-native';
import { SectionDoc } from '../../design/blocs/SectionDoc';
import { Carte } from '../../design/kit/Carte';
import { Texte } from '../../design/kit/Texte';
import { AdminLecture } from './AdminLecture';
import { lireResumeMesures, type ResumeMesures } from './lectures';
import { useStylesAdmin } from './useStylesAdmin';

export function AdminMesures() {
  const styles = useStylesAdmin();
  return (
    <AdminLecture titre="Mesures d’usage" lecture={lireResumeMesures}>
      {(resume) => (
        <>
          <View style={styles.grille}>
            {chiffres(resume).map(([libelle, valeur]) => (
              <Carte key={libelle} pad style={styles.case}>
                <Texte style={styles.chiffre}>{valeur}</Texte>
                <Texte style={styles.note}>{libelle}</Texte>
              </Carte>
            ))}
          </View>
          <SectionDoc titre="Par métier">
            {Object.entries(resume.par_modele).map(([id, { parcours_commences, fiches }]) => (
              <Carte key={id} pad>
                <Texte style={styles.titre}>{id}</Texte>
                <Texte style={styles.note}>
                  {`${parcours_commences} commencés · ${fiches} fiches`}
                </Texte>
              </Carte>
            ))}
            {Object.keys(resume.par_modele).length === 0 && (
              <Texte style={styles.note}>Aucune mesure pour l’instant.</Texte>
            )}
          </SectionDoc>
        </>
      )}
    </AdminLecture>
  );
}

/**
 * Pairs of label and ready-made text, in display order. The labels serve as React keys in the
 * grid, so two figures must not share one.
 */
export function chiffres(resume: ResumeMesures): readonly (readonly [string, string])[] {
  const { taux_fiche_sur_commences: taux, duree_mediane_fiche_s: duree } = resume;
  // A share of 0.25 reads "25 %". Testing the type rather than truth keeps a real zero as "0 %",
  // while null or a missing value gives a dash.
  const part = typeof taux === 'number' ? `${Math.round(taux * 100)} %` : '–';
  // Seconds rounded to the nearest minute: 750 / 60 is 12.5 and reads "13 min", and anything under
  // 30 reads "0 min".
  const temps = typeof duree === 'number' ? `${Math.round(duree / 60)} min` : '–';
  return [
    ['Parcours commencés', String(resume.parcours_commences)],
    ['Fiches terminées', `${resume.fiches} (${part})`],
    ['Temps médian pour finir', temps],
    ['PDF partagés', String(resume.pdf_partages)],
    ['Récits confirmés', String(resume.recits_confirmes)],
    ['Parcours distincts', String(resume.parcours)],
  ];
}
