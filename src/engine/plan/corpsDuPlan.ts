/** What the plans of all levels hold: their texts, alerts and documents, and what is still to tell. */
import type { Modele } from '../../data/schema';
import type { PieceExigeeSocle } from '../../data/schema-socle';
import { alertes, type AlerteCoherence } from '../interview/alertes';
import { calculer, estEnActivite } from '../formulas/calculer';
import { chiffresCles, type ChiffresCles } from '../finances/chiffres';
import { neDemandeRien } from '../finances/financement';
import { texte } from '../formulas/format';
import { variablesDe } from '../formulas/formule';
import { nombreConnu } from '../formulas/nombreConnu';
import { manquantsDuPlan, type ManquantPlan } from '../interview/manquants';
import { blocageNiveau } from '../offers/offres';
import { piecesDuPlan } from './piecesDuPlan';
import { alertesProgramme, contexteProgramme, type Blocage } from '../interview/programme';
import {
  justifications,
  piecesCochees,
  type Justification,
  type PieceCochee,
} from '../papers/reglesPieces';
import { valeurDe, type ContexteRemplissage } from '../formulas/formaterValeur';
import { nomProjet } from '../interview/nomProjet';
import { remplir, remplirPhrases, variablesCitees } from '../formulas/remplir';
import { estDite, type Environnement } from '../formulas/reponses';
import { avecVilleDesPrix } from '../interview/villeDesPrix';
import { estSansObjet } from './sansObjet';
import { sectionsDuPlan, type SectionARemplir } from './sections';
import type { SujetPlan } from './sujetPlan';

export interface SectionPlan {
  readonly cle: string;
  readonly source: 'metier' | 'socle';
  readonly titre: string;
  /** Empty when nothing that it tells is known. */
  readonly texte: string;
  readonly consignes_ia: string;
}

export interface CorpsPlan {
  readonly modeleId: string;
  readonly metier: string;
  readonly nomProjet: string;
  /** The francs of every amount are a multiple of it; the usual one when absent. */
  readonly arrondiCdf?: number;
  readonly ville: string;
  readonly dateJour: string;
  readonly offreId: string | null;
  readonly sections: readonly SectionPlan[];
  readonly chiffres: ChiffresCles;
  readonly alertes: readonly AlerteCoherence[];
  readonly blocages: readonly Blocage[];
  readonly pieces: readonly PieceCochee<PieceExigeeSocle>[];
  /** By variable. */
  readonly justifie: ReadonlyMap<string, Justification>;
  readonly manquants: readonly ManquantPlan[];
  /** Null when the figures are real, or checked in the field. */
  readonly avertissementEstimation: string | null;
}

/** `env` holds every figure of the plan; what is asked and what blocks was settled before them. */
export function corpsDuPlan(sujet: SujetPlan, env: Environnement): CorpsPlan {
  const { modele, programme, reponses, params, niveau, langue, etat, confirmee, reels } = sujet;
  const { offre, pieces = [] } = sujet;
  const metier = texte(modele.nom, langue);
  const blocage = offre ? blocageNiveau(offre, niveau, langue) : null;
  return {
    modeleId: modele.id,
    metier,
    nomProjet: nomProjet(modele, env, langue),
    arrondiCdf: modele.devise.arrondi_cdf,
    ville: params.ville,
    dateJour: params.date_jour ?? '',
    offreId: offre?.id ?? null,
    sections: sectionsRemplies(sujet, env),
    chiffres: chiffresCles(env),
    alertes: [
      ...alertes(modele, env, langue, null, { reponses, reels: reels.variables }),
      ...alertesProgramme(modele, programme, env, langue, null, { reponses }),
    ],
    blocages: blocage ? [...etat.blocages, blocage] : etat.blocages,
    pieces: piecesCochees(piecesDuPlan(modele, programme, niveau, env), pieces),
    justifie: justifications(pieces, confirmee, (variable) => estDite(env[variable])),
    manquants: manquantsDuPlan(
      modele,
      etat.questions,
      reponses,
      niveau,
      confirmee,
      langue,
      calculer(modele, reponses, params).env,
    ),
    avertissementEstimation: reels.beneficeMois === null ? avertissement(sujet) : null,
  };
}

