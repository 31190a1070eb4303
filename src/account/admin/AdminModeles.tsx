/*
 * Compares the trades the server knows with those built into the app, matching them by id. The
 * first section shows each server entry, marked when the app lacks it. The second lists only the
 * built-in trades whose id is not in the server's answer, so a trade known to both appears once,
 * above.
 */
import { useDossier } from '../../core/projects/useDossier';
import { t } from '../../core/texts/textes';
import { SectionDoc } from '../../design/blocs/SectionDoc';
import { Carte } from '../../design/kit/Carte';
import { Texte } from '../../design/kit/Texte';
import { MODELES } from '../../engine/interview/modeles';
import { AdminLecture } from './AdminLecture';
import { lireCatalogueAdmin, type ModeleServeur } from './lectures';
import { useStylesAdmin } from './useStylesAdmin';

/** The server's trades beside those that the app carries. */
export function AdminModeles() {
  const styles = useStylesAdmin();
  // Needed for the built-in trades, whose names are localised; the server cards read the language
  // for themselves.
  const langue = useDossier((d) => d.reglages.langue);
  return (
    <AdminLecture titre="Modèles métier" lecture={lireCatalogueAdmin}>
      {({ modeles }) => (
        <>
          <SectionDoc titre={`Sur le serveur (${modeles.length})`}>
            {modeles.map((modele, i) => (
              <CarteModele key={i} {...modele} />
            ))}
          </SectionDoc>
          <SectionDoc titre={`Embarqués dans l’appli (${MODELES.length})`}>
            {MODELES.filter(({ id }) => !modeles.some((autre) => autre.id === id)).map(
              ({ id, nom }) => (
                <Carte key={id} pad>
                  <Texte style={styles.titre}>{t(langue, nom)}</Texte>
                  <Texte style={styles.note}>Absent du serveur · {id}</Texte>
                </Carte>
              ),
            )}
          </SectionDoc>
        </>
      )}
    </AdminLecture>
  );
}

/**
 * The page spreads a server entry straight into these props, so the names must stay those of
 * `ModeleServeur`.
 */
function CarteModele({ id, version_modele, nb_questions, statut }: ModeleServeur) {
  const styles = useStylesAdmin();
  const langue = useDossier((d) => d.reglages.langue);
  // The server entry brings no name here, so the title is borrowed from the built-in trade. When
  // none has this id, the raw id becomes the title and the note ends by saying the app lacks it.
  const embarque = MODELES.find((modele) => modele.id === id);
  return (
    <Carte pad>
      <Texte style={styles.titre}>{embarque ? t(langue, embarque.nom) : id}</Texte>
      <Texte selectable style={styles.code}>{`${id} · v${version_modele}`}</Texte>
      <Texte style={styles.note}>
        {`${nb_questions} questions · validation : ${statut}${embarque ? '' : ' · absent de l’appli'}`}
      </Texte>
    </Carte>
  );
}
