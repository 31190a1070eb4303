/*
 * These tests build whole plans through the shared `plan` helper and check what level 4 adds to
 * them. The first group feeds imported accounts and follows them from the chosen reference year to
 * the monthly figures, the warning and the history. The second group starts from one deal and
 * checks the loan, the resources, the valuation and the papers to show. The expected numbers are
 * small so that they can be worked out by hand from the fixtures.
 */
import { phraseManques } from '../finances/manquesReels';
import type { LigneChiffres, RubriqueImport } from '../finances/rubriquesImport';
import { offreEssai } from '../../../testing/offreEssai';
import { modele, plan, socle } from '../../../testing/planEssai';
import { SANS_PRET } from '../finances/pret';
import type { Reponses } from '../formulas/reponses';

describe('real figures', () => {
  const ligne = (periode: string, rubrique: RubriqueImport, montantUsd: number): LigneChiffres => ({
    rubrique,
    periode,
    montantUsd,
    devise: 'USD',
    ligneSource: 1,
  });
  // 2023 alone has sales and costs for the year. 2024 holds nothing but sales of zero and 2025
  // only one month of sales, so neither can serve, though both are later.
  const lignes = [
    ligne('2023', 'ventes', 120),
    ligne('2023', 'achats', 36),
    ligne('2023', 'depenses_fixes', 24),
    ligne('2023', 'salaires', 24),
    ligne('2024', 'ventes', 0),
    ligne('2025-01', 'ventes', 900),
  ];
  const menage = { q_autres_revenus_menage: 10, q_depenses_menage: 5, q_credits_mensuels: 0 };

  test('the last whole year with sales takes the place of the estimates', () => {
    const { env, cinqC, sourceChiffres, historique, avertissementEstimation, finance } = plan(
      4,
      menage,
      { chiffresReels: { lignes } },
    );
    // The year 2023 divided by twelve: sales 120 / 12 = 10, purchases 36 / 12 = 3, fixed costs
    // with wages (24 + 24) / 12 = 4, which leaves a profit of 3. With the household's 10 of other
    // income and 5 of spending, 3 + 10 - 5 = 8 remains.
    expect(env).toMatchObject({
      ca_mensuel_usd: 10,
      couts_variables_mensuels_usd: 3,
      charges_fixes_mensuelles_usd: 4,
      benefice_mensuel_usd: 3,
      delai_demarrage_mois: 0,
      reste_mensuel_usd: 8,
      source_chiffres: 'chiffres réels importés',
    });
    expect(cinqC.capacite).toMatchObject({ beneficeActiviteMois: 3, beneficeSource: 'import' });
    // Wages are part of the fixed costs: 24 + 24 over the year.
    expect(finance.annees[0]?.depensesFixes).toBe(48);
    expect([sourceChiffres, avertissementEstimation]).toEqual(['import', null]);
    // The history keeps the years that cannot serve as a reference.
    expect(historique.map(({ annee }) => annee)).toEqual([2023, 2024, 2025]);
  });

  test('what the trade computes from its estimates follows: the reserve is a month of real spending', () => {
    const { chiffres } = plan(4, menage, { chiffresReels: { lignes } });
    // One month of variable costs, 3, and of fixed costs, 4, both from the import.
    expect(chiffres.besoinTotal - chiffres.investissement).toBeCloseTo(3 + 4, 6);
  });

  test('none that can serve: listed, and the estimates stand', () => {
    // Dropping the first four rows removes all of 2023, the one year that could serve. The message
    // then names 2025, the year that comes closest to being complete.
    const incomplet = plan(4, menage, { chiffresReels: { lignes: lignes.slice(4) } });
    expect(incomplet.historique).toHaveLength(2);
    expect(incomplet.sourceChiffres).toBe('modele');
    expect(phraseManques(incomplet.manquesReels)).toBe(
      "Il manque tes ventes de février à décembre 2025 et tes achats et tes dépenses fixes de 2025. Écris 0 si tu n'en as pas eu.",
    );
    expect(incomplet.avertissementEstimation).not.toBeNull();
    // The figures must equal those of a plan without any import, so an incomplete year leaves no
    // partial trace in them.
    expect(incomplet.chiffres).toEqual(plan(4, menage).chiffres);
  });

  test('below level 4 they are not read', () => {
    expect(plan(3, menage, { chiffresReels: { lignes } })).toEqual(plan(3, menage));
  });
});

