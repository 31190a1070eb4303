import { parcours } from './outils/parcours';

parcours('the four tabs', async (telephone) => {
  await telephone.ouvrir('/');
  await telephone.voir('Ton zembrio commence ici');
  await telephone.toucher('Financements');
  await telephone.voir("Raconte d'abord ton projet");
  await telephone.toucher('Alertes');
  await telephone.voir("Pas de message pour l'instant.");
  await telephone.toucher('Profil');
  await telephone.voir(/^Version \d/);
  await telephone.page.goBack();
  await telephone.voir("Pas de message pour l'instant.");
  await telephone.toucher('Accueil');
  await telephone.voir('Ton zembrio commence ici');
});
