/*
 * Two whole journeys, from first screen to PDF, check that amounts typed in Congolese francs come
 * out in dollars and francs. Each test starts listening to the console, hands a map of question to
 * answer to `jusquAuPdf`, then compares fragments of the returned text. The baker has a faked
 * `/extraire`; the rider starts through `commencerSansReseau`. Both must end with a silent
 * console.
 */
import { ENTREPRENEUSE } from '../scripts/entrepreneuse';
import type { Dites } from './outils/entretien';
import { commencerSansReseau, jusquAuPdf } from './outils/jusquAuPdf';
import { parcours, type Telephone } from './outils/parcours';
import { dicter } from './outils/serveur';

const BOULANGERE: Dites = {
  "Comment s'appelle ta boulangerie ?": 'Chez Maman Béa',
  'Combien de pains veux-tu vendre par jour ?': '280',
  "Ici, un pain se vend environ 400 FC aux gens du quartier. C'est ça pour le tien ?": '500',
  "Combien d'argent peux-tu mettre toi-même dans le projet ?": '1400000',
};

const MOTARD: Dites = {
  "Comment s'appelle ton projet de moto ?": 'Wewa Jean',
  "Une journée de courses rapporte souvent 42 000 FC avant l'essence. C'est ça chez toi ?": '56000',
  "Combien d'argent peux-tu mettre toi-même dans le projet ?": '280000',
  "Combien as-tu mis de côté, en plus de l'argent du projet ?": '840000',
};

/** The browser's own lines: on each call without a network, and when a road looks for what does not show. */
const DU_NAVIGATEUR =
  /net::ERR_INTERNET_DISCONNECTED$|^Rendering was performed in a subtree hidden/;

/** What the console says from now on. */
function ecouter({ page }: Telephone): readonly string[] {
  // The caller holds this same array, so lines pushed later show up in its final check. Lines
  // printed before the call are missed, hence listening before the first screen opens.
  const dits: string[] = [];
  page.on('console', (message) => {
    if (!DU_NAVIGATEUR.test(message.text())) dits.push(message.text());
  });
  return dits;
}

parcours('a baker types her way from the first screen to her plan', async (telephone) => {
  const console = ecouter(telephone);
  await dicter(telephone, 'POST /extraire', ({ champs }) => ({
    corps: {
      valeurs: Object.fromEntries(
        champs.map(({ variable }: { variable: string }) => [variable, ENTREPRENEUSE[variable]]),
      ),
    },
  }));
  await telephone.ouvrir('/');
  await telephone.toucher('Commencer');
  const pdf = await jusquAuPdf(telephone, 'Boulangerie artisanale', BOULANGERE);
  expect(pdf).toContain('280 pains par jour');
  // The expected figures imply 2 800 FC to the dollar: 500 / 2 800 = 0.178, shown as 0,18 $.
  expect(pdf).toContain('0,18 $ (≈ 500 FC) le pain');
  expect(pdf).toContain("500 $ (≈ 1 400 000 FC) d'apport");
  expect(console).toEqual([]);
});

parcours('the network goes with the second screen, and a rider has his plan', async (telephone) => {
  const console = ecouter(telephone);
  await commencerSansReseau(telephone);
  const pdf = await jusquAuPdf(telephone, 'Transport moto-taxi', MOTARD);
  // 56 000 FC a day is 20 $, and 520 $ a month is 26 such days.
  expect(pdf).toContain('520 $ (≈ 1 456 000 FC) par mois');
  expect(pdf).toContain("100 $ (≈ 280 000 FC) d'apport");
  expect(pdf).toContain('épargne de 300 $');
  expect(console).toEqual([]);
});
