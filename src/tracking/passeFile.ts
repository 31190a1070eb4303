/** Sends what waits, and comes back when the next request is due. */
import { signaler } from '../core/signaler';
import { peutDeclarer } from './accords';
import type { CoeurSuivi } from './coeurSuivi';
import { creerFrein } from './creerFrein';
import { creerPasse } from './creerPasse';
import { delaiPassage } from './delais';
import { ajouterALaFile, prochaineEcheance, type Demande } from './demandes';
import { viderFile, type ContexteFile } from './viderFile';

/** `relire` asks for the server's view, and gives true once the phone is in line with it. */
export function creerPasseFile(coeur: CoeurSuivi, relire: () => Promise<boolean>) {
  const { services, etat, vivant } = coeur;
  const frein = creerFrein(() => vivant() && peutDeclarer(etat().accords));
  /** The time of her last choice that the server was asked about. */
  let verifiee: string | null = null;
  let minuterie: ReturnType<typeof setTimeout> | undefined;

  const contexte: ContexteFile = {
    ...coeur,
    ...services,
    ...services.client,
    declarerProjet: (config, ...faits) =>
      services.client.declarerProjet({ ...config, annulation: frein.signal() }, ...faits),
    rejoues: coeur.memoire.rejoues,
    pret,
    relire,
    jetonRenouvele: async () => (await services.session().jetonAcces()) !== null,
  };

  function pret(): boolean {
    return etat().serveur !== null && coeur.telephone().enLigne;
  }

  const passer = creerPasse(async () => {
    programmer((await viderFile(contexte)) === 'sans_jeton');
    verifier();
  });

  /** At once: later the server's view may hold a newer choice, made elsewhere, that would pass for the old one. */
  function verifier(): void {
    const { accords } = etat();
    if (!accords?.aConfirmer || accords.aSynchroniser || accords.majLe === verifiee) return;
    verifiee = accords.majLe;
    relire().catch(signaler);
  }

  function programmer(sansJeton: boolean): void {
    clearTimeout(minuterie);
    const maintenant = services.maintenant();
    const { file, accords } = etat();
    const echeance = prochaineEcheance(file, maintenant, peutDeclarer(accords));
    if (echeance === null || !vivant()) return;
    const delai = delaiPassage(echeance, maintenant, pret() && !sansJeton);
    minuterie = setTimeout(() => void passer(), delai);
  }

  return {
    passer,
    regarder: frein.regarder,
    demander(demande: Demande): void {
      coeur.file.poser(ajouterALaFile(coeur.file.lire(), demande));
      void passer();
    },
    arreter: () => clearTimeout(minuterie),
  };
}
