/*
 * Follows spoken and half-written answers through what can interrupt them: no network, leaving the
 * screen, a reload, a correction elsewhere, a late transcription. `dicter` sets what `/transcrire`
 * and `/extraire` reply and collects the requests it receives, while the tests drive the screen
 * and read the project through `appli.dossier`. In the stored answers, `q_` keys hold replies,
 * `ecrit:` keys hold unfinished text and `x:` keys hold facts drawn from a story. Tests call
 * `garder` before many of the reloads, and leave it out where surviving without it is the point.
 */
import { donnerMicro, suivreMicros } from './outils/micro';
import { garder, ouvrirAppli } from './outils/appli';
import { parcours, type Telephone } from './outils/parcours';
import { raconterTout } from './outils/projet';
import { dicter } from './outils/serveur';

const RECIT = '/entretien?question=q_recit_besoin';

/** Opens a new project on the story of what it needs. Gives how many microphones are on. */
async function commencer(telephone: Telephone): Promise<() => Promise<number>> {
  const { page, ouvrir } = telephone;
  // Microphone access and its counter are set up before the app opens, so that every later
  // recording is counted. The project is kept before `ouvrir` loads the story's address, which
  // would otherwise risk finding no project there.
  await donnerMicro(telephone);
  const microsAllumes = await suivreMicros(telephone);
  await ouvrirAppli(telephone);
  await page.evaluate(() => appli.dossier.commencer('pisciculture'));
  await garder(telephone);
  await ouvrir(RECIT);
  return microsAllumes;
}