function sectionsRemplies(sujet: SujetPlan, env: Environnement): readonly SectionPlan[] {
  const { modele, socle, niveau, offre } = sujet;
  const contexte = contexteDesSections(sujet, env);
  return sectionsDuPlan(socle, modele, niveau, offre).flatMap(({ entree, ...section }) => {
    const remplie = remplirSection(modele, section, contexte);
    if (!remplie.texte && estSansObjet(section.gabarit, sujet)) return [];
    return [{ cle: entree.cle, source: entree.source, ...remplie }];
  });
}

/**
 * By variable, what must have been told of it. Until then it holds a usual value, or counts an empty list:
 * to a lender, "0 for women" or "0 people employed" would be something that she announces.
 */
const ANNONCES: Readonly<Record<string, readonly string[]>> = {
  emplois_femmes: ['emplois_femmes'],
  emplois_jeunes: ['emplois_jeunes'],
  part_achats_locaux: ['part_achats_locaux'],
  part_plus_gros_client: ['part_plus_gros_client'],
  effectif_actuel: ['employes'],
  valeur_garanties_declaree_usd: ['garanties', 'garanties_simples'],
};

/** A story may tell the year in which she will begin, and what she earned elsewhere. */
const DITS_DU_PASSE = ['annee_creation', 'ventes_annee_passee_usd', 'benefice_annee_passee_usd'];

/** Also told by who asks for no money: the interview wants to know what it would pay, and when it comes back. */
const DITS_DE_LA_DEMANDE = ['usage_financement', 'objet_credit', 'duree_pret_mois'];

export function contexteDesSections(
  { modele, programme, langue, confirmee, etat }: SujetPlan,
  env: Environnement,
): ContexteRemplissage {
  const tues = [
    ...Object.keys(ANNONCES).filter((variable) => !ANNONCES[variable]?.some(confirmee)),
    ...(neDemandeRien(etat.env) ? DITS_DE_LA_DEMANDE : []),
    // At work she sells already: no month goes by before her first sales.
    ...(estEnActivite(env) ? ['delai_demarrage_mois'] : []),
    ...(env.entreprise_existe === false ? DITS_DU_PASSE : []),
  ];
  return { ...contexteProgramme(modele, programme, env, langue), tues };
}

/** A plan and an offer's dossier write the same facts alike. */
export function remplirSection(
  modele: Modele,
  { titre, gabarit, consignes_ia }: Omit<SectionARemplir, 'entree'>,
  contexte: ContexteRemplissage,
): Pick<SectionPlan, 'titre' | 'texte' | 'consignes_ia'> {
  const { env, tues = [] } = contexte;
  const avecAbsents = {
    ...contexte,
    absent: 'à raconter',
    tues: [...tues, ...partsDuBesoin(modele, gabarit, env)],
  };
  const nomme = valeurDe(env, 'nom_projet') !== null;
  return {
    titre,
    texte: remplirPhrases(nomme ? gabarit : sansNom(gabarit), avecAbsents),
    consignes_ia: remplir(consignes_ia, { ...avecAbsents, env: avecVilleDesPrix(modele, env) }),
  };
}

/**
 * What makes up the trade's whole need. At work she has most of it: beside what her project costs, she would
 * seem to buy it again.
 */
function partsDuBesoin(
  { variables_calculees }: Modele,
  gabarit: string,
  env: Environnement,
): Iterable<string> {
  const ditLeBesoin = variablesCitees(gabarit).some((nom) => BESOINS.includes(nom));
  if (!ditLeBesoin || nombreConnu(env, 'a_payer_usd') === null) return [];
  const besoin = variables_calculees.find(({ id }) => id === 'besoin_total_usd');
  return besoin ? variablesDe(besoin.formule) : [];
}

const BESOINS = ['besoin_total_usd', 'besoin_total_pme_usd', 'investissement_total_usd'];

/** "À raconter est une boulangerie" would say nothing. */
function sansNom(gabarit: string): string {
  return gabarit
    .replace(/^\{\{nom_projet\}\}/, 'Le projet')
    .replaceAll('{{nom_projet}}', 'le projet');
}

function avertissement({ modele }: SujetPlan): string | null {
  if (modele.sources_et_validation.statut === 'valide_terrain') return null;
  const { ville_reference } = modele.hypotheses_financieres;
  return `Les prix de référence du métier sont des estimations pour ${ville_reference}, à confirmer sur le terrain.`;
}
