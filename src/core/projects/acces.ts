/** What depends on who is signed in: the funding catalogue, and the settings that only some may have. */
import { reglagesApresChangementAcces, type Acces } from '../settings/reglagesSelonAcces';
import { apporteDesOffres } from '../catalogue/catalogue';
import { CLE_CATALOGUE, type Coeur } from './coeur';
import { avecAdresse } from '../settings/reglagesStockes';
import { siPanne } from '../signaler';

const SANS_ACCES: Acces = { connecte: false, admin: false };

export function creerAcces({ etat, changer, abonner, ecritures, services }: Coeur) {
  let acces = SANS_ACCES;
  /** Counts the sign-outs: each one asks for a new catalogue. */
  let departs = 0;
  let source = '';
  let demandes = 0;
  let derniereRecue = 0;
  let manquee = false;

  /** The store follows the changes of access, not the states: at the start nobody has signed out. */
  function suivreSession(apres: Acces): void {
    const avant = acces;
    acces = apres;
    const parti = avant.connecte && !apres.connecte;
    if (parti) departs += 1;
    changer((ancien) => {
      const reglages = reglagesApresChangementAcces(avant, apres, ancien.reglages);
      const memes = Object.keys(reglages).length === Object.keys(ancien.reglages).length;
      return {
        ...ancien,
        reglages: memes ? ancien.reglages : avecAdresse(reglages),
        catalogue: parti ? null : ancien.catalogue,
      };
    });
  }

  function veutBrouillons(): boolean {
    return acces.admin && etat().reglages.voirBrouillons === true;
  }

  /** Loads the catalogue anew when the one in hand comes from elsewhere. */
  abonner(() => {
    const { pret, reglages } = etat();
    const nouvelle = `${reglages.apiUrl} ${veutBrouillons()} ${departs}`;
    if (!pret || nouvelle === source) return;
    source = nouvelle;
    void charger();
  });

  /** Gives false when no offers came; the catalogue in hand then stays. */
  async function charger(): Promise<boolean> {
    const depuis = source;
    const demande = ++demandes;
    manquee = false;
    const catalogue = await demander().catch(siPanne(null));
    if (source !== depuis) return false;
    if (!apporteDesOffres(catalogue)) {
      manquee ||= demande === demandes;
      return false;
    }
    // A later request may have been answered first.
    if (demande > derniereRecue) {
      derniereRecue = demande;
      changer((avant) => ({ ...avant, catalogue }));
    }
    return true;
  }

  async function demander(): Promise<unknown> {
    const jeton = veutBrouillons() ? await services.jetonAcces() : null;
    const { apiUrl } = etat().reglages;
    return services.chargerCatalogue(apiUrl, jeton !== null, jeton);
  }

  async function rafraichirCatalogue(): Promise<boolean> {
    const recu = await charger();
    if (recu) await ecritures.stocker(CLE_CATALOGUE);
    return recu;
  }

  /** What the network did not give is asked for when it may be back. */
  function reprendre(): void {
    if (manquee) void charger();
  }

  return { reprendre, suivreSession, rafraichirCatalogue };
}
