/** Makes the copy of the open project's plan, and hands it over. */
import { niveauDuPlan, type Projet, type ResumeProjet } from '../core/projects/projets';
import { siPanne } from '../core/signaler';
import { copieAccordee } from './accords';
import type { CoeurSuivi } from './coeurSuivi';
import { confierPlan, sourcesValeurs, type IssuePdf } from './confierPlan';
import { contenuCanonique, empreinteTexte } from './contenu';
import { creerFrein } from './creerFrein';
import { ATTENTE_MAX_MS, attentePdfMs, DELAI_ENTRE_PDF_MS, derniereGenerationMs } from './delais';
import type { FaitsProjet } from './faits';
import { versionPrete } from './versionPrete';

export interface VoisinsPdf {
  readonly faitsDe: (resume: ResumeProjet) => Promise<FaitsProjet | null>;
  readonly declarer: () => Promise<void>;
  /** Gives true once the server has the consents. */
  readonly renvoyerAccords: () => Promise<boolean>;
  /** Brings the phone into line with what the server knows. */
  readonly relire: () => Promise<boolean>;
  readonly reessayerDans: (ms: number) => void;
}

export function creerPassePdf(coeur: CoeurSuivi, voisins: VoisinsPdf) {
  const { services, memoire, vivant } = coeur;
  const frein = creerFrein(() => vivant() && accorde());
  /** The project whose copy is under way. */
  let enCours: string | null = null;

  /** Nothing runs twice: a call during a run is dropped. */
  async function passer(): Promise<void> {
    if (enCours || !vivant()) return;
    const attente = memoire.pdfPasAvant - services.maintenant();
    // No wait is longer: the phone's clock was set back.
    if (attente > 0 && attente <= ATTENTE_MAX_MS) return voisins.reessayerDans(attente);
    const { actif, enLigne } = coeur.telephone();
    const dossier = ouvert()?.dossier;
    const resume = services.dossier().projets.find(({ id }) => id === dossier?.id);
    if (!actif || !enLigne || !dossier || !resume) return;
    enCours = dossier.id;
    try {
      await remettre(dossier, resume);
    } finally {
      enCours = null;
    }
  }

  async function remettre(dossier: Projet, resume: ResumeProjet): Promise<void> {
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
        services.client.confierPdf({ ...config, annulation: frein.signal() }, ...copie),
      renvoyerAccords: voisins.renvoyerAccords,
      cle: memoire.clePdf,
      retry,
    }).catch(siPanne<IssuePdf>('reessayer'));
    // A copy that her "no" has stopped did not fail.
    if (!vivant() || !accorde()) return;
    if (issue === 'abandon') return;
    const arrivee = issue !== 'refuse' && issue !== 'redeclarer' && issue !== 'reessayer';
    if (arrivee) memoire.pdfEchecs = 0;
    else espacer(retry.secondes);
    if (issue === 'redeclarer') await voisins.declarer();
    // She may have withdrawn the copy on the platform's own site.
    if (issue === 'reessayer') await voisins.relire();
  }

  /** Each copy that is sent for nothing costs her money: the next one waits longer. */
  function espacer(secondes: number | null): void {
    memoire.pdfEchecs += 1;
    const attente = attentePdfMs(secondes, memoire.pdfEchecs);
    memoire.pdfPasAvant = services.maintenant() + attente;
    voisins.reessayerDans(attente);
  }

  /** Erasing the project takes it back too. */
  function accorde(): boolean {
    return copieAccordee(coeur.accords.lire()) && enCours !== null && coeur.present(enCours);
  }

  /** The open project, if it is hers, with all that its plan is made of. */
  function ouvert() {
    const { dossier, modele, socle, params, reglages } = services.dossier();
    const pieces = services.pieces();
    if (!dossier || !coeur.estSien(dossier.id) || !modele || !pieces) return null;
    const montre = { ...dossier, niveau: niveauDuPlan(dossier) };
    return { dossier: montre, modele, socle, params, reglages, pieces };
  }

  async function empreinteActuelle(): Promise<string | null> {
    const projet = ouvert();
    return projet && empreinteTexte(contenuCanonique(projet));
  }

  return { passer, regarder: frein.regarder };
}
