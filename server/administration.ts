/*
 * Read-only routes for administrators: a summary of usage events, the catalogue, and the partners
 * behind the offers. Each one is wrapped by the same guard, and its figures are worked out anew
 * from the shared lots and OFFRES at every request, without a cache.
 */
import type { Evenement } from '../src/core/server/mesures';
import { MODELES } from '../src/engine/interview/modeles';
import { estAdministrateur } from './acces';
import { lots } from './mesures';
import { OFFRES } from './offres';
import { json, type Route, type Routes } from './route';

/** Only an administrator's token opens these. */
function reserve(lire: () => unknown): Route {
  // The reader runs only once the token has passed, so a refused request computes nothing.
  return {
    repondre: async ({ jeton }) =>
      (await estAdministrateur(jeton)) ? json(lire()) : json({ erreur: 'accès réservé' }, 403),
  };
}

export const routesAdministration: Routes = {
  'GET /mesures/resume': reserve(resumerMesures),
  'GET /admin/catalogue': reserve(() => ({
    lu_le: new Date().toISOString(),
    offres: OFFRES,
    modeles: MODELES.map(({ id, version_modele, entretien, sources_et_validation }) => ({
      id,
      version_modele,
      nb_questions: entretien.length,
      statut: sources_et_validation.statut,
    })),
  })),
  // This server writes nothing by itself, and so has none.
  'GET /admin/prompts': reserve(() => ({ prompts: [] })),
  'GET /admin/partenaires': reserve(listerPartenaires),
};

function resumerMesures() {
  const evenements = [...lots.values()].flat() as readonly Evenement[];
  const de = (type: Evenement['type']) => evenements.filter((evenement) => evenement.type === type);
  const commences = de('parcours_commence');
  const fiches = de('palier_atteint').filter(({ palier }) => palier === 1);
  // An event without a duration adds nothing to the list. The sort needs its comparison, since the
  // default one would put 100 before 20.
  const durees = fiches.flatMap(({ duree_s = [] }) => duree_s).sort((a, b) => a - b);
  // Taken from events of every type, so a model that was never started still gets a line, with
  // zeros.
  const modeles = [...new Set(evenements.map(({ modele }) => modele))];
  const compter = (liste: readonly Evenement[], id: string) =>
    liste.filter(({ modele }) => modele === id).length;
  // With nothing started the rate is null, as 0 / 0 would give NaN. The median is the upper of the
  // two middle values when their number is even: 10, 20, 30, 40 gives index 2, so 30. An empty
  // list gives null.
  return {
    parcours_commences: commences.length,
    fiches: fiches.length,
    taux_fiche_sur_commences: commences.length > 0 ? fiches.length / commences.length : null,
    duree_mediane_fiche_s: durees[Math.floor(durees.length / 2)] ?? null,
    pdf_partages: de('pdf_partage').length,
    recits_confirmes: de('recit_confirme').length,
    parcours: new Set(evenements.map(({ parcours }) => parcours)).size,
    par_modele: Object.fromEntries(
      modeles.map((id) => [
        id,
        { parcours_commences: compter(commences, id), fiches: compter(fiches, id) },
      ]),
    ),
  };
}

function listerPartenaires() {
  const noms = [...new Set(OFFRES.map(({ partenaire }) => partenaire.nom))];
  return {
    partenaires: noms.map((nom) => {
      // Never empty, because each name was taken from OFFRES itself, which is what allows
      // siennes[0]! below. The partner's type is read from its first offer alone.
      const siennes = OFFRES.filter(({ partenaire }) => partenaire.nom === nom);
      return {
        id: nom,
        nom,
        type: siennes[0]!.partenaire.type,
        nb_offres: siennes.length,
        nb_publiees: siennes.filter((o) => o.statut_publication === 'publiee').length,
      };
    }),
  };
}
