/** The programmes built from the common base: for a plan level, for targeted offers, for one offer. */
import { fr } from '../../data/schema';
import type { Offre } from '../../data/schema-offre';
import type { ModuleSocle, ParametresSocle, SectionSocle, Socle } from '../../data/schema-socle';
import { montantOffreUsd, SANS_LIMITE } from './montantOffre';
import type { Niveau } from './niveaux';
import type { Programme, RegleBlocage } from './questionsProgramme';

/** Part of every programme, whatever its level. */
const MODULE_BESOIN = 'm_besoin';

/** Without an offer it asks the need alone. */
export function parcoursFinancement(socle: Socle, offres: readonly Offre[]): Programme {
  const requis = modulesRequis(offres);
  return {
    version_format: '1.0',
    id: offres.map(({ id }) => id).join('+') || 'orientation',
    nom: fr('Dossier de financement'),
    financeur: offres.map(({ partenaire }) => partenaire.nom).join(', '),
    nature: 'pret',
    montant_usd: SANS_LIMITE,
    niveau: niveauDesChiffres(3, offres),
    eligibilite: [],
    parametres: socle.parametres,
    modules: [
      ...socle.modules.filter(({ id }) => id === MODULE_BESOIN || requis.has(id)),
      ...modulesDesOffres(offres),
    ],
    variables_calculees: socle.variables_calculees,
    regles_coherence: socle.regles_coherence,
    sections_zr: socle.sections_zr,
    grille_credit: [],
    pieces_justificatives: socle.pieces_justificatives,
  };
}

/** All that the base and these offers can ask, at any level: a fact counts wherever it was told. */
export function parcoursComplet(socle: Socle, offres: readonly Offre[] = []): Programme {
  return {
    ...parcoursFinancement(socle, offres),
    modules: [...socle.modules, ...modulesDesOffres(offres)],
  };
}

export function parcoursNiveau(
  socle: Socle,
  niveau: Niveau,
  offres: readonly Offre[] = [],
): Programme {
  const requis = modulesRequis(offres);
  const modules = socle.modules.flatMap((module) => {
    if (requis.has(module.id)) return module;
    const auNiveau = module.id === MODULE_BESOIN || (module.niveau ?? Infinity) <= niveau;
    return auNiveau ? jusquAuNiveau(module, niveau) : [];
  });
  return {
    ...parcoursFinancement(socle, offres),
    id: [`niveau_${niveau}`, ...offres.map(({ id }) => id)].join('+'),
    niveau,
    modules: [...modules, ...modulesDesOffres(offres)],
  };
}

/** Only an investor is asked for the money of the level-4 deal. */
export function niveauDesChiffres(niveau: Niveau, offres: readonly Offre[]): Niveau {
  return offres.some(({ nature }) => nature === 'participation') ? 4 : niveau;
}

function modulesRequis(offres: readonly Offre[]): ReadonlySet<string> {
  return new Set(offres.flatMap(({ modules_requis = [] }) => modules_requis));
}

/** Whole, at every level. */
function modulesDesOffres(offres: readonly Offre[]): readonly ModuleSocle[] {
  return offres.flatMap(({ id, questions_supplementaires = [] }) =>
    questions_supplementaires.map((module) => ({ ...module, id: `${id}:${module.id}` })),
  );
}

/** None when no question is left. */
function jusquAuNiveau(module: ModuleSocle, niveau: Niveau): readonly ModuleSocle[] {
  const questions = module.questions.filter(
    (question) => (question.niveau ?? module.niveau ?? 1) <= niveau,
  );
  return questions.length > 0 ? [{ ...module, questions }] : [];
}

/** With all that the offer changes. */
export function programmeOffre(socle: Socle, offre: Offre, tauxUsdCdf?: number): Programme {
  const { pieces_requises, pieces_supplementaires = [] } = offre;
  return {
    ...parcoursFinancement(socle, [offre]),
    id: offre.id,
    nom: offre.nom,
    financeur: offre.partenaire.nom,
    nature: natureProgramme(offre),
    montant_usd: montantOffreUsd(offre, tauxUsdCdf) ?? SANS_LIMITE,
    eligibilite: (offre.regles_eligibilite ?? []).map(
      ({ id, eligible_si, message_si_non }): RegleBlocage => ({
        id,
        bloque_si: `non (${eligible_si})`,
        message: message_si_non,
      }),
    ),
    parametres: parametresOffre(socle.parametres, offre),
    sections_zr: sectionsOffre(socle.sections_zr, offre),
    grille_credit: offre.grille ?? [],
    pieces_justificatives: [
      // An empty list keeps none of the base's pieces, a missing one keeps them all.
      ...socle.pieces_justificatives.filter(({ id }) => pieces_requises?.includes(id) ?? true),
      ...pieces_supplementaires,
    ],
  };
}

function natureProgramme({ nature }: Offre): Programme['nature'] {
  if (nature === 'subvention' || nature === 'participation') return 'subvention';
  return nature === 'pret' ? 'pret' : 'pret_garanti';
}

function parametresOffre(base: ParametresSocle, { parametres }: Offre): ParametresSocle {
  return {
    ...base,
    ...parametres,
    taux_retenu_garanties: { ...base.taux_retenu_garanties, ...parametres?.taux_retenu_garanties },
  };
}

/** The offer's sections win over the base's of the same key; those it did not order come last. */
function sectionsOffre(
  duSocle: readonly SectionSocle[],
  { rubriques = [], sections_supplementaires = [] }: Offre,
): readonly SectionSocle[] {
  const ordre = rubriques.length > 0 ? rubriques : duSocle.map(({ cle }) => cle);
  const parCle = new Map([...duSocle, ...sections_supplementaires].map((s) => [s.cle, s]));
  return [
    ...ordre.flatMap((cle) => parCle.get(cle) ?? []),
    ...sections_supplementaires.filter(({ cle }) => !ordre.includes(cle)),
  ];
}
