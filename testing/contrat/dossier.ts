/** What a template brings to the plan: its sections, risks, documents and sources. */
import type { CleSectionMetier, PieceExigeeModele, SectionMetier } from '../../src/data/schema';
import { variablesConnues } from './formules';
import { CODE, doublons, ecarts, type Regle } from './regle';

/**
 * ecarts compares these lists as JSON text, so their order counts: a section whose niveaux are [2,
 * 1, 3, 4] is a fault even though it holds the same levels.
 */
const PARTOUT = [1, 2, 3, 4];
const DES_MOYEN = [2, 3, 4];

/** In the plan's order. */
const SECTIONS: Readonly<Record<CleSectionMetier, readonly number[]>> = {
  resume: PARTOUT,
  projet: PARTOUT,
  marche: DES_MOYEN,
  concurrence: DES_MOYEN,
  commercial: DES_MOYEN,
  operations: DES_MOYEN,
  equipe: DES_MOYEN,
  finances: PARTOUT,
  risques: DES_MOYEN,
  besoin_financement: PARTOUT,
};

/** The facts that a lender finds in every trade's plan. */
const TROUS: Partial<Record<CleSectionMetier, readonly string[]>> = {
  resume: [
    'nom_projet',
    'ville',
    'stade_projet|libelle',
    'experience_metier|libelle',
    'ca_mensuel_usd|usd_cdf',
    'benefice_mensuel_usd|usd_cdf',
    'besoin_total_usd|usd_cdf',
    'apport_usd|usd_cdf',
    'montant_demande_usd|usd_cdf',
  ],
  projet: ['histoire_projet', 'experience_metier|libelle', 'stade_projet|libelle'],
  equipe: ['nb_employes|nombre', 'salaire_employe|usd_cdf', 'masse_salariale_usd|usd_cdf'],
  finances: [
    'ca_mensuel_usd|usd_cdf',
    'couts_variables_mensuels_usd|usd_cdf',
    'charges_fixes_mensuelles_usd|usd_cdf',
    'benefice_mensuel_usd|usd_cdf',
    'usure_materiel_mensuelle_usd|usd_cdf',
  ],
  besoin_financement: [
    'besoin_total_usd|usd_cdf',
    'investissement_total_usd|usd_cdf',
    'tresorerie_demarrage_usd|usd_cdf',
    'apport_usd|usd_cdf',
    'montant_demande_usd|usd_cdf',
    'duree_remboursement_mois|mois',
    'mensualite_estimee_usd|usd_cdf',
  ],
};

/** Template → the variables above that its plan goes without. */
const SANS: Readonly<Record<string, readonly string[]>> = {
  moto_taxi: ['stade_projet', 'nb_employes', 'salaire_employe', 'masse_salariale_usd'],
  salon_coiffure: ['salaire_employe'],
  vente_cosmetiques: ['usure_materiel_mensuelle_usd'],
};

/**
 * Checks the frame of the plan: the keys of its sections, the levels of each one, and the names
 * that estimations and exemples refer to.
 */
const sections: Regle = function* (modele) {
  const cles = Object.keys(SECTIONS);
  // Joining the keys compares their names, number and order in one go. The rule stops on a
  // difference, since the lines below look each key up in SECTIONS and read besoin_financement
  // without a guard.
  if (Object.keys(modele.sections_zr).join() !== cles.join()) {
    yield `sections_zr : the keys are ${cles.join(', ')}, in this order`;
    return;
  }
  const connues = variablesConnues(modele);
  for (const [cle, section] of Object.entries(modele.sections_zr)) {
    yield* ecarts<SectionMetier>(cle, section, { niveaux: SECTIONS[cle as CleSectionMetier] });
    for (const variable of [...(section.estimations ?? []), ...(section.exemples ?? [])]) {
      if (!connues.has(variable)) yield `${cle} : "${variable}" names nothing`;
    }
  }
  // Compared whole: these two names, in this order, and no others.
  yield* ecarts('besoin_financement', modele.sections_zr.besoin_financement, {
    exemples: ['duree_remboursement_mois', 'mensualite_estimee_usd'],
  });
};

/**
 * Looks for each placeholder of TROUS in the section's text, unless SANS excuses the trade from
 * it.
 */
