/*
 * Runs `propositionDepuisCompte` over a table of accounts, each row giving the variable asked for,
 * the account's details, its other fields and the text expected. Each row also checks that nobody
 * signed in means no proposal.
 */
import { utilisateurEssai } from '../../../testing/utilisateurEssai';
import { propositionDepuisCompte } from './propositionDepuisCompte';
import type { Utilisateur } from './utilisateur';

// The first row shows the detailed names winning over `nom`; the last, that other variables get
// nothing.
test.each<[string, Partial<Utilisateur['details']>, Partial<Utilisateur>, string | undefined]>([
  ['nom_complet', { prenom: 'Awa', nomFamille: 'Ilunga' }, { nom: 'awa27' }, 'Awa Ilunga'],
  ['nom_complet', { nomFamille: 'Ilunga' }, {}, 'Ilunga'],
  ['nom_complet', {}, { nom: ' Awa ' }, 'Awa'],
  ['nom_complet', {}, { nom: ' ' }, undefined],
  ['email', {}, { email: ' awa@exemple.cd ' }, 'awa@exemple.cd'],
  ['nom_entreprise', { prenom: 'Awa' }, { nom: 'Awa' }, undefined],
])('%s, from an account with %j and %j: %s', (variable, details, reste, valeur) => {
  const utilisateur = utilisateurEssai('1', { ...reste, details });
  expect(propositionDepuisCompte(variable, utilisateur)?.valeur).toBe(valeur);
  expect(propositionDepuisCompte(variable, null)).toBeNull();
});
