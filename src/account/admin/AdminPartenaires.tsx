import { Carte } from '../../design/kit/Carte';
import { Texte } from '../../design/kit/Texte';
import { AdminLecture } from './AdminLecture';
import { lirePartenaires } from './lectures';
import { useStylesAdmin } from './useStylesAdmin';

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
                {`${type} · ${compter(nb_offres, 'offre')} dont ${compter(nb_publiees, 'publiée')}`}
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

function compter(nombre: number, nom: string): string {
  return `${nombre} ${nom}${nombre > 1 ? 's' : ''}`;
}
