import { lireCatalogue } from '../../core/catalogue/catalogue';
import { useDossier } from '../../core/projects/useDossier';
import { t } from '../../core/texts/textes';
import { Encart } from '../../design/blocs/Encart';
import { Badge } from '../../design/kit/Badge';
import { Carte } from '../../design/kit/Carte';
import type { TonBadge } from '../../design/kit/couleurs';
import { Texte } from '../../design/kit/Texte';
import { compte } from '../../engine/formulas/format';
import { texteMontantOffre } from '../../engine/interview/montantOffre';
import type { Offre } from '../../data/schema-offre';
import { AdminLecture } from './AdminLecture';
import { lireCatalogueAdmin, type OffreAdmin } from './lectures';
import { useStylesAdmin } from './useStylesAdmin';

const STATUTS: Readonly<Record<string, readonly [texte: string, ton: TonBadge]>> = {
  brouillon: ['Brouillon', 'ocre'],
  publiee: ['Publiée', 'vert'],
  retiree: ['Retirée', 'neutre'],
};

export function AdminOffres() {
  const styles = useStylesAdmin();
  return (
    <AdminLecture titre="Catalogue des offres" lecture={lireCatalogueAdmin}>
      {({ offres, lu_le = '' }) => {
        const ecartees = publieesPourRien(offres);
        return (
          <>
            <Texte style={styles.note}>
              {`${compte(offres.length, 'offre')} · lu le ${lu_le.slice(0, 10)}`}
            </Texte>
            {offres.map((offre, i) => (
              <CarteOffre key={i} offre={offre} ecartee={ecartees.includes(offre)} />
            ))}
            {offres.length === 0 && <Texte style={styles.note}>Aucune offre pour l’instant.</Texte>}
          </>
        );
      }}
    </AdminLecture>
  );
}

/** Those that the app leaves out, though they are published. */
export function publieesPourRien(offres: readonly OffreAdmin[]): readonly OffreAdmin[] {
  const publiees = offres.filter(({ statut_publication }) => statut_publication === 'publiee');
  const montrees: readonly OffreAdmin[] = lireCatalogue({ offres: publiees }).offres;
  return publiees.filter((offre) => !montrees.includes(offre));
}

interface CarteOffreProps {
  readonly offre: OffreAdmin;
  readonly ecartee: boolean;
}

/** A draft shows what it has. */
function CarteOffre({ offre, ecartee }: CarteOffreProps) {
  const styles = useStylesAdmin();
  const { langue, tauxUsdCdf } = useDossier((d) => d.reglages);
  const { id, nom, partenaire, nature, statut_publication: statut = '' } = offre;
  const [texte, ton] = STATUTS[statut] ?? [statut, 'neutre'];
  const montant = texteMontantOffre(offre as Offre, tauxUsdCdf);
  return (
    <Carte pad>
      {texte !== '' && <Badge ton={ton} texte={texte} />}
      {nom && <Texte style={styles.titre}>{t(langue, nom)}</Texte>}
      <Texte style={styles.note}>
        {[partenaire?.nom, nature, montant].filter(Boolean).join(' · ')}
      </Texte>
      <Texte selectable style={styles.code}>
        {id}
      </Texte>
      {ecartee && (
        <Encart texte="L’appli ne la montre pas : elle est incomplète, mal remplie ou en double." />
      )}
    </Carte>
  );
}