const faits: Regle = function* ({ id: metier, sections_zr }) {
  for (const [cle, trous] of Object.entries(TROUS)) {
    // An absent section counts as an empty text, so it gives a line for each placeholder it should
    // hold and the other sections are still examined.
    const gabarit = sections_zr[cle as CleSectionMetier]?.gabarit ?? '';
    for (const trou of trous) {
      // SANS lists bare variables while TROUS carries the format too: "salaire_employe|usd_cdf" is
      // looked up as "salaire_employe", which excuses salon_coiffure. For the other trades the
      // text must hold {{salaire_employe|usd_cdf}} exactly, format included and without spaces.
      const [variable = ''] = trou.split('|');
      if (!SANS[metier]?.includes(variable) && !gabarit.includes(`{{${trou}}}`)) {
        yield `${cle} › gabarit : {{${trou}}} is missing`;
      }
    }
  }
  // The list of the risks is printed whole whatever was told.
  if (sections_zr.risques?.gabarit.includes('{{')) yield 'risques › gabarit : no placeholder here';
  if (!sections_zr.finances?.consignes_ia.includes('{{ville}}')) {
    yield 'finances › consignes_ia : {{ville}} is missing';
  }
};

const risques: Regle = function* ({ risques_types }) {
  yield* doublons(
    'risques_types',
    risques_types.map(({ id }) => id),
  );
  for (const { id } of risques_types) {
    if (!/^risque_[a-z0-9_]+$/.test(id))
      yield `${id} : an id is "risque_" and a lower snake case name`;
  }
};

/**
 * "as const" keeps the type as the literal 'document'; widened to string, it could not be told
 * from any other kind of document.
 */
const PAPIER = { type: 'document', obligatoire: true } as const;
const ENREGISTREMENT = ['rccm', 'id_nat', 'nif'];

/**
 * Order matters here as well as content: the identity document opens the list and the three
 * registration documents follow one another.
 */
const pieces: Regle = function* ({ pieces_justificatives: pieces }) {
  const ids = pieces.map(({ id }) => id);
  yield* doublons('pieces_justificatives', ids);
  if (ids[0] !== 'piece_identite') yield `${ids[0]} : piece_identite comes first`;
  // The ids are compared as one text: "piece_identite,rccm,id_nat,nif" contains "rccm,id_nat,nif",
  // but another document put between two of them breaks the match.
  if (!ids.join().includes(ENREGISTREMENT.join())) {
    yield `pieces_justificatives : ${ENREGISTREMENT.join(', ')} stand together, in this order`;
  }
  for (const piece of pieces) {
    const { id, type, niveau_requis, obligatoire } = piece;
    if (!CODE.test(id)) yield `${id} : no lower snake case name`;
    if (id === 'piece_identite') {
      yield* ecarts<PieceExigeeModele>(id, piece, { ...PAPIER, niveau_requis: 2 });
    }
    if (ENREGISTREMENT.includes(id)) {
      yield* ecarts<PieceExigeeModele>(id, piece, { ...PAPIER, niveau_requis: 3 });
    }
    // A photo belongs to level 1 or 2, any other type to level 2 or 3.
    if (!(type === 'photo' ? [1, 2] : [2, 3]).includes(niveau_requis)) {
      yield `${id} › niveau_requis : a ${type} is not asked from level ${niveau_requis}`;
    }
    if (type === 'photo' && obligatoire) yield `${id} : a photo is never obligatory`;
  }
};

/** Figures are estimates until somebody signs for them. */
const sources: Regle = function* ({ sources_et_validation: s, hypotheses_financieres: h }) {
  const { valide_par, date } = s.validation;
  // The status and the signature must agree both ways: 'valide_terrain' needs a name and a date,
  // and the two together need 'valide_terrain'.
  if ((s.statut === 'valide_terrain') !== (valide_par !== null && date !== null)) {
    yield `sources_et_validation : "${s.statut}" does not go with its validation`;
  }
  if (s.ville_reference !== h.ville_reference) yield 'ville_reference : two cities';
  if (s.sources.length === 0) yield 'sources_et_validation : no source';
  for (const jour of [s.date_estimation, ...s.sources.map((source) => source.date)]) {
    if (!/^\d{4}-\d{2}-\d{2}$/.test(jour)) yield `sources_et_validation : "${jour}" is no date`;
  }
};

export const REGLES_DOSSIER: readonly Regle[] = [sections, faits, risques, pieces, sources];
