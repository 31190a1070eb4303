/**
 * The enterprise platform, as the app's server relays it. Each account is told apart by its token, and
 * has its own memory. At "/suivi-qv/essai" a test reads what came from it, and says what to answer.
 */
import { createHash } from 'node:crypto';
import {
  UUID_CANONIQUE,
  type AccordsServeur,
  type CorpsAccords,
  type CorpsPdf,
  type CorpsProjet,
  type EtatServeur,
  type PdfServeur,
} from '../src/tracking/protocole';
import { json, type Demande, type Reponse, type Route, type Routes } from './route';

const PROJETS_MAX = 50;
const PDF_OCTETS_MAX = 2 * 1024 * 1024;

type Corps = CorpsAccords | CorpsProjet | CorpsPdf;

/** What the app sent, and the server took. */
export interface Recu {
  /** "accords", "projets/…" or "projets/…/pdf". */
  readonly quoi: string;
  readonly corps: Corps;
}

/** What a test wants answered, until it says otherwise. */
export interface Ordres {
  readonly pdfFerme?: boolean;
  /** In place of every answer, or of those to the calls whose path ends with `sur`. */
  readonly refus?: {
    readonly statut: number;
    readonly erreur: string;
    /** In seconds. */
    readonly attendre?: number;
    readonly sur?: string;
  };
}

interface Compte {
  accords: AccordsServeur | null;
  ordres: Ordres;
  readonly projets: Map<string, CorpsProjet>;
  readonly pdfs: Map<string, PdfServeur>;
  readonly recus: Recu[];
}

/** Takes a body, or says why not. */
type Prise<C extends Corps> = (compte: Compte, corps: C, projetId: string) => Reponse | null;

export function creerSuiviQv(quiEst: (jeton: string | null) => Promise<string | null>): Routes {
  const comptes = new Map<string, Compte>();

  function pour(repondre: (compte: Compte, demande: Demande) => Reponse): Route {
    return {
      corpsMax: 3_000_000,
      repondre: async (demande) => {
        const sujet = await quiEst(demande.jeton);
        if (sujet === null) return refuser(401, 'jeton_invalide');
        const compte = comptes.get(sujet) ?? nouveauCompte();
        comptes.set(sujet, compte);
        return repondre(compte, demande);
      },
    };
  }

  /** The same, unless a test has said otherwise. */
  function pourAppli(repondre: (compte: Compte, demande: Demande) => Reponse): Route {
    return pour((compte, demande) => {
      const { refus } = compte.ordres;
      return refus && demande.url.pathname.endsWith(refus.sur ?? '')
        ? refuser(refus.statut, refus.erreur, refus.attendre)
        : repondre(compte, demande);
    });
  }

  function prendre<C extends Corps>(prise: Prise<C>): Route {
    return pourAppli((compte, { url, corps }) => {
      const recu: C = JSON.parse(corps.toString('utf8'));
      // Its answer was lost: nothing is done twice.
      if (compte.recus.some((autre) => autre.corps.cle === recu.cle))
        return json({ resultat: 'deja' });
      const quoi = decodeURIComponent(url.pathname.replace('/suivi-qv/', ''));
      const raison = prise(compte, recu, quoi.split('/')[1] ?? '');
      if (raison) return raison;
      compte.recus.push({ quoi, corps: recu });
      return json({ resultat: 'recu' });
    });
  }

  return {
    'GET /suivi-qv': pourAppli((compte) => json(vueDe(compte))),
    'PUT /suivi-qv/accords': prendre(prendreAccords),
    'PUT /suivi-qv/projets/*': prendre(prendreProjet),
    'PUT /suivi-qv/projets/*/pdf': prendre(prendrePdf),

    'GET /suivi-qv/essai': pour(({ accords, recus }) => json({ accords, recus })),
    'PUT /suivi-qv/essai': pour((compte, { corps }) => {
      compte.ordres = JSON.parse(corps.toString('utf8'));
      return json({});
    }),
  };
}

function nouveauCompte(): Compte {
  return { accords: null, ordres: {}, projets: new Map(), pdfs: new Map(), recus: [] };
}

function refuser(statut: number, erreur: string, attendre?: number): Reponse {
  return { ...json({ erreur }, statut), attendre };
}

/** The platform has each copy by the time it is asked about the second time. */
function vueDe({ accords, ordres, projets, pdfs }: Compte): EtatServeur {
  const vue = [...projets].map(([projet_id, { abandonne }]) => {
    const pdf = pdfs.get(projet_id) ?? null;
    if (pdf) pdfs.set(projet_id, { ...pdf, statut: 'accuse' });
    return { projet_id, etat: abandonne ? 'abandonne' : 'suivi', en_attente: 0, pdf };
  });
  return { actif: true, pdf: !ordres.pdfFerme, accords, projets: vue };
}

function prendreAccords(compte: Compte, { suivre, copie_pdf, textes }: CorpsAccords): null {
  const maintenant = new Date().toISOString();
  const avant = compte.accords;
  const dit = copie_pdf !== null && copie_pdf !== (avant?.copie_pdf_le ? avant.copie_pdf : null);
  compte.accords = {
    suivre,
    copie_pdf: suivre && copie_pdf === true,
    textes,
    copie_pdf_le: dit ? maintenant : (avant?.copie_pdf_le ?? null),
    maj_le: maintenant,
  };
  return null;
}

function prendreProjet(compte: Compte, corps: CorpsProjet, projetId: string): Reponse | null {
  const { accords, projets } = compte;
  if (!UUID_CANONIQUE.test(projetId)) return refuser(400, 'projet_invalide');
  if (!accords) return refuser(403, 'accord_manquant');
  // She took it back: an app that still sends must not bring it back by itself.
  if (!accords.suivre) return refuser(403, 'accord_retire');
  if (!projets.has(projetId) && projets.size >= PROJETS_MAX) return refuser(409, 'plafond_projets');
  projets.set(projetId, corps);
  return null;
}

function prendrePdf(compte: Compte, corps: CorpsPdf, projetId: string): Reponse | null {
  const { accords, ordres, projets, pdfs } = compte;
  if (ordres.pdfFerme) return refuser(404, 'pdf_ferme');
  if (!accords) return refuser(403, 'accord_manquant');
  if (!accords.copie_pdf) return refuser(403, 'accord_retire');
  if (!projets.has(projetId)) return refuser(404, 'projet_inconnu');
  if (!projets.get(projetId)?.plan_pret) return refuser(409, 'plan_non_genere');
  const pdf = Buffer.from(corps.pdf_base64, 'base64');
  if (pdf.length > PDF_OCTETS_MAX) return refuser(413, 'trop_lourd');
  const sha256 = createHash('sha256').update(pdf).digest('hex');
  if (sha256 !== corps.sha256 || pdf.length !== corps.taille_octets) {
    return refuser(400, 'empreinte_differente');
  }
  if (!pdf.toString('latin1').startsWith('%PDF-')) return refuser(415, 'pas_un_pdf');
  pdfs.set(projetId, {
    sha256,
    empreinte_contenu: corps.empreinte_contenu,
    statut: 'en_attente',
    resultat: null,
    maj_le: new Date().toISOString(),
  });
  return null;
}
