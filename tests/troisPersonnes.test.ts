/*
 * Plays three long interviews and checks that what each person says reaches the plan: amounts,
 * places, purchases and quoted words. Each map pairs the text of a question, often just its
 * beginning, with what the person types or taps. `jusquAuPdf` takes the trade and the map and
 * gives back the text of the PDF, which the tests search for fragments. The three cases differ in
 * what surrounds the interview: a plain start, a start without a network, and a faked `/extraire`
 * with a fourth argument for the longest interview.
 */
import type { ChampIA } from '../src/engine/interview/extraction';
import type { Dites } from './outils/entretien';
import { commencerSansReseau, jusquAuPdf } from './outils/jusquAuPdf';
import { parcours } from './outils/parcours';
import { dicter } from './outils/serveur';

/** She has an oven, and wants a second one. */
const BOULANGERE: Dites = {
  "Comment s'appelle ta boulangerie ?": 'Chez Maman Béa',
  'Raconte ton projet': 'Mon four ne suffit plus : à sept heures, il n’y a plus de pain',
  'Depuis combien de temps fais-tu du pain ?': 'Plus de 3 ans',
  'Où en est ta boulangerie ?': "Elle tourne et je veux l'agrandir",
  'Combien de pains': '500',
  "Combien d'argent peux-tu mettre": '300 $',
  'Raconte ce que tu veux financer': 'Il me faut 1 500 dollars pour un deuxième four',
  'Quel nom court': 'Un deuxième four',
  'Combien demandes-tu': '1500 $',
  'Que vas-tu acheter': 'Un deuxième four à bois',
  'Raconte ton expérience': 'J’ai appris chez ma tante et je n’ai jamais emprunté',
  "Depuis combien d'années": '7',
  "Raconte l'argent": 'Mon mari conduit un taxi, on a trois enfants à l’école',
  "À la maison, quelqu'un": '150 $',
  'Combien dépense ta maison': '180 $',
  "Combien as-tu mis de côté, en plus de l'argent du projet ?": '100 $',
  'Combien de personnes vivent': '4',
  'Si rembourser devient difficile': 'Ma sœur est infirmière, elle se porte garante',
  'Es-tu dans un groupe': 'Non',
  'À quoi servira': 'Pour le four, et je rends tout en un an',
  'En combien de mois peux-tu rembourser ?': '1 an',
  'Quels mois sont difficiles': 'Aucun',
};

/** His ponds produce. He tells everything without a network. */
const PISCICULTEUR: Dites = {
  "Comment s'appelle ton élevage de poissons ?": 'Étangs de la Lindi',
  'Raconte ton projet': 'J’ai quatre étangs près de la rivière, mais l’aliment me manque',
  'Depuis combien de temps élèves-tu': 'Plus de 3 ans',
  'Où en sont tes étangs ?': 'Ils produisent déjà',
  "Combien d'argent peux-tu mettre": '200 $',
  'Raconte ce que tu veux financer': 'Je cherche une subvention de 1 600 dollars pour l’aliment',
  'Quel nom court': 'Nourrir quatre étangs',
  'Combien demandes-tu': '1600 $',
  'Que vas-tu acheter': 'L’aliment et les alevins d’un cycle',
  'Tu cherches un prêt': 'Une subvention, sans rembourser',
  'Dans quelle province': 'Tshopo',
  "Depuis combien d'années": '6',
  "À la maison, quelqu'un": '40 $',
  'Combien dépense ta maison': '90 $',
  "Combien as-tu mis de côté, en plus de l'argent du projet ?": '100 $',
  'As-tu un garant': 'Non',
  'Quels mois sont difficiles': 'Aucun',
};

