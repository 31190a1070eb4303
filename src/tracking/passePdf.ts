/** Makes the copy of the open project's plan, and hands it over. */
import type { ResumeProjet } from '../core/projects/projets';
import { siPanne } from '../core/signaler';
import { copieAccordee } from './accords';
import type { CoeurSuivi } from './coeurSuivi';
import { confierPlan, sourcesValeurs, type IssuePdf } from './confierPlan';
import { contenuCanonique, empreinteTexte } from './contenu';
import { attentePdfMs, DELAI_ENTRE_PDF_MS, derniereGenerationMs } from './delais';
import type { FaitsProjet } from './faits';
import { versionPrete } from './versionPrete';

export interface VoisinsPdf {
  readonly faitsDe: (resume: ResumeProjet) => Promise<FaitsProjet | null>;
  readonly declarer: () => Promise<void>;
  /** Gives true once the server has the consents. */
  readonly renvoyerAccords: () => Promise<boolean>;
  readonly reessayerDans: (ms: number) => void;
}

export function creerPassePdf(coeur: CoeurSuivi, voisins: VoisinsPdf) {
  const { services, memoire, vivant } = coeur;
  let enCours = false;
  let envoi = new AbortController();

  /** Nothing runs twice: a call during a run is dropped. */
  async function passer(): Promise<void> {
    if (enCours || !vivant()) return;
    const attente = memoire.pdfPasAvant - services.maintenant();
    if (attente > 0) return voisins.reessayerDans(attente);
    enCours = true;
    try {
      await remettre();
    } finally {
      enCours = false;
    }
  }

  /** On a slow network a copy takes a minute to leave: a "no" stops it on its way. */
  function regarder(): void {
    if (!vivant() || !accorde()) envoi.abort();
  }

  async function remettre(): Promise<void> {
    const { actif, enLigne } = coeur.telephone();
    const dossier = ouvert()?.dossier;
    const resume = services.dossier().projets.find(({ id }) => id === dossier?.id);
    if (!actif || !enLigne || !dossier || !resume) return;
    const faits = await voisins.faitsDe(resume);
    const empreinte = await empreinteActuelle();
    const local = coeur.locaux.lire()[dossier.id] ?? null;
    const prete = versionPrete({
      connecte: vivant(),
      disponible: coeur.etat().serveur !== null,
      pdfDisponible: coeur.pdfOuvert(),
      accords: coeur.accords.lire(),
      projetActif: faits !== null,
      planPret: faits?.plan_pret ?? false,
      local,
      sources: sourcesValeurs(),
      empreinte,
    });
    if (!prete || empreinte === null) return;

    const maintenant = services.maintenant();
    const reste = derniereGenerationMs(local, maintenant) + DELAI_ENTRE_PDF_MS - maintenant;
    if (reste > 0) return voisins.reessayerDans(reste);
    await confier(dossier.id, dossier.niveau, empreinte);
  }

  async function confier(projetId: string, niveau: number, empreinte: string): Promise<void> {
    const retry = { secondes: null };
    envoi = new AbortController();
    const annulation = envoi.signal;
    const issue = await confierPlan({
      ...coeur,
      ...services,
      projetId,
      niveau,
      empreinte,
      accorde,
      fabriquer: async () => {
        const projet = ouvert();
        if (projet?.dossier.id !== projetId) return null;
        const { dossier, reglages } = projet;
        return services.fabriquerPdfPlan({ ...dossier, ...projet, taux: reglages.tauxUsdCdf });
      },
      empreinteActuelle,
      confier: (config, ...copie) =>
        services.client.confierPdf({ ...config, annulation }, ...copie),
      renvoyerAccords: voisins.renvoyerAccords,
      cle: memoire.clePdf,
      retry,
    }).catch(siPanne<IssuePdf>('reessayer'));
    if (!vivant()) return;
    if (issue === 'redeclarer') await voisins.declarer();
    if (issue === 'reessayer') {
      const attente = attentePdfMs(retry.secondes);
      memoire.pdfPasAvant = services.maintenant() + attente;
      voisins.reessayerDans(attente);
    }
  }

  function accorde(): boolean {
    return copieAccordee(coeur.accords.lire());
  }

  /** The open project, if it is hers, with all that its plan is made of. */
  function ouvert() {
    const { dossier, modele, socle, params, reglages } = services.dossier();
    const pieces = services.pieces();
    return dossier && coeur.estSien(dossier.id) && modele && pieces
      ? { dossier, modele, socle, params, reglages, pieces }
      : null;
  }

  async function empreinteActuelle(): Promise<string | null> {
    const projet = ouvert();
    return projet && empreinteTexte(contenuCanonique(projet));
  }

  return { passer, regarder };
}
