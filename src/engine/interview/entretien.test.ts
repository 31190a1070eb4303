/*
 * Checks how a trade's interview is put together: which questions are asked at a level, which
 * comes next, what value each proposes and how its text reads. Small trades built for the purpose
 * are passed through the real calculation, so a default, a condition or a typical price reaches
 * the question by way of the environment, as it does for the user. The helpers of each group
 * reduce a state to a few words that can be compared at a glance.
 */
import { fr, plage } from '../../data/schema';
import { calculer } from '../formulas/calculer';
import {
  conditionVraie,
  etatEntretien,
  restantesPourOffre,
  texteQuestion,
  valeurProposee,
} from './entretien';
import { modeleEssai, question } from '../../../testing/modeleEssai';
import { PASSEE, VOCAL_EN_ATTENTE, type Reponses } from '../formulas/reponses';

const params = { taux_usd_cdf: 2850, ville: 'Goma' };

describe('the questions asked', () => {
  // Each question stands for one reason to be in or out: a condition on an earlier answer, a
  // condition on a variable that exists nowhere, a higher level, and no level at all, which counts
  // as infinitely high and so is not asked even at level 3.
  const modele = modeleEssai({
    entretien: [
      question('histoire', 'vocal'),
      question('loue', 'oui_non'),
      question('loyer', 'montant', { condition: 'loue' }),
      question('inconnu', 'texte', { condition: 'jamais_defini > 3' }),
      question('rccm', 'oui_non', { niveau: 3 }),
      question('sans_niveau', 'texte', { niveau: undefined }),
    ],
  });
  const etat = (reponses: Parameters<typeof etatEntretien>[1], niveau: 1 | 2 | 3) => {
    const { questions, prochaine, repondues, total, restantes } = etatEntretien(
      modele,
      reponses,
      params,
      niveau,
    );
    // Checked on each call, so that the counts have to agree with the list in every case below.
    expect(total).toBe(questions.length);
    expect(restantes).toBe(total - repondues);
    return [questions.map(({ variable }) => variable).join(' '), prochaine?.variable, repondues];
  };

  test('belong to the level, and their condition holds or is not known yet', () => {
    // `loyer` stays out until `q_loue` is answered yes, but `jamais_defini` is an unknown
    // variable, which rules nothing out, so `inconnu` is asked.
    expect(etat({}, 2)).toEqual(['histoire loue inconnu', 'histoire', 0]);
    expect(etat({ q_loue: true }, 2)).toEqual(['histoire loue loyer inconnu', 'histoire', 1]);
    expect(etat({}, 3)).toEqual(['histoire loue inconnu rccm', 'histoire', 0]);
  });

  test('may come earlier for an offer, and stay once answered', () => {
    const moto = modeleEssai({
      entretien: [
        question('recette', 'montant', { niveau: 1 }),
        question('motos', 'nombre', { niveau: 2, niveau_offre: 1 }),
        question('pneus', 'nombre', { niveau: 2 }),
      ],
    });
    const posees = (reponses: Reponses, offreVisee: boolean) =>
      etatEntretien(moto, reponses, params, 1, offreVisee).questions.map(({ id }) => id);
    expect(posees({}, false)).toEqual(['q_recette']);
    expect(posees({}, true)).toEqual(['q_recette', 'q_motos']);
    // `q_motos` stays because it is answered and its `niveau_offre` of 1 is within the level.
    // `q_pneus` has no `niveau_offre`, so even answered it waits for level 2.
    expect(posees({ q_motos: 2, q_pneus: 3 }, false)).toEqual(['q_recette', 'q_motos']);
    // Only `q_motos` has a `niveau_offre`; the other two are not counted, though they are
    // unanswered.
    expect(restantesPourOffre(moto, {}, params)).toBe(1);
    expect(restantesPourOffre(moto, { q_motos: 2 }, params)).toBe(0);
  });

  test('a waiting recording, a skipped question and a no are answers; the empty text is none', () => {
    const reponses = { q_histoire: VOCAL_EN_ATTENTE, q_loue: false, q_inconnu: PASSEE };
    // Nothing is left to ask, so `prochaine` is null and reads here as undefined. The no to
    // `q_loue` is an answer, and also keeps `loyer` out.
    expect(etat(reponses, 2)).toEqual(['histoire loue inconnu', undefined, 3]);
    expect(etat({ ...reponses, q_inconnu: '' }, 2)).toEqual([
      'histoire loue inconnu',
      'inconnu',
      2,
    ]);
  });

  test('a faulty condition reaches the caller', () => {
    // `loue` is unknown here too, yet the unfinished formula must not pass for a variable that is
    // not known yet, which would let the question be asked.
    expect(() => conditionVraie({ condition: 'loue > ' }, {})).toThrow('formule incomplète');
    expect(() => conditionVraie({ condition: "'a' > 1" }, {})).toThrow('nombre attendu');
  });
});