describe('what an investor reads', () => {
  // The first request, 500, differs from the deal, 5000, so that a mix-up between the two shows.
  // The uses hold one good row, one that is not a row at all and one with neither a name nor a
  // readable amount.
  const operation: Reponses = {
    q_apport: 300,
    q_montant_sollicite: 500,
    q_montant_operation: 5000,
    q_part_capital: 0.25,
    q_emplois_fonds: [{ poste: 'Four', montant_usd: 3000 }, 'rien', { montant_usd: 'cher' }],
    q_pieces_data_room: ['statuts'],
  };

  // A deal without a type counts as debt. Own funds bring no loan at all, so the 0 of that row
  // serves only the test's title.
  test.each([
    ['dette', 5000, 'a_raconter'],
    [undefined, 5000, 'a_raconter'],
    ['fonds_propres', 0, 'sans_pret'],
  ])('the money of the deal, "%s": a loan of %i', (type, montant, statut) => {
    const reponses = type ? { ...operation, q_type_operation: type } : operation;
    const { pret, finance, operation: deal, planFinancement, cinqC } = plan(4, reponses);
    expect(pret).toEqual(statut === 'sans_pret' ? SANS_PRET : expect.objectContaining({ montant }));
    // Not the first request.
    expect(cinqC.capacite.pret).toEqual(pret);
    // The resources are 300 of her own and the 5000 of the deal, whatever its type.
    expect(finance.ecartFinancement).toBeCloseTo(5300 - finance.besoinTotal, 6);
    // An investor's money is none of hers.
    expect(finance.indicateurs.apportPart).toBeCloseTo(300 / finance.besoinTotal, 6);
    expect(planFinancement.ressources[0]).toEqual({ source: 'apport', montant: 300 });
    // The bare text is dropped, while the row with an unreadable amount stays, with an empty name
    // and 0. The uses then explain 3000 of 5000, which leaves 2000. For own funds, 5000 for a
    // quarter of the capital values the whole at 5000 / 0.25 = 20 000.
    expect(deal).toMatchObject({
      type: type ?? 'dette',
      montant: 5000,
      emplois: [
        { poste: 'Four', montant: 3000 },
        { poste: '', montant: 0 },
      ],
      ecartEmplois: 2000,
      valeurPostMoney: type === 'fonds_propres' ? 20_000 : null,
    });
  });

  test('the value rests on the base’s defaults until they are told', () => {
    // An offer's own default is not the entrepreneur's.
    const pourUneOffre = {
      offre: offreEssai('o1', { parametres: { taux_actualisation_defaut: 0.5 } }),
    };
    const { valorisation, rentabilite, env, dataRoom } = plan(4, operation, pourUneOffre);
    // The offer's 0.5 must not show up here: the rate stays at the base's 0.15.
    expect(valorisation.dcf).toMatchObject({ taux: 0.15, croissanceTerminale: 0.03 });
    expect(valorisation.dcf?.flux).toHaveLength(5);
    expect(valorisation.hypotheses).toEqual({
      taux: 'hypothese',
      croissanceTerminale: 'hypothese',
      detteNette: 'a_raconter',
    });
    expect([rentabilite.tauxVan, rentabilite.tauxVanStatut]).toEqual([0.15, 'hypothese']);
    expect([env.valorisation_bas_usd, env.valorisation_haut_usd]).toEqual([
      valorisation.fourchette?.bas,
      valorisation.fourchette?.haut,
    ]);
    expect(dataRoom.filter(({ fourni }) => fourni).map(({ id }) => id)).toEqual(['statuts']);

    // Two of these answers are zero, which counts as told: growth and net debt must come out as 0,
    // not as a default or a gap.
    const dites = { q_taux_actualisation: 0.2, q_croissance_terminale: 0, q_dette_nette: 0 };
    const confirmee = plan(4, { ...operation, ...dites });
    expect(confirmee.valorisation.hypothesesConfirmees).toBe(true);
    expect(confirmee.valorisation.dcf).toMatchObject({
      taux: 0.2,
      croissanceTerminale: 0,
      detteNette: 0,
    });
  });

  test('only checked multiples count, on the first whole year of sales', () => {
    const multiple = { cle: 've_ca', bas: 1, median: 2, haut: 3 } as const;
    // The same multiple twice, with only the status differing, so a single base in the result
    // proves that the unchecked one was left out.
    const multiples_secteur = {
      [modele.secteur]: [
        { ...multiple, statut: 'valide' },
        { ...multiple, statut: 'a_valider' },
      ],
    };
    const avecMultiples = { ...socle, parametres: { ...socle.parametres, multiples_secteur } };
    const { valorisation, finance, env } = plan(4, operation, { socle: avecMultiples });
    // A precondition of the next check: with a delay before the first sales, the second year is
    // the one to use.
    expect(env.delai_demarrage_mois).toBeGreaterThan(0);
    expect(valorisation.multiples.map(({ base }) => base)).toEqual([finance.annees[1]?.ventes]);
  });
});
