import { fr, type Valeur } from '../../data/schema';
import type { QuestionSocle } from '../../data/schema-socle';
import { formaterValeur, libelleOption, type ContexteRemplissage } from './formaterValeur';
import { nomSeul } from './nomSeul';
import { remplir, remplirPhrases } from './remplir';
import { PASSEE } from './reponses';

function question(variable: string, reste: Partial<QuestionSocle>): QuestionSocle {
  return {
    id: `q_${variable}`,
    bloc: 'projet',
    texte: fr(`${variable} ?`),
    type: 'choix_unique',
    valeur_defaut: null,
    condition: null,
    obligatoire: true,
    variable,
    ...reste,
  };
}

const option = (valeur: string | number, libelle: string) => ({ valeur, libelle: fr(libelle) });

const entretien = [
  question('local', { options: [option('chez_soi', 'Chez moi.'), option('loue', 'Je le loue')] }),
  question('produits', { options: [option('pain', 'Pain'), option('gros', 'Gâteaux, etc...')] }),
];
const credits = question('credits', {
  type: 'liste',
  element: [
    { ...question('preteur', { type: 'texte' }), variable: 'preteur' },
    { ...question('date_fin', { type: 'date' }), variable: 'date_fin' },
    { ...question('etat', { options: [option(2, 'en retard')] }), variable: 'etat' },
  ],
});

function contexte(
  env: Readonly<Record<string, Valeur>>,
  reste: Partial<ContexteRemplissage> = {},
): ContexteRemplissage {
  const devise = {
    devise_stockage: 'USD',
    devises_affichage: ['USD', 'CDF'],
    parametre_taux_change: 'taux_usd_cdf',
    arrondi_cdf: 500,
    note: '',
  } as const;
  return { env, modele: { devise, entretien }, langue: 'fr', questions: [credits], ...reste };
}

test.each<[Valeur, string | undefined, string]>([
  [1234.5, 'usd', '1 235 $'],
  [12, 'usd_cdf', '12 $ (≈ 34 000 FC)'],
  [12, 'cdf', '34 000 FC'],
  [12.34, 'nombre', '12,3'],
  [7039.1, 'nombre', '7 039'],
  [12.34, undefined, '12,34'],
  [12, 'inconnu', '12'],
  [0.25, 'pourcent', '25 %'],
  [24, 'mois', '24 mois (2 ans)'],
  ['beaucoup', 'usd_cdf', 'beaucoup'],
  ['2026-03-05', 'date', '5 mars 2026'],
  [false, undefined, 'non'],
  ['loue', undefined, 'loue'],
  ['loue', 'libelle', 'Je le loue'],
  // Another question's code, known by its form.
  ['chez_soi', 'libelle', 'Chez moi.'],
  [['loue', 'autre'], undefined, 'Je le loue, autre'],
  [[{ photo: 'piece:1', ville: 'Goma' }, { nom: 'Awa' }], 'liste', 'Goma, Awa'],
  [[], undefined, ''],
  [[], 'liste', '…'],
  [[], 'tableau', '…'],
  ['', 'usd', '…'],
  [null, undefined, '…'],
  [PASSEE, 'libelle', '…'],
  [NaN, 'usd', '…'],
])('%j as %s reads %j', (valeur, format, attendu) => {
  const nom = valeur === 'chez_soi' ? 'autre' : 'local';
  expect(formaterValeur(contexte({ [nom]: valeur, taux_usd_cdf: 2850 }), nom, format)).toBe(
    attendu,
  );
});

test('without a rate, amounts stay in dollars', () => {
  expect(remplir('{{a|usd_cdf}}, {{a|cdf}}', contexte({ a: 12 }))).toBe('12 $, 12 $');
});

test('yes and no in the language of the text', () => {
  expect(libelleOption(contexte({}, { langue: 'sw' }), 'local', true)).toBe('ndiyo');
});

describe('list rows', () => {
  const coopec = {
    preteur: 'COOPEC',
    recu: 'piece:12',
    reste_a_payer_usd: 300,
    note: '',
    mensualite_usd: 50,
    date_fin: '2026-12-01',
  };

  test.each<[ContexteRemplissage['langue'], readonly Valeur[], string]>([
    ['fr', [coopec], 'COOPEC (reste 300 $ à payer, 50 $ par mois, fin : 1er décembre 2026)'],
    ['ln', [coopec], 'COOPEC (300 $, 50 $, 1er décembre 2026)'],
    [
      'fr',
      [{ preteur: 'Awa', etat: 2, a_jour: false }, 'Tontine', { preteur: 'Jo', photo: 'file:x' }],
      '\n• Awa (en retard, a jour : non)\n• Tontine\n• Jo',
    ],
    [
      'fr',
      [
        { nom: 'Awa', experience_annees: 1 },
        { nom: 'Jo', experience_annees: 12 },
      ],
      "\n• Awa (1 an d'expérience)\n• Jo (12 ans d'expérience)",
    ],
    [
      'fr',
      [
        { poste: 'Boulanger', nombre: 2, salaire_mensuel_usd: 100, femmes: 1 },
        { poste: 'Gardien', nombre: 1, femmes: 0 },
        { type_garantie: 'Garante.', description: 'Sa sœur.', valeur_usd: 0 },
      ],
      '\n• Boulanger (2 personnes, 100 $ par mois, dont 1 femme)\n• Gardien (1 personne, aucune femme)\n• Garante (Sa sœur)',
    ],
  ])('in %s', (langue, lignes, attendu) => {
    const rempli = formaterValeur(contexte({ credits: lignes }, { langue }), 'credits', 'tableau');
    expect(rempli).toBe(attendu);
  });
});

