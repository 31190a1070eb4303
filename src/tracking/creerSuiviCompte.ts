/** Follows the projects for one account: what starts each pass, and what stops it. */
import { auPlus } from '../core/server/requete';
import { signaler } from '../core/signaler';
import { copieAccordee } from './accords';
import type { CoeurSuivi, Telephone } from './coeurSuivi';
import { creerAccalmie } from './creerAccalmie';
import { creerChoix } from './creerChoix';
import { CALME_AVANT_DECLARATION_MS, CALME_AVANT_PDF_MS, delaiBorne } from './delais';
import { demandeAccords, estAccords } from './demandes';
import { creerPasseDeclaration } from './passeDeclaration';
import { creerPasseFile } from './passeFile';
import { creerPasseLecture } from './passeLecture';
import { creerPassePdf } from './passePdf';

/** She waits for it before she is signed out. */
const DELAI_DEPART_MS = 5000;

export type SuiviCompte = ReturnType<typeof creerSuiviCompte>;

export function creerSuiviCompte(coeur: CoeurSuivi) {
  const { services, compte, etat, changer, vivant } = coeur;
  const lecture = creerPasseLecture(coeur);
  const relire = () => lecture.passer({ force: true });
  const file = creerPasseFile(coeur, relire);
  const declaration = creerPasseDeclaration(coeur, file.demander);
  const copie = creerPassePdf(coeur, {
    relire,
    faitsDe: declaration.faitsDe,
    declarer: declaration.passer,
    renvoyerAccords,
    reessayerDans: (ms) => calmePdf.armer(delaiBorne(ms)),
  });
  const venueLe = coeur.heure();
  /** When each was last changed as she came: somebody else may have told them. */
  const dejaLa = new Map(services.dossier().projets.map(({ id, modifieLe }) => [id, modifieLe]));
  const calme = creerAccalmie(CALME_AVANT_DECLARATION_MS, () => void declarer());
  const calmePdf = creerAccalmie(CALME_AVANT_PDF_MS, () => void copie.passer().catch(signaler));

  async function declarer(): Promise<void> {
    await declaration.passer();
    await file.passer();
  }

  /** Not before the server is asked: she may have taken them back elsewhere. */
  async function renvoyerAccords(): Promise<boolean> {
    if (!(await relire())) return false;
    const { accords } = etat();
    if (!accords || !copieAccordee(accords)) return false;
    file.demander(demandeAccords(accords, services.uuid(), coeur.heure()));
    await file.passer();
    return !etat().file.some(estAccords);
  }

  /** The server is asked at once while nothing is known of the account. */
  function joindre(): void {
    lecture.passer({ force: etat().serveur === null }).catch(signaler);
    void file.passer();
  }

  function suivreTelephone(avant: Telephone): void {
    const { enLigne, actif } = coeur.telephone();
    if (enLigne && !avant.enLigne) joindre();
    if (!actif || avant.actif || !vivant()) return;
    changer({ sansJeton: false });
    lecture.passer().catch(signaler);
    void declarer();
  }

  /** Looks at all that may bring something to declare or to copy. */
  function regarder(): void {
    prendreProjets();
    freiner();
    const { projets, dossier, etatVocaux, offres, reglages } = services.dossier();
    const { accords, locaux, serveur, nouvelles } = etat();
    calme.regarder([
      projets,
      etatVocaux.enAttente.length,
      etatVocaux.aVerifier.length,
      dossier?.offresVisees,
      offres.length,
      accords?.suivre,
      accords?.ecran1VuLe,
      serveur,
      // What the server has just taken may be of a project that she has erased meanwhile.
      locaux,
      nouvelles,
    ]);

    const pieces = services.pieces();
    const { actif, enLigne } = coeur.telephone();
    const sien = dossier && coeur.estSien(dossier.id);
    const aCopier = copieAccordee(accords) && coeur.pdfOuvert() && sien && pieces;
    const { tauxUsdCdf, devise, ville } = reglages;
    calmePdf.regarder(
      aCopier && actif && enLigne
        ? [dossier.id, dossier.modifieLe, pieces, tauxUsdCdf, devise, ville, nouvelles]
        : null,
    );
  }

  /** Stops what is on its way without her consent. */
  function freiner(): void {
    file.regarder();
    copie.regarder();
  }

  /**
   * What she begins or changes is hers at once, and what was there before her once she has answered, whatever
   * the next one on the phone accepts.
   */
  function prendreProjets(): void {
    if (!coeur.estLa()) return;
    const { accords, aQui } = etat();
    const libres = services
      .dossier()
      .projets.filter(({ id }) => !(id in aQui) && coeur.estSien(id))
      .filter(
        ({ id, modifieLe }) =>
          accords?.ecran1VuLe || dejaLa.get(id) !== modifieLe || papierAjoute(id),
      );
    if (libres.length === 0) return;
    const siens = Object.fromEntries(libres.map(({ id }) => [id, compte.cle]));
    changer({ aQui: { ...aQui, ...siens } });
  }

  /** A paper that she shows changes her project, and leaves its date as it was. */
  function papierAjoute(projetId: string): boolean {
    const pieces = services.pieces() ?? [];
    return pieces.some((piece) => piece.projetId === projetId && piece.ajouteeLe > venueLe);
  }

  return {
    coeur,
    joindre,
    suivreTelephone,
    regarder,
    /** Another load begins, or the app is left. */
    finir(): void {
      coeur.finir();
      freiner();
      for (const { arreter } of [lecture, file, calme, calmePdf]) arreter();
    },
    actions: {
      ...creerChoix(coeur, { demander: file.demander, declarer }),
      direEffaces: () => auPlus(DELAI_DEPART_MS, declarer, undefined),
      cesser: coeur.eteindre,
    },
  };
}