/** She has kept the accounts of her workshop, and goes to the bank for two more machines. Her papers are at home. */
const COUTURIERE: Dites = {
  "Comment s'appelle ton atelier de couture ?": 'Atelier Neema',
  'Raconte ton projet': 'Je couds à Goma depuis 2018, avec deux machines et une apprentie',
  'Depuis combien de temps couds-tu ?': 'Plus de 3 ans',
  'Où en est ton atelier ?': "Il tourne et je veux l'agrandir",
  "Combien d'habits veux-tu coudre": '25',
  'Pour coudre un habit': '9 $',
  'Une machine à coudre coûte': '450 $',
  "Combien d'argent peux-tu mettre": '1500 $',
  'Combien de machines': '4',
  'Comment marchent tes machines ?': "À l'électricité",
  'Vas-tu coudre des uniformes': 'Non',
  'À qui est le local': 'Il est à moi',
  'Combien de personnes vas-tu payer': '1',
  'On paie souvent une personne': '80 $',
  'Vas-tu acheter une surjeteuse': 'Non',
  'Vas-tu acheter un petit groupe': 'Non',
  'En combien de mois veux-tu rembourser': '2 ans',
  'Raconte ce que tu veux financer':
    'Il me faut 900 dollars pour deux machines industrielles, à 450 dollars chacune',
  'Quel nom court': 'Deux machines de plus',
  'Combien demandes-tu': '900 $',
  'Que vas-tu acheter': 'Deux machines industrielles',
  'Dans quelle province travailles-tu ?': 'Nord-Kivu',
  "Depuis combien d'années": '8',
  "À la maison, quelqu'un": '100 $',
  'Combien dépense ta maison': '150 $',
  "Combien as-tu mis de côté, en plus de l'argent du projet ?": '400 $',
  'Es-tu dans un groupe': 'Non',
  'Quels mois sont difficiles': 'Février',
  'Quand veux-tu commencer': '1/3/2027',
  'Présente-toi': 'J’ai appris la couture à Bukavu, et je forme deux jeunes filles par an',
  'Quel est ton nom complet': 'Neema Furaha Bahati',
  'Où habites-tu ?': '12, avenue du Lac, Himbi, Goma',
  'Dans quelle province habites-tu ?': 'Nord-Kivu',
  'Quelle est ton année de naissance ?': '1990',
  'Quelle est ta date de naissance': '17/6/1990',
  'Quel est ton numéro de téléphone ?': '+243 998 765 432',
  'Quelle est ton adresse e-mail': 'Passer',
  "Raconte l'histoire de ton entreprise":
    'Une machine chez moi en 2018, un vrai atelier depuis 2022',
  'En quelle année ton entreprise': '2018',
  'Ton entreprise est-elle enregistrée': 'Oui',
  "Quel genre d'entreprise": 'Passer',
  'Où est ton entreprise ?': '3, avenue des Orchidées, Goma',
  'Quel est le numéro du RCCM ?': 'CD/GOM/RCCM/22-A-00417',
  "Quel est le numéro d'impôt": 'Passer',
  'Prends en photo': 'Passer',
  'Raconte qui travaille': 'Une apprentie et moi, et ma cousine avant les fêtes',
  'Qui travaille avec toi ?': 'Ajouter un poste',
  'Quel est ce poste ?': 'Apprentie',
  'Combien de personnes ont ce poste ?': '1',
  'Combien gagne une personne': '80',
  'Combien de femmes ont ce poste ?': '1',
  'En une phrase': 'Des habits bien cousus, prêts le jour promis',
  'Raconte qui achète':
    'Les mamans du quartier et deux chorales ; trois ateliers travaillent autour',
  'Donne les noms': 'Atelier Jolie, Chez Papa Tailleur',
  'Comment les gens entendent': 'Bouche-à-oreille',
  'Raconte comment tu travailles':
    'Je prends les mesures et une avance, je coupe le soir et je couds le jour',
  "Comment s'appelle ce produit": 'Tenue en pagne',
  'À quel prix le vends-tu ?': '9',
  'Quelle part de tes ventes': 'Presque tout',
  'Où achètes-tu ?': 'Ajouter un fournisseur',
  "Comment s'appelle ce fournisseur ?": 'Maison Virunga',
  'Que te vend-il ?': 'Le fil et les boutons',
  'Raconte ton année passée':
    'J’ai tout noté : 9 800 dollars de commandes, et 4 100 après les dépenses',
  "L'année passée, combien": '9800 $',
  "Sur l'année, combien ton activité": '4100 $',
  'Raconte comment tu vois': 'Six machines, et les uniformes de deux écoles',
  'Une banque ou une COOPEC': 'La banque me parle de 18 % sur deux ans',
  'Raconte ce que ton projet change': 'Deux jeunes filles apprennent un métier chaque année',
  'Combien de nouveaux emplois': '1',
};

/** What the bank has offered her. Of her other stories the reader finds nothing to say. */
const OFFRE_DE_LA_BANQUE = { conditions_proposees: true, taux_pret_annuel: 0.18, differe_mois: 0 };

