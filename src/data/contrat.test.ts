/*
 * Holds every trade in MODELES to the data contract, then checks that the contract notices
 * breaches. fautesDe turns a model into a list of messages: a sound model gives an empty list, and
 * a copy of the bakery with one edit has to give the message written beside that edit. The edits
 * are matched against the bakery's JSON text, so they follow its exact wording. If that wording
 * changes, a case may find nothing to replace, and it then fails because the expected message does
 * not appear.
 */
import { fautesDe } from '../../testing/contrat/modele';
import { MODELES } from '../engine/interview/modeles';
import { boulangerie } from './boulangerie';
import type { Modele } from './schema';

// The id is put beside the model to fill %s in the title, and as const keeps the pair a tuple with
// a type for each place. A trade added to MODELES is tested without a change here. Comparing with
// an empty list makes a failure print all the faults at once.
test.each(MODELES.map((modele) => [modele.id, modele] as const))(
  '%s keeps the contract of every trade',
  (_, modele) => expect(fautesDe(modele)).toEqual([]),
);

/** An edit in the bakery's data, and what it is told. */
test.each([
  ['"id":"q_four"', '"id":"q_apport"', 'entretien › id : "q_apport" appears twice'],
  ['"max":20000', '"max":200', 'q_pains_jour › valeur_defaut : 300 could not be answered'],
  [
    '"typique":1200,',
    '"typique":1300,',
    'q_four › valeur_defaut : 1200, but four is typically 1300',
  ],
  ['"nb_employes > 0"', '"loyer_du > 0"', 'q_salaire › condition : "loyer_du" names nothing'],
  [
    '"nb_employes > 0"',
    '"achete_petrin"',
    'q_salaire › condition : "achete_petrin" is not known there yet',
  ],
  [
    "type_four == 'electrique' et",
    "type_four == 'courant' et",
    "r_four_electrique_sans_groupe › alerte_si : 'courant' is no option of type_four",
  ],
  [
    'pains_par_jour * prix_pain',
    'pains_par_jour * (prix_pain',
    'ventes_jour_usd › formule : « ) » attendu dans : pains_par_jour * (prix_pain',
  ],
  [
    'nb_fours * capacite_four_jour',
    'type_four * nb_fours',
    'capacite_totale_jour : nombre attendu, reçu « bois » dans : type_four * nb_fours (no answer)',
  ],
  [
    'part_apport < 0.1',
    'part_apport < 0.2',
    'r_apport_faible › alerte_si : "montant_demande_usd > 0 et part_apport < 0.2" in place of "montant_demande_usd > 0 et part_apport < 0.1"',
  ],
  [
    '{{apport_usd|usd_cdf}}',
    '{{apport_usd|nombre}}',
    'sections_zr › resume › gabarit : {{apport_usd|nombre}} has the wrong format',
  ],
  ['{{apport_usd|usd_cdf}}', '', 'resume › gabarit : {{apport_usd|usd_cdf}} is missing'],
  [
    'Combien de fours vas-tu utiliser ?',
    'How many ovens?',
    'q_nb_fours › texte : "How" is English',
  ],
  ['Combien de fours vas-tu utiliser ?', '', 'q_nb_fours › texte : empty'],
  [
    'Combien de fours vas-tu utiliser ?',
    'Quel palier ?',
    'q_nb_fours › texte : "palier" is called "niveau"',
  ],
  [
    'Une réponse concrète est prévue',
    "L'entrepreneur prévoit une réponse",
    'risques › gabarit : "l\'entrepreneur" may be a woman',
  ],
  [
    'Local : « {{statut_local|libelle}} »',
    'Local : {{statut_local|libelle}}',
    'operations › gabarit : {{statut_local|libelle}} stands between « and »',
  ],
  [
    'Ce qui distingue {{nom_projet}}',
    'Les atouts de {{nom_projet}}',
    'sections_zr › concurrence › gabarit : "de {{nom_projet}}" may need "d\'" or "qu\'"',
  ],
  ['1.05,1,1,1.2]', '1.05,1,1]', 'saisonnalite : 11 months'],
])('%s as %s is refused', (avant, apres, faute) => {
  // JSON.stringify writes no spaces after colons and commas, which is why the edits have none
  // there. With a string to look for, replace changes the first occurrence alone. The function as
  // second argument inserts the new text as it stands, without giving "$" a special meaning. The
  // result has to be valid JSON still, or parse throws before the contract is reached. The
  // imported bakery is not altered, so the cases cannot affect one another.
  const casse = JSON.parse(JSON.stringify(boulangerie).replace(avant, () => apres)) as Modele;
  // The list has to contain the message, not equal it, because one edit may cause other faults as
  // well. The message itself must match in full, with the trade's id in front.
  expect(fautesDe(casse)).toContain(`boulangerie › ${faute}`);
});
