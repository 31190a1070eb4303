/*
 * Lists the partners the server reports, each with its type and how many of its offers are
 * published, or a sentence when there are none. Loading and failures are left to `AdminLecture`.
 */
import { Carte } from '../../design/kit/Carte';
import { Texte } from '../../design/kit/Texte';
import { compte } from '../../engine/formulas/format';
import { AdminLecture } from './AdminLecture';
import { lirePartenaires } from './lectures';
import { useStylesAdmin } from './useStylesAdmin';

/**
 * Cards are keyed by their position, so two partners with the same name do not clash.
 */
export function AdminPartenaires() {
  const styles = useStylesAdmin();
  return (
    <AdminLecture titre="Partenaires" lecture={lirePartenaires}>
      {({ partenaires }) => (
        <>
          {partenaires.map(({ nom, type, nb_offres, nb_publiees }, i) => (
            <Carte key={i} pad>
              <Texte style={styles.titre}>{nom}</Texte>
              <Texte style={styles.note}>
                {`${type} · ${compte(nb_offres, 'offre')} dont ${compte(nb_publiees, 'publiée')}`}
              </Texte>
            </Carte>
          ))}
          {partenaires.length === 0 && (
            <Texte style={styles.note}>À venir : aucun partenaire pour l’instant.</Texte>
          )}
        </>
      )}
    </AdminLecture>
  );
}