// Each row gives the title, the fields that change the question, the known value of `four` and the
// expected proposal. A known number wins only for a number or an amount, and only if the default
// is not null. A computed number is rounded to two decimals: 3.14159 gives 3.14.
test.each([
  ['the known number', { valeur_defaut: 1200 }, 900, 900],
  ['the default of a choice', { type: 'choix_unique', valeur_defaut: 6 }, 12, 6],
  ['nothing when the default is null', { valeur_defaut: null }, 900, null],
  ['the known number when there is no default', { valeur_defaut: undefined }, 900, 900],
  ['a computed default', { valeur_defaut: null, valeur_defaut_formule: 'pi * 1' }, 900, 3.14],
  ['a computed text', { valeur_defaut: null, valeur_defaut_formule: "'ici'" }, 900, 'ici'],
  ['nothing when it fails', { valeur_defaut: null, valeur_defaut_formule: 'rien + 1' }, 900, null],
] as const)('proposes %s', (_, reste, connue, attendue) => {
  const proposee = { type: 'montant', variable: 'four', ...reste } as const;
  expect(valeurProposee(proposee, { four: connue, pi: 3.14159 })).toBe(attendue);
});

describe('the text of a question', () => {
  const texte = fr('Environ {{ defaut }} à {{ville}}, {{inconnu}} ?');
  const modele = modeleEssai({});
  const env = { ville: 'Goma', taux_usd_cdf: 2850 };
  const prix = (valeur_defaut: number | null) =>
    question('prix', 'montant', { texte, valeur_defaut });

  // `env` holds no `prix`, so the default is what gets written. In francs, 7.5 × 2850 = 21 375,
  // which the trade's rounding brings to 21 400. With no proposal the placeholder becomes an empty
  // text, hence the two spaces.
  test.each([
    [7.5, 'USD', 'Environ 7,50 $ à Goma, … ?'],
    [12.4, 'USD', 'Environ 12 $ à Goma, … ?'],
    [7.5, 'CDF', 'Environ 21 400 FC à Goma, … ?'],
    [null, 'CDF', 'Environ  à Goma, … ?'],
  ] as const)('writes a proposed amount of %p in %s', (defaut, devise, attendu) => {
    expect(texteQuestion(prix(defaut), modele, env, 'fr', devise)).toBe(attendu);
  });

  test('writes dollars while no rate is known', () => {
    // A rate of 0 would turn any price into 0 francs, so it is treated as no rate.
    const sansTaux = { ...env, taux_usd_cdf: 0 };
    expect(texteQuestion(prix(7.5), modele, sansTaux, 'fr', 'CDF')).toContain('7,50 $');
  });

  test('writes what is no amount without its currency', () => {
    const jours = question('jours', 'nombre', {
      texte: fr('{{defaut}} jours ?'),
      valeur_defaut: 1,
    });
    expect(texteQuestion(jours, modele, { jours: 1212.5 }, 'fr')).toBe('1 212,5 jours ?');
    // As a plain replacement text, `$$` would shrink to `$` and `$&` would bring the placeholder
    // back.
    const rue = { ...jours, type: 'texte', valeur_defaut: "$$ et $& l'avenue" } as const;
    expect(texteQuestion(rue, modele, {}, 'fr')).toBe("$$ et $& l'avenue jours ?");
  });

  test('follows the typical price, then the answer', () => {
    const ligne = { id: 'prix', produit: 'Pain', unite: 'pain', part_des_ventes: 1 };
    const metier = modeleEssai({
      entretien: [prix(3)],
      hypotheses: { prix_de_vente: [{ ...ligne, prix_vente_usd: plage(1, 4, 9) }] },
    });
    const lire = (reponses: { readonly q_prix?: number }) =>
      texteQuestion(prix(3), metier, calculer(metier, reponses, params).env, 'fr');
    // The middle figure of the price range, 4, replaces the question's own default of 3 once the
    // trade is calculated, and her answer of 5 then replaces that.
    expect(lire({})).toContain('Environ 4 $');
    expect(lire({ q_prix: 5 })).toContain('Environ 5 $');
  });
});