// A key must be long enough to single out its question within one interview. Here "Combien de
// pains" is enough, while the tailor needs "Dans quelle province travailles-tu ?" and "Dans quelle
// province habites-tu ?" in full, since she answers both.
parcours('a baker at work: her plan buys the second oven alone', async (telephone) => {
  await telephone.ouvrir('/');
  await telephone.toucher('Commencer');
  const pdf = await jusquAuPdf(telephone, 'Boulangerie artisanale', BOULANGERE);
  // None of her answers names a province, yet the heading must still carry a place.
  expect(pdf).toContain('Boulangerie artisanale · Kinshasa');
  // The need is her own 300 $ plus the 1 500 $ she asks for. It must stay the price of the second
  // oven and not grow to that of a whole new bakery, because she said that hers already runs.
  expect(pdf).toContain('le projet a besoin de 1 800 $');
  expect(pdf).toContain('montant demandé est de 1 500 $');
  // The purchase is quoted exactly as she typed it, so a change to the answer in the map has to be
  // made here too.
  expect(pdf).toContain('doit payer : « Un deuxième four à bois »');
  // The screen is read after the PDF has been obtained, so this is what she sees once her plan
  // exists. It must offer to go further and must not claim that something is still missing.
  const ecran = await telephone.lire();
  expect(ecran).toContain('ALLER PLUS LOIN');
  expect(ecran).not.toContain('il manque encore');
});

parcours('a fish farmer near Kisangani seeks a grant without a network', async (telephone) => {
  // This takes the place of `ouvrir` and "Commencer" in the other two journeys. No `/extraire` is
  // faked here: his amounts must come from the answers he gives himself, even though his stories
  // mention them as well.
  await commencerSansReseau(telephone);
  const pdf = await jusquAuPdf(telephone, 'Pisciculture (élevage de poissons)', PISCICULTEUR);
  // He answers just "Tshopo"; the sentence around it, with its article, is the plan's own.
  expect(pdf).toContain('élevage de poissons en étangs, dans la province de la Tshopo.');
  // Again the sum of both sides: 200 $ of his own and 1 600 $ of grant. Since he chose a grant
  // without repayment, his map holds no answer about the number of months to repay.
  expect(pdf).toContain('le projet a besoin de 1 800 $');
  expect(pdf).toContain('montant demandé est de 1 600 $');
  expect(pdf).toContain('doit payer : « L’aliment et les alevins d’un cycle »');
});

parcours('a tailor in Goma asks a bank for two machines', async (telephone) => {
  // Registered before the first page opens, so that no story can be sent before there is an answer
  // for it. The function runs for each request and sees the fields which that request asks about.
  await dicter(telephone, 'POST /extraire', ({ champs }) => {
    // Several of her stories may be sent for reading, and just the one about the bank concerns a
    // loan rate. Asking for `taux_pret_annuel` is what tells it apart. The others get an empty set
    // of values, so the plan must take those facts from her typed answers; with one fixed reply,
    // the bank's terms would be returned for every story.
    const deLaBanque = champs.some((champ: ChampIA) => champ.variable === 'taux_pret_annuel');
    return { corps: { valeurs: deLaBanque ? OFFRE_DE_LA_BANQUE : {} } };
  });
  await telephone.ouvrir('/');
  await telephone.toucher('Commencer');
  // The pattern is given in this journey alone; the other two leave the fourth argument out. Her
  // map is also the longest, going on to identity, registration, staff, suppliers and last year's
  // accounts.
  const pdf = await jusquAuPdf(telephone, 'Atelier de couture', COUTURIERE, /^Niveau 3/);
  expect(pdf).toContain('Atelier de couture · Nord-Kivu');
  // Her story is quoted in her own words, with the opening guillemet. The expected fragment stops
  // before the end of her sentence.
  expect(pdf).toContain('« Il me faut 900 dollars pour deux machines industrielles, à 450 dollars');
  expect(pdf).toContain('apport est de 1 500 $');
  expect(pdf).toContain('montant demandé est de 900 $');
  // Her 1 500 $ and the 900 $ asked for make 2 400 $ of resources, which the plan must find
  // sufficient for what she needs.
  expect(pdf).toContain('Les ressources couvrent le besoin');
  expect(pdf).toContain('les ventes ont été de 9 800 $');
  // The figure ties three answers together: 900 $ asked for, 18 % a year from the faked reading,
  // and two years to repay. At 1.5 % a month over 24 months with no deferral, a constant
  // instalment is about 44.93 $, shown as 45 $. Changing any of the three changes this line.
  expect(pdf).toContain('L’échéance de 45 $ tient dans');
  expect(pdf).toContain('☐ Identification nationale');
  // She passed the question on the tax number, so the plan must not print its label with nothing
  // after it.
  expect(pdf).not.toContain('(NIF) :');
});