async function commencerADicter({ page, toucher, voir }: Telephone): Promise<void> {
  await toucher('Dicter');
  await voir(/^Je t'écoute/);
  // The microphone gives nothing of its first moments.
  await page.waitForTimeout(300);
}

parcours(
  'a story told without a network is heard again, written, checked and understood',
  async (telephone) => {
    const { page, toucher, voir } = telephone;
    await dicter(telephone, 'POST /transcrire', 'hors ligne');
    const microsAllumes = await commencer(telephone);
    await toucher('Parler');
    await voir('0:01');
    expect(await microsAllumes()).toBe(1);
    await toucher('Envoyer');
    await voir(/^Pas de réseau pour l'instant. Ton vocal est gardé/);
    expect(await microsAllumes()).toBe(0);

    // Takes over from the offline reply. The 3 seconds leave time to play the recording while its
    // transcription is still on the way.
    const envoyes = await dicter(telephone, 'POST /transcrire', {
      corps: { texte_fr: 'Il me faut 5000 dollars.' },
      apresMs: 3000,
    });
    await telephone.ouvrir(RECIT);
    await toucher('Écouter mon vocal');
    await page.getByRole('button', { name: 'Mettre en pause' }).waitFor();
    await voir('Écouté et transcrit');
    // Exactly one request: the recording kept offline is sent once after the page opens again,
    // without her tapping anything to send it.
    expect(envoyes).toEqual([
      { audioBase64: expect.any(String), mimeType: 'audio/mp4', langue: 'fr' },
    ]);

    // The reader answers 5 000 although she corrects her text to 5 500, so the value offered to
    // her is wrong on purpose and she has to correct it as well.
    const lus = await dicter(telephone, 'POST /extraire', {
      corps: { valeurs: { montant_sollicite_usd: 5000 } },
    });
    await page.getByLabel('Ta réponse').fill('Il me faut 5 500 dollars.');
    await toucher("C'est juste");
    await toucher("Corriger : L'argent que tu demandes, sans le tien");
    // She types francs: at 2 800 FC to the dollar, 15 400 000 is the 5 500 dollars found in the
    // stored answer below.
    await page
      .getByLabel("L'argent que tu demandes, sans le tien", { exact: true })
      .fill('15 400 000');
    await toucher('Garder');
    await voir('1/1 · Continuer');
    await garder(telephone);
    // Her corrected value must outlive a reload, and the story must not be read again: the check
    // on `lus` allows a single request, made with her corrected text and not the transcription.
    await page.reload();
    await toucher('1/1 · Continuer');
    expect(lus).toMatchObject([{ recit: 'Il me faut 5 500 dollars.' }]);
    await garder(telephone);

    await ouvrirAppli(telephone);
    expect(await page.evaluate(() => appli.dossier.dossier)).toMatchObject({
      reponses: { q_recit_besoin: 'Il me faut 5 500 dollars.', 'x:montant_sollicite_usd': 5500 },
      vocaux: {},
    });
  },
);

parcours(
  'she leaves while she speaks: the microphone goes off, and her words are there',
  async (telephone) => {
    const { page, toucher, voir } = telephone;
    await dicter(telephone, 'POST /transcrire', 'hors ligne');
    const microsAllumes = await commencer(telephone);
    // What she says next takes its place.
    await toucher('Écrire ma réponse');
    await page.getByLabel('Ta réponse').fill('Il me faut');
    await toucher('Parler à nouveau');
    await toucher('Parler');
    await voir('0:01');
    // She goes back without tapping "Envoyer". Leaving must itself stop the microphone and file
    // the recording, so the test waits for the waiting list to hold it before counting
    // microphones.
    await toucher('Retour');
    await page.waitForFunction(() => appli.dossier.etatVocaux.enAttente.length === 1);
    expect(await microsAllumes()).toBe(0);
    await garder(telephone);
    await telephone.ouvrir(RECIT);
    await voir("Continuer, on l'écrira plus tard");
    await toucher('Écouter mon vocal');
  },
);

parcours('a page that closes while she speaks keeps what she has said', async (telephone) => {
  const { page, toucher, voir } = telephone;
  await dicter(telephone, 'POST /transcrire', { corps: { texte_fr: 'Un bassin' } });
  await commencer(telephone);
  await toucher('Parler');
  await voir('0:03');
  // Neither "Envoyer" nor `garder` comes before this reload, so the sound must have been stored
  // while she was still speaking.
  await page.reload();
  await voir('Écouté et transcrit');
  await toucher('Écouter mon vocal');
  await page.getByRole('button', { name: 'Mettre en pause' }).waitFor();
});

parcours('a story half written is there again, until she answers', async (telephone) => {
  const { page, toucher, voir } = telephone;
  await commencer(telephone);
  const champ = page.getByLabel('Ta réponse');
  // Reads the unfinished text from the project itself, which tells what is stored apart from what
  // the field shows.
  const commence = () =>
    page.evaluate(() => appli.dossier.dossier!.reponses['ecrit:q_recit_besoin']);
  await toucher('Écrire ma réponse');
  await garder(telephone);
  await champ.fill('Il me faut un bassin');
  // Reloads straight after typing, with no wait for a save, so closing the page must not lose the
  // text.
  await page.reload();
  await voir('Vérifie ta réponse :');
  expect(await champ.inputValue()).toBe('Il me faut un bassin');

  await champ.fill('Il me faut un bassin et');
  // Her phone may die while she thinks.
  await page.waitForFunction(
    () => appli.dossier.dossier!.reponses['ecrit:q_recit_besoin'] === 'Il me faut un bassin et',
  );
  await toucher('Retour');
  await page.waitForURL('/');
  // Moves inside the running app, without a reload, so the text has to come back this way too.
  await page.evaluate((recit) => appli.aller(recit), RECIT);
  await voir('Vérifie ta réponse :');
  expect(await champ.inputValue()).toBe('Il me faut un bassin et');
  expect(await commence()).toBe('Il me faut un bassin et');
  await toucher("C'est juste");
  await toucher('Retour');
  await page.waitForURL('/');
  // Once she confirms, the text becomes her answer and the unfinished copy must go, or it would
  // come back beside it.
  expect(await commence()).toBeUndefined();
});

parcours(
  'a remark on another answer ends the recording under it, and keeps it',
  async (telephone) => {
    const { page, toucher, voir } = telephone;
    await dicter(telephone, 'POST /transcrire', { corps: { texte_fr: 'Je veux un four.' } });
    const microsAllumes = await commencer(telephone);
    await page.evaluate(() => {
      // Replaces the fish farm with a bakery, which has the bread question. That gives one answer,
      // 300 loaves, to correct while she is recording.
      appli.dossier.commencer('boulangerie');
      appli.dossier.repondre('q_pains_jour', 300);
    });
    await garder(telephone);
    await telephone.ouvrir(RECIT);
    await toucher('1 réponse donnée. Corriger');
    await toucher('Parler');
    await voir('0:01');
    await toucher('Corriger : Combien de pains veux-tu vendre par jour ?');
    const feuille = page.getByRole('dialog', { name: 'Corriger ma réponse' });
    await feuille.getByRole('textbox').fill('250');
    await feuille.getByRole('button', { name: 'Valider' }).tap();
    // Changing 300 to 250 brings up a remark over the story. The recording must end by itself,
    // with the microphone off, and still be transcribed once she puts the remark aside.
    await voir(/^Tu peux montrer/);
    expect(await microsAllumes()).toBe(0);
    await toucher('Plus tard');
    await voir('Écouté et transcrit');
  },
);

parcours('a recording that waits does not push the question out of sight', async (telephone) => {
  const { page, toucher, voir } = telephone;
  await dicter(telephone, 'POST /transcrire', 'hors ligne');
  await commencer(telephone);
  await toucher('Parler');
  await voir('0:01');
  await toucher('Envoyer');
  await toucher("Continuer, on l'écrira plus tard");
  await page.waitForURL('/');
  // The largest text leaves the least room, on top of the notice about the waiting recording. The
  // setting is kept first because the next line loads the page again.
  await page.evaluate(() => appli.dossier.changerReglages({ tailleTexte: 'tres_grand' }));
  await garder(telephone);
  await telephone.ouvrir('/entretien');
  await voir('Réessayer');
  const question = page.getByRole('heading', { name: /élevage de poissons/ });
  const { y, height } = (await question.boundingBox())!;
  const micro = await page.getByRole('button', { name: 'Parler' }).boundingBox();
  // The bottom edge of the question must lie above the top of the microphone button, so that
  // neither covers the other.
  expect(y + height).toBeLessThan(micro!.y);
});

parcours('a dictation that ends once she looks at another question is there', async (telephone) => {
  const { page, toucher } = telephone;
  await donnerMicro(telephone);
  // One second is enough for her to move to the previous question before the words arrive. They
  // must then be stored under the question she dictated for, not the one on screen.
  await dicter(telephone, 'POST /transcrire', { corps: { texte_fr: 'Un four' }, apresMs: 1000 });
  await ouvrirAppli(telephone);
  await raconterTout(telephone, 'boulangerie', 1);
  // Removes the fact drawn from the story so that the interview has this question to ask again.
  await page.evaluate(() => appli.dossier.effacerReponse('x:usage_financement'));
  await garder(telephone);
  await telephone.ouvrir('/entretien');
  await commencerADicter(telephone);
  await toucher("Question d'avant");
  await page.waitForFunction(
    () => appli.dossier.dossier?.reponses['ecrit:q_usage_financement'] === 'Un four',
  );
  await toucher('Garder ma réponse');
  await toucher('Dicter');
  expect(await page.getByLabel('Ta réponse').inputValue()).toBe('Un four');
});

parcours(
  'words written once she is back in their field join what she types there',
  async (telephone) => {
    const { page, ouvrir, toucher } = telephone;
    await donnerMicro(telephone);
    // The delay is longer than in the test before, as she must leave, come back and type before
    // the words arrive.
    await dicter(telephone, 'POST /transcrire', {
      corps: { texte_fr: 'et un four' },
      apresMs: 3000,
    });
    await ouvrirAppli(telephone);
    await raconterTout(telephone, 'boulangerie', 1);
    const passerParUneAutreQuestion = async () => {
      await toucher("Question d'avant");
      await toucher('Garder ma réponse');
    };
    const passerParLAccueil = async () => {
      await toucher('Retour');
      await page.waitForURL('/');
      await page.evaluate(() => appli.aller('/entretien'));
    };
    // Both ways back stay inside the running page, so the pending transcription is not cut off by
    // a reload.
    for (const partirEtRevenir of [passerParUneAutreQuestion, passerParLAccueil]) {
      // Clearing both keys makes the question open again. It also matters for the wait at the end
      // of the round: the answer left by the first round would satisfy the second at once.
      await page.evaluate(() => {
        appli.dossier.effacerReponse('q_usage_financement');
        appli.dossier.effacerReponse('x:usage_financement');
      });
      await garder(telephone);
      await ouvrir('/entretien');
      await commencerADicter(telephone);
      await partirEtRevenir();
      await page.getByLabel('Ta réponse').fill('Un pétrin');
      await toucher('Valider');
      // Typed words come first and dictated ones follow after a space: "Un pétrin" and "et un
      // four" make one answer, with neither replacing the other.
      await page.waitForFunction(
        () => appli.dossier.dossier?.reponses.q_usage_financement === 'Un pétrin et un four',
      );
    }
  },
);
