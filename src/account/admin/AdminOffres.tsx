/*
 * Shows the offers of the server's catalogue, drafts included, and flags the published ones that
 * the app would not display. `publieesPourRien` finds those by running the published offers
 * through the app's own catalogue reader, so the page follows the same rules as the app.
 * `lireOffre` then turns each entry, however incomplete, into plain text for its card. Both work
 * on the raw answer, whose fields may be missing or of the wrong type.
 */
import { estTexteLocalise, lireCatalogue, sesMontantsVont } from '../../core/catalogue/catalogue';
import { useDossier } from '../../core/projects/useDossier';
import { estFiche, texteOu } from '../../core/storage/fiche';
import { t } from '../../core/texts/textes';
import type { Langue } from '../../data/schema';
import { Encart } from '../../design/blocs/Encart';
import { Badge } from '../../design/kit/Badge';
import { Carte } from '../../design/kit/Carte';
import type { TonBadge } from '../../design/kit/couleurs';
import { Texte } from '../../design/kit/Texte';
import { compte } from '../../engine/formulas/format';
import { texteMontantOffre } from '../../engine/interview/montantOffre';
import { AdminLecture } from './AdminLecture';
import { lireCatalogueAdmin, type OffreAdmin } from './lectures';
import { useStylesAdmin } from './useStylesAdmin';

/**
 * Wording and badge colour for the statuses known here; the card has a fallback for others.
 */
const STATUTS: Readonly<Record<string, readonly [texte: string, ton: TonBadge]>> = {
  brouillon: ['Brouillon', 'ocre'],
  publiee: ['Publiée', 'vert'],
  retiree: ['Retirée', 'neutre'],
};

export function AdminOffres() {
  const styles = useStylesAdmin();
  return (
    <AdminLecture titre="Catalogue des offres" lecture={lireCatalogueAdmin}>
      {({ offres, lu_le }) => {
        // Worked out once for the whole list, because duplicates can only be seen by looking at
        // the offers together.
        const ecartees = publieesPourRien(offres);
        return (
          <>
            <Texte style={styles.note}>{compte(offres.length, 'offre') + suiteDate(lu_le)}</Texte>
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

/**
 * Keeps the first ten characters, which is the day part of an ISO timestamp. If the field is not
 * text, nothing is added after the count.
 */
function suiteDate(luLe: unknown): string {
  return typeof luLe === 'string' ? ` · lu le ${luLe.slice(0, 10)}` : '';
}

/** Those that the app leaves out, though they are published. */
export function publieesPourRien(offres: readonly OffreAdmin[]): readonly OffreAdmin[] {
  // Drafts and withdrawn offers go first, so they are not reported as left out.
  const publiees = offres.filter(({ statut_publication }) => statut_publication === 'publiee');
  // Typed as plain objects so that `includes` accepts an `OffreAdmin` below.
  const montrees: readonly object[] = lireCatalogue({ offres: publiees }).offres;
  // Compares by reference, not by content. This relies on the reader handing back the very objects
  // it was given, and it is what lets one of two identical offers be reported while the other is
  // not.
  return publiees.filter((offre) => !montrees.includes(offre));
}

interface CarteOffreProps {
  readonly offre: OffreAdmin;
  readonly ecartee: boolean;
}

function CarteOffre({ offre, ecartee }: CarteOffreProps) {
  const styles = useStylesAdmin();
  const { langue, tauxUsdCdf } = useDossier((d) => d.reglages);
  const { id, nom, statut, conditions } = lireOffre(offre, langue, tauxUsdCdf);
  // An unknown status is shown as it came, in the neutral tone. An empty one draws no badge.
  const [texte, ton] = STATUTS[statut] ?? [statut, 'neutre'];
  return (
    <Carte pad>
      {texte !== '' && <Badge ton={ton} texte={texte} />}
      {nom !== '' && <Texte style={styles.titre}>{nom}</Texte>}
      <Texte style={styles.note}>{conditions}</Texte>
      <Texte selectable style={styles.code}>
        {id}
      </Texte>
      {ecartee && (
        <Encart texte="L’appli ne la montre pas : elle est incomplète, mal remplie ou en double." />
      )}
    </Carte>
  );
}

/** A draft shows what it has, and what is filled in wrongly as if it were missing. */
export function lireOffre(offre: OffreAdmin, langue: Langue, tauxUsdCdf: number) {
  // Each field is checked before use, and a failed check gives an empty string or false.
  // `filter(Boolean)` then removes those parts, so a partner "A" with nature "pret" and a
  // malformed amount reads "A · pret".
  const { id, nom, partenaire, nature, statut_publication } = offre;
  return {
    id: texteOu(id, ''),
    nom: nom && estTexteLocalise(nom) ? t(langue, nom) : '',
    statut: texteOu(statut_publication, ''),
    conditions: [
      estFiche(partenaire) && texteOu(partenaire.nom, ''),
      texteOu(nature, ''),
      sesMontantsVont(offre) && texteMontantOffre(offre, tauxUsdCdf),
    ]
      .filter(Boolean)
      .join(' · '),
  };
}
