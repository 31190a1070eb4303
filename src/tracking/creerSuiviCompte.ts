/** Follows the projects for one account: what she answers, and what starts each pass. */
import { auPlus } from '../core/server/requete';
import { signaler, siPanne } from '../core/signaler';
import { accordsVierges, copieAccordee, type Accords } from './accords';
import { arreterSuivi } from './arreterSuivi';
import { DELAI_ARRET_MS } from './client';
import type { CoeurSuivi, Telephone } from './coeurSuivi';
import { creerAccalmie } from './creerAccalmie';
import {
  CALME_AVANT_DECLARATION_MS,
  CALME_AVANT_PDF_MS,
  delaiBorne,
  horodatageLocal,
} from './delais';
import { demandeAccords, estAccords } from './demandes';
import { apresCoupureSuivre, avecEtatLocal } from './etatLocal';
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
    const { pret, projets, dossier, etatVocaux, offres, reglages } = services.dossier();
    const { accords, locaux, serveur, nouvelles } = etat();
    calme.regarder([
      pret,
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

  /** What is on the phone once she has answered is hers, whatever the next one on it accepts. */
  function prendreProjets(): void {
    const { accords, aQui } = etat();
    if (!accords?.ecran1VuLe || !coeur.estLa()) return;
    const libres = services
      .dossier()
      .projets.filter(({ id }) => !(id in aQui) && coeur.estSien(id));
    if (libres.length === 0) return;
    const siens = Object.fromEntries(libres.map(({ id }) => [id, compte.cle]));
    changer({ aQui: { ...aQui, ...siens } });
  }

  /** Gives false when nothing can change any more. */
  function changerAccords(changement: (le: string) => Partial<Accords>): boolean {
    if (!vivant()) return false;
    const le = coeur.heure();
    const avant = etat().accords ?? accordsVierges(le);
    const dits = { ...avant, ...changement(le) };
    const voulus = { ...dits, majLe: le, aSynchroniser: true, aConfirmer: true };
    const accords: Accords = voulus.suivre ? voulus : { ...voulus, copiePdf: 'non' };
    const { locaux, file: attendues } = etat();
    changer(
      accords.suivre
        ? { accords }
        : { accords, locaux: apresCoupureSuivre(locaux), file: attendues.filter(estAccords) },
    );
    file.demander(demandeAccords(accords, services.uuid(), le));
    return true;
  }

  function suivreOuNon(suivre: boolean, vuLe: string | null): void {
    const change = changerAccords((le) => ({ suivre, ecran1VuLe: vuLe ?? le }));
    if (change && suivre) void declarer();
  }

  function repondreCopiePdf(oui: boolean): void {
    const copiePdf = oui ? 'oui' : 'non';
    const change = changerAccords((le) => ({ copiePdf, ecran2VuLe: le }));
    if (change) changer({ nouvelles: etat().nouvelles + 1 });
  }

  function signalerPartagePdf(projetId: string): void {
    if (!vivant() || !etat().accords?.suivre || !coeur.estSien(projetId)) return;
    const pdfPartageLe = horodatageLocal(services.maintenant());
    changer({ locaux: avecEtatLocal(etat().locaux, projetId, { pdfPartageLe }) });
    void declarer();
  }

  function arreterAuMieux(): Promise<boolean> {
    const arreter = async () => {
      const issue = await arreterSuivi({
        ...coeur,
        ...services,
        envoyer: (config, corps) =>
          services.client.envoyerAccords({ ...config, delaiMs: DELAI_ARRET_MS }, corps),
      });
      if (issue === 'arrete') coeur.eteindre();
      return issue !== 'echec';
    };
    return auPlus(DELAI_ARRET_MS, arreter, false).catch(siPanne(false));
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
      repondreAnnonce: (suivre: boolean) => suivreOuNon(suivre, null),
      changerSuivre: (suivre: boolean) => suivreOuNon(suivre, etat().accords?.ecran1VuLe ?? null),
      repondreCopiePdf,
      changerCopiePdf(oui: boolean): void {
        if (etat().accords?.suivre) repondreCopiePdf(oui);
      },
      signalerPartagePdf,
      direEffaces: () => auPlus(DELAI_DEPART_MS, declarer, undefined),
      arreterAuMieux,
      cesser: coeur.eteindre,
    },
  };
}
