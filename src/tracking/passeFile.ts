/** Sends what waits, and comes back when the next request is due. */
import { peutDeclarer } from './accords';
import type { CoeurSuivi } from './coeurSuivi';
import { creerPasse } from './creerPasse';
import { delaiPassage } from './delais';
import { ajouterALaFile, prochaineEcheance, type Demande } from './demandes';
import { viderFile, type ContexteFile } from './viderFile';

export function creerPasseFile(coeur: CoeurSuivi) {
  const { services, etat, vivant } = coeur;
  let sansJeton = false;
  let minuterie: ReturnType<typeof setTimeout> | undefined;

  const contexte: ContexteFile = {
    ...coeur,
    ...services,
    ...services.client,
    rejoues: coeur.memoire.rejoues,
    pret,
    jetonRenouvele: async () => (await services.session().jetonAcces()) !== null,
  };

  function pret(): boolean {
    return etat().serveur !== null && coeur.telephone().enLigne;
  }

  const passer = creerPasse(async () => {
    sansJeton = (await viderFile(contexte)) === 'sans_jeton';
    programmer();
  });

  function programmer(): void {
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
    demander(demande: Demande): void {
      coeur.file.poser(ajouterALaFile(coeur.file.lire(), demande));
      void passer();
    },
    arreter: () => clearTimeout(minuterie),
  };
}
