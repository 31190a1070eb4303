/*
 * Takes a baker's yearly figures from a spreadsheet file to the shared PDF. At level 3 the import
 * page points to the expert plan; at level 4 one file is refused, one lacks expenses, and one is
 * accepted after a year is removed. The steps share one project and one page, so each begins on
 * the screen that the one before it left.
 */
import { ouvrirAppli } from './outils/appli';
import { parcours } from './outils/parcours';
import { donner } from './outils/photo';
import { raconterTout } from './outils/projet';
import { defauts } from './outils/regard';
import { recevoir } from './outils/telechargement';
import { texteDuPdf } from './outils/texteDuPdf';

/** As a French spreadsheet saves it: one byte a letter, no-break spaces between thousands. */
const TABLEAU = Buffer.from(
  [
    'Rubrique;Période;Montant;Devise;Taux USD-CDF',
    'Ventes;2025;33 600 000;CDF;2 800',
    'Achats;2025;16 800 000;CDF;2 800',
    'Dépenses fixes;2025;2 400;USD;',
    'Ventes;2024;7 777;USD;',
    'Loyer;2025;1 200;USD;',
  ]
    .join('\r\n')
    .replaceAll(' 0', '\u00A00'),
  'latin1',
);

parcours(
  'her real accounts are read, checked, and printed in the expert plan',
  async (telephone) => {
    const { page } = telephone;
    const ajouter = (name: string, buffer = TABLEAU) =>
      donner(telephone, { name, mimeType: 'text/csv', buffer }, () =>
        telephone.toucher('Ajouter un fichier'),
      );
    await ouvrirAppli(telephone);
    await raconterTout(telephone, 'boulangerie', 3);
    await page.evaluate(() => appli.aller('/import-chiffres'));
    await telephone.voir('Passer au plan expert');

    await raconterTout(telephone, 'boulangerie', 4);
    await page.evaluate(() => appli.aller('/document'));
    await telephone.toucher('Ajouter mes vrais chiffres');
    // The bytes are those of the good table and the type still says CSV, so the name alone earns
    // the refusal.
    await ajouter('comptes.xlsx');
    await page.getByRole('alert').getByText('Enregistre ton tableau en CSV.').waitFor();
    expect(await defauts(page)).toEqual([]);
    await telephone.photographier('import choisir');

    const ventesSeules =
      'rubrique;periode;montant;devise\nventes;2025;12000;USD\nfarine;2025;6000;FC';
    // One of the two rows is left out, so 2025 has sales and nothing else, and the confirmation
    // must name what is missing.
    await ajouter('ventes.csv', Buffer.from(ventesSeules));
    await telephone.voir('1 ligne n’est pas prise');
    await telephone.voir('Ce qui n’est pas pris ne comptera pas dans tes dépenses.');
    await telephone.toucher('Oui, c’est mes chiffres');
    await telephone.voir(/^Il manque tes achats et tes dépenses fixes de 2025\./);
    expect(await defauts(page)).toEqual([]);
    await telephone.photographier('import sans depenses');
    await telephone.toucher('Choisir un autre fichier');

    await ajouter('comptes.csv');
    await telephone.voir('J’ai trouvé 2 périodes.');
    await telephone.voir("Ligne 6 : La rubrique « Loyer » n'est pas connue.");
    await telephone.toucher('Retirer 2024');
    await telephone.voir('Remettre');
    await telephone.photographier('import verifier');
    await telephone.toucher('Oui, c’est mes chiffres');
    // Five rows of figures, less the rent and the sales of 2024, leave three.
    await telephone.voir(/^3\slignes gardées/);
    await telephone.photographier('import fait');

    await telephone.toucher('Écrire mon plan expert');
    await telephone.voir('Les chiffres de départ sont tes chiffres réels.');
    // Hidden headings count too, so a second plan screen left underneath would make this 2.
    const plans = page.getByRole('heading', { name: 'Ton plan est prêt', includeHidden: true });
    expect(await plans.count()).toBe(1);
    await telephone.toucher('Partager en PDF');
    const { octets } = await recevoir(telephone, () => telephone.toucher('Partager tel quel'));
    // A sentence may be cut by line ends or hold no-break spaces; both become plain spaces here.
    const pdf = texteDuPdf(octets).replace(/\s+/g, ' ');
    expect(pdf).toContain('Les chiffres de l’historique sont des chiffres réels');
    // Sales of 33 600 000 francs at 2 800 to the dollar.
    expect(pdf).toContain('12 000 $');
    // This amount belongs to the year taken out and stands nowhere else in the table.
    expect(pdf).not.toContain('7 777 $');
  },
);
