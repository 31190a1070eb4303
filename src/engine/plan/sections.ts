/** The sections of a plan, in order and not yet filled. */
import type { Modele, SectionMetier } from '../../data/schema';
import type { Offre } from '../../data/schema-offre';
import type { EntreePlan, Socle } from '../../data/schema-socle';
import type { Niveau } from '../interview/niveaux';

export interface SectionARemplir {
  readonly entree: EntreePlan;
  readonly titre: string;
  readonly gabarit: string;
  readonly consignes_ia: string;
}

/** A section that nobody wrote is left out; an offer's own sections win over the base's. */
export function sectionsDuPlan(
  socle: Pick<Socle, 'plans_niveau' | 'sections_zr'>,
  modele: Pick<Modele, 'sections_zr'>,
  niveau: Niveau,
  offre?: Offre | null,
): readonly SectionARemplir[] {
  const deLOffre = offre?.sections_supplementaires ?? [];
  const duMetier: Readonly<Record<string, SectionMetier | undefined>> = modele.sections_zr;
  const sections = ordonner(socle.plans_niveau[niveau] ?? [], offre?.rubriques).flatMap(
    (entree): readonly SectionARemplir[] => {
      const { cle, source } = entree;
      const section =
        source === 'metier'
          ? duMetier[cle]
          : [...deLOffre, ...socle.sections_zr].find((candidate) => candidate.cle === cle);
      return section ? [aRemplir(entree, section)] : [];
    },
  );
  // A trade's section of the same key is another section.
  const placees = new Set(
    sections.filter(({ entree }) => entree.source !== 'metier').map(({ entree }) => entree.cle),
  );
  const nouvelles = deLOffre.filter(({ cle }) => !placees.has(cle));
  return [
    ...sections,
    ...nouvelles.map((section) => aRemplir({ cle: section.cle, source: 'socle' }, section)),
  ];
}

function aRemplir(
  entree: EntreePlan,
  { titre, gabarit, consignes_ia }: Omit<SectionARemplir, 'entree'>,
): SectionARemplir {
  return { entree, titre, gabarit, consignes_ia };
}

/** An offer orders the base's sections among the places that they hold; the trade's do not move. */
function ordonner(
  entrees: readonly EntreePlan[],
  rubriques: readonly string[] = [],
): readonly EntreePlan[] {
  const rang = ({ cle }: EntreePlan): number => {
    const place = rubriques.indexOf(cle);
    return place < 0 ? rubriques.length : place;
  };
  const duSocle = entrees
    .filter(({ source }) => source !== 'metier')
    .sort((a, b) => rang(a) - rang(b));
  let suivante = 0;
  return entrees.map((entree) =>
    entree.source === 'metier' ? entree : (duSocle[suivante++] ?? entree),
  );
}
