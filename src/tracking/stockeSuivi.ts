/**
 * What the phone holds of the tracking: one record for all who use it, only ever written whole. No part of
 * it can outlive what it goes with, or pass to somebody else.
 */
import { estFiche, texteOu } from '../core/storage/fiche';
import { accordsVierges, relireAccords, type Accords } from './accords';
import { estAccords, relireFile, type FileDemandes } from './demandes';
import { relireProjetsLocaux, type EtatLocalProjet, type EtatsLocaux } from './etatLocal';

export const CLE_SUIVI = 'suivi-qv';

/** One account's. */
export interface PartSuivi {
  readonly accords: Accords | null;
  readonly locaux: EtatsLocaux;
  readonly file: FileDemandes;
}

export interface SuiviStocke {
  readonly version: 1;
  /** By account (`cleCompte`). */
  readonly comptes: Readonly<Record<string, PartSuivi>>;
  /** The account that was here last, unless she signed out herself with nothing left to tell. */
  readonly dernier: string | null;
  /** Whose each project is: its account when it was begun, else the first that answered while it was there. */
  readonly projets: Readonly<Record<string, string>>;
  /** Some is lost: who has no part here may have said no, and a project that is nobody's here may be somebody's. */
  readonly incomplet: boolean;
}

export const SUIVI_VIDE: SuiviStocke = {
  version: 1,
  comptes: {},
  dernier: null,
  projets: {},
  incomplet: false,
};

export const SUIVI_PERDU: SuiviStocke = { ...SUIVI_VIDE, incomplet: true };

export function relireSuivi(valeur: unknown): SuiviStocke {
  if (!estFiche(valeur) || valeur.version !== 1 || !estFiche(valeur.comptes)) return SUIVI_PERDU;
  const { comptes, dernier, projets, incomplet } = valeur;
  const aQui = Object.entries(estFiche(projets) ? projets : {});
  return {
    version: 1,
    comptes: Object.fromEntries(
      Object.entries(comptes).map(([compte, part]) => [compte, relirePart(part)]),
    ),
    dernier: texteOu(dernier, null),
    projets: Object.fromEntries(
      aQui.flatMap(([id, compte]) => (typeof compte === 'string' ? [[id, compte]] : [])),
    ),
    incomplet: incomplet === true || !estFiche(projets),
  };
}

/** Consents that are there but make no sense may have been a "no". */
export function relirePart(valeur: unknown): PartSuivi {
  const { accords, locaux, file } = estFiche(valeur) ? valeur : {};
  return {
    accords: accords === null ? null : (relireAccords(accords) ?? accordsPerdus()),
    locaux: relireProjetsLocaux(locaux),
    file: relireFile(file),
  };
}

/** What is known of an account, also of one that was never here. */
export function partDe({ comptes, incomplet }: SuiviStocke, compte: string): PartSuivi {
  return comptes[compte] ?? { accords: incomplet ? accordsPerdus() : null, locaux: {}, file: [] };
}

/**
 * Keeps no title: her projects may be erased while she is away. They are told afresh when she is back, and
 * that one is gone can be told without its title.
 */
export function sansTitres(stocke: SuiviStocke): SuiviStocke {
  const parts = Object.entries(stocke.comptes).map(([compte, { accords, locaux, file }]) => {
    const etats = Object.entries(locaux).map(([id, local]) => [id, sansTitre(local)]);
    const demandes = file.flatMap((demande) => {
      if (estAccords(demande)) return demande;
      const { corps } = demande;
      return corps.abandonne ? { ...demande, corps: { ...corps, titre: null } } : [];
    });
    return [compte, { accords, locaux: Object.fromEntries(etats), file: demandes }];
  });
  return { ...stocke, comptes: Object.fromEntries(parts) };
}

function sansTitre({ derniersFaits, ...local }: EtatLocalProjet): EtatLocalProjet {
  return {
    ...local,
    signatureEnvoyee: null,
    ...(derniersFaits && { derniersFaits: { ...derniersFaits, titre: null } }),
  };
}

function accordsPerdus(): Accords {
  return accordsVierges(new Date(0).toISOString());
}
