/** Looks at every project of the phone, and queues what is news to the platform. */
import { modeleDe } from '../core/projects/etat';
import { ouvrirFiche } from '../core/projects/fiches';
import { cleProjet, type ResumeProjet } from '../core/projects/projets';
import { ficheLue } from '../core/storage/stockage';
import { peutDeclarer } from './accords';
import type { CoeurSuivi } from './coeurSuivi';
import { creerPasse } from './creerPasse';
import { horodatageLocal, rattrapageDu } from './delais';
import { demandeProjet, type Demande } from './demandes';
import { projetsDisparus } from './etatLocal';
import {
  declarable,
  faitsAbandon,
  faitsProjet,
  signature,
  type ContenuProjet,
  type FaitsProjet,
} from './faits';
import { corpsProjet } from './protocole';

/**
 * Reaching this number empties the whole map, not just its oldest entry: with 40 contents kept,
 * the next one read is afterwards alone in it.
 */
const CONTENUS_MAX = 40;

export function creerPasseDeclaration(coeur: CoeurSuivi, demander: (demande: Demande) => void) {
  const { services, memoire, etat } = coeur;

  const passer = creerPasse(async () => {
    const { projets, dossier } = services.dossier();
    const siens = projets.filter(({ id }) => coeur.estSien(id));
    // The facts keep the order of `siens`: the same index links a project to its facts below, so
    // neither list may be filtered or sorted alone.
    const [faits, effaces] = await Promise.all([Promise.all(siens.map(faitsDe)), lireEffaces()]);
    const declarables = siens.flatMap((resume, i) => {
      const dits = faits[i];
      return dits && declarable(resume, dits) ? [{ id: resume.id, faits: dits }] : [];
    });
    // Gives -1 when no project is open or the open one is not hers; `faits[-1]` is then undefined
    // and `planPret` false.
    const ouvert = siens.findIndex(({ id }) => id === dossier?.id);
    coeur.changer({
      declarables: declarables.length,
      planPret: faits[ouvert]?.plan_pret ?? false,
    });
    // Checked after the reads, which take time. The count above is kept up to date even when
    // nothing may be queued.
    if (!coeur.vivant() || !etat().serveur || !peutDeclarer(etat().accords)) return;

    for (const { id, faits } of declarables) if (estNouveau(id, faits)) declarer(id, faits);
    for (const id of effaces) {
      const local = etat().locaux[id] ?? null;
      // An abandonment that already waits is not queued a second time; waiting facts of any other
      // kind do not hold it back.
      if (!local?.bloque && !enFile(id)?.corps.abandonne) declarer(id, faitsAbandon(local));
    }
  });

  /** The list may also lack a project that a busy storage did not give at the start. */
  async function lireEffaces(): Promise<readonly string[]> {
    const disparus = projetsDisparus(services.dossier().projets, etat().locaux);
    const lectures = await Promise.all(
      disparus.map((id) => services.ecritures.lire(cleProjet(id))),
    );
    // Only a read that answers 'absent' counts as erased. One that fails must not tell the server
    // that she gave the project up.
    return disparus.filter((_, i) => lectures[i]?.etat === 'absent');
  }

  // If A was sent, B waits and she goes back to A, A is new again: it is compared with B, not with
  // what was sent.
  function estNouveau(id: string, faits: FaitsProjet): boolean {
    const local = etat().locaux[id];
    if (local?.bloque) return false;
    const actuelle = signature(faits);
    const attendue = enFile(id);
    // What waits is what the server will know: what it knows already does not count any more.
    if (attendue) return signature(attendue.corps) !== actuelle;
    const connue = local?.signatureEnvoyee === actuelle;
    // `connue` can only be true when `local` exists, so `declareLe` is read safely. Known facts
    // are still declared again once the catch-up is due.
    return !connue || rattrapageDu(local.declareLe, services.maintenant());
  }

  function enFile(id: string) {
    const demande = etat().file.find(({ projetId }) => projetId === id);
    return demande?.type === 'projet' ? demande : undefined;
  }

  function declarer(id: string, faits: FaitsProjet): void {
    const survenuLe = horodatageLocal(services.maintenant());
    // Each declaration takes a fresh key: the server would take a reused one for the same request
    // coming again.
    const corps = corpsProjet(services.uuid(), faits, survenuLe);
    demander(demandeProjet(id, corps, coeur.heure()));
  }

  /** Null when the project cannot be read just now. */
  async function faitsDe(resume: ResumeProjet): Promise<FaitsProjet | null> {
    const contenu = await contenuDe(resume);
    if (contenu === 'illisible') return null;
    // Read after the contents, since another project may have been opened meanwhile. The state of
    // the voice notes belongs to the open project, so the others get null.
    const { dossier, offres, etatVocaux } = services.dossier();
    return faitsProjet({
      resume,
      dossier: contenu,
      modeleNom: modeleDe(resume.modeleId)?.nom.fr ?? null,
      offres,
      vocauxActif: dossier?.id === resume.id ? etatVocaux : null,
      pdfPartageLe: etat().locaux[resume.id]?.pdfPartageLe ?? null,
    });
  }

  // 'illisible' stops the facts altogether, while null still lets them be made from the summary
  // alone.
  async function contenuDe({
    id,
    modifieLe,
  }: ResumeProjet): Promise<ContenuProjet | null | 'illisible'> {
    const { dossier } = services.dossier();
    if (dossier?.id === id) return dossier;
    // The date of change is part of the key: an edited project misses its old entry and is read
    // afresh.
    const cle = `${id}:${modifieLe}`;
    const connu = memoire.contenus.get(cle);
    if (connu) return connu;

    const lecture = await services.ecritures.lire(cleProjet(id));
    if (lecture.etat === 'illisible') return 'illisible';
    const fiche = ficheLue(lecture);
    const projet = fiche && ouvrirFiche(id, fiche)?.projet;
    // Not remembered, so the next call reads the storage again.
    if (!projet) return null;
    const { reponses, vocaux, remplacements, offresVisees } = projet;
    const contenu = { reponses, vocaux, remplacements, offresVisees };
    if (memoire.contenus.size >= CONTENUS_MAX) memoire.contenus.clear();
    memoire.contenus.set(cle, contenu);
    return contenu;
  }

  return { passer, faitsDe };
}
