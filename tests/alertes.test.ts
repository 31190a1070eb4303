/*
 * Checks the alerts of the web page at two levels. The first road calls the platform's functions
 * directly, from a script added to the page, and records the notifications they create. The second
 * goes through the settings screen, with a browser that refuses permission.
 */
import { ouvrirAppli } from './outils/appli';
import { parcours } from './outils/parcours';

parcours('the page notifies while nobody looks at it, and tells of the tap', async (telephone) => {
  const { page, ouvrir } = telephone;
  await page.context().grantPermissions(['notifications']);
  await ouvrir('/');
  await page.addScriptTag({ url: '/plateforme-page.js' });

  const vu = await page.evaluate(async () => {
    const { alerter, annulerAlertes, demanderPermission, lirePermission, suivreTouches } =
      plateforme.alertes;
    const montrees: Notification[] = [];
    // Must be in place before the first alert: each notification made from here on is kept in
    // `montrees`, where its click can be played.
    globalThis.Notification = class extends Notification {
      constructor(titre: string, options?: NotificationOptions) {
        super(titre, options);
        montrees.push(this);
      }
    };
    const touches: unknown[] = [];
    suivreTouches((touche) => touches.push(touche.id));

    await alerter({ id: 'vue', titre: 'Ton plan est prêt', texte: '' });
    // Hides the page for the rest of the road. The alert "vue", asked for before this, must not
    // appear.
    Object.defineProperty(document, 'visibilityState', { value: 'hidden' });
    // Not awaited yet, so that the cancelling comes while this alert is still under way.
    const annulee = alerter({ id: 'annulée', titre: 'Ton plan est prêt', texte: '' });
    await annulerAlertes();
    await annulee;
    await alerter({ id: 'cachée', titre: 'Ton vocal est écrit', texte: 'Viens vérifier.' });
    // Nobody can tap a system notification from here, so its handler is called by hand.
    for (const notification of montrees) notification.onclick?.(new Event('click'));
    return {
      permissions: [await lirePermission(), await demanderPermission()],
      montrees: montrees.map(({ title, body }) => [title, body]),
      touches,
    };
  });
  expect(vu).toEqual({
    permissions: ['accordees', true],
    montrees: [['Ton vocal est écrit', 'Viens vérifier.']],
    touches: ['cachée'],
  });
});

parcours('the switch for alerts asks the phone, and tells when it refuses', async (telephone) => {
  const { page } = telephone;
  // Runs before the page's own scripts, so the app never meets the real `Notification`. Permission
  // starts at "default", and asking for it turns it to "denied".
  await page.addInitScript(() => {
    const refuser = async () => Object.assign(Notification, { permission: 'denied' }).permission;
    Object.assign(globalThis, {
      Notification: { permission: 'default', requestPermission: refuser },
    });
  });
  await ouvrirAppli(telephone);
  await page.evaluate(() => appli.aller('/moi/reglages/donnees'));
  const interrupteur = page.getByRole('switch', { name: /^Me prévenir/ });
  await interrupteur.tap();
  await interrupteur.tap();
  await telephone.voir('Les alertes sont coupées sur ce téléphone.');
  // One more tap must take away the offer to activate them.
  await interrupteur.tap();
  await page.getByRole('button', { name: 'Les activer' }).waitFor({ state: 'detached' });
});