test.each([
  ['Local : {{ local | libelle }}. Fin', 'Local : Chez moi. Fin'],
  ['{{local|libelle}} à Goma', 'Chez moi à Goma'],
  ['{{local|libelle}} Ensuite', 'Chez moi. Ensuite'],
  [
    'Local : « {{local|libelle}} ». « {{local|libelle}} » Fin',
    'Local : « Chez moi ». « Chez moi. » Fin',
  ],
  ['{{produits}}, du pain', 'Gâteaux, etc..., du pain'],
  ['« {{ rien | libelle }} » ; « {{vide|liste}} » ; « {{cher}} »', '… ; … ; « $& $$ »'],
  ['{{cher}}', '$& $$'],
  ['{{local|Libelle}} {{local|x2}}', '{{local|Libelle}} {{local|x2}}'],
  ['{{rien}} {{constructor}} ', '… … '],
])('%s', (texte, attendu) => {
  const env = { local: 'chez_soi', produits: ['gros'], cher: '$& $$', vide: [] };
  expect(remplir(texte, contexte(env))).toBe(attendu);
});

test.each([
  // A sentence stays for any one of its values; 0 and no are values.
  ['Elle vend {{zero}} pains à {{rien}}. Début prévu : {{passe}}.', 'Elle vend 0 pains à ?.'],
  ['Fixe. {{non}} {{liste}} {{rien}} Élan {{zero}}!', 'Fixe. non  ? Élan 0!'],
  ['{{rien}} Écrit à Goma. Et {{zero}}.', 'Écrit à Goma. Et 0.'],
  ['Un {{zero}}. Deux {{rien}}.\nTrois {{rien}}.\nQuatre {{zero}}.', 'Un 0.\nQuatre 0.'],
  ['Fixe. Début : {{passe}}. Liste : {{liste}}.', ''],
  ['  Sans valeur.\n\nEn deux  paragraphes. ', 'Sans valeur.\n\nEn deux  paragraphes.'],
])('sentences of %j', (texte, attendu) => {
  const env = { zero: 0, non: false, passe: PASSEE, liste: [] };
  expect(remplirPhrases(texte, contexte(env, { absent: '?' }))).toBe(attendu);
});

test.each([
  ['whole', remplir],
  ['by sentences', remplirPhrases],
])('%s: what follows a list of several lines starts a line of its own', (_, remplisseur) => {
  const rempli = (credits: readonly Valeur[]) =>
    remplisseur(
      'Crédits : {{credits|tableau}}. Apport : {{zero}}.',
      contexte({ credits, zero: 0 }),
    );
  expect(rempli(['Awa', 'Jo'])).toBe('Crédits : \n• Awa\n• Jo.\nApport : 0.');
  expect(rempli(['Awa'])).toBe('Crédits : Awa. Apport : 0.');
});

test.each([
  ["Mon projet s'appelle Boulangerie Espoir.", 'Boulangerie Espoir'],
  ['Le nom c’est « Chez Mama »', 'Chez Mama'],
  ["le nom de l'activité sera : Pain d'Or", "Pain d'Or"],
  ['Ma petite société se nommera “Élikya”', 'Élikya'],
  ["Ça s'appellera Pain du Matin!!", 'Pain du Matin'],
  ['Ma boulangerie, elle va s’appeler Chez Béa.', 'Chez Béa'],
  ["L'atelier s'appellera Grâce", 'Grâce'],
  ["J'aimerais l'appeler Maman Béa", 'Maman Béa'],
  ["Son nom, c'est Élikya", 'Élikya'],
  ["C'est Bon", "C'est Bon"],
  ["C'est Chez Maman Béa.", 'Chez Maman Béa'],
  ['C’est « Le Bon Coin ».', 'Le Bon Coin'],
  ['Boutique « Le Bon Coin »', 'Boutique « Le Bon Coin »'],
  ['"Le Coin" de Ngaba', '"Le Coin" de Ngaba'],
  ['"Le Bon Coin', 'Le Bon Coin'],
  ["L'Atelier de Maman Béa", "L'Atelier de Maman Béa"],
  ['Boulangerie Espoir…', 'Boulangerie Espoir'],
  ["Mon projet s'appelle", "Mon projet s'appelle"],
  ["Mes étangs s'appellent Étangs de la Lindi.", 'Étangs de la Lindi'],
  ["On l'appelle Maman Poisson", 'Maman Poisson'],
  ["Alors, je l'ai appelé Poisson d'Or.", "Poisson d'Or"],
  ['Ma boutique porte le nom de Bella', 'Bella'],
  ['Bon Marché', 'Bon Marché'],
  ['...', ''],
])('the name in %j', (dit, nom) => {
  expect(nomSeul(dit)).toBe(nom);
});

test('a name that cleaning empties is kept as told', () => {
  expect(remplir('{{nom_projet}}|{{ville}}', contexte({ nom_projet: '!!', ville: 'Goma!' }))).toBe(
    '!!|Goma!',
  );
});

test.each([
  ['Goma', 'à Goma. À Goma, on vend.'],
  ['Kinshasa', 'à Kinshasa. À Kinshasa, on vend.'],
  ['Kwilu', 'dans la province du Kwilu. Dans la province du Kwilu, on vend.'],
  ['Tshopo', 'dans la province de la Tshopo. Dans la province de la Tshopo, on vend.'],
  ['Ituri', "dans la province de l'Ituri. Dans la province de l'Ituri, on vend."],
  ['', 'à …. À …, on vend.'],
])('of a project in "%s": "%s"', (ville, attendu) => {
  expect(remplir('à {{ville}}. À {{ville}}, on vend.', contexte({ ville }))).toBe(attendu);
});
