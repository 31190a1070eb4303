import { propositionDepuisCompte } from './propositionDepuisCompte';
import type { Utilisateur } from './utilisateur';

test.each<[string, Partial<Utilisateur['details']>, Partial<Utilisateur>, string | undefined]>([
  ['nom_complet', { prenom: 'Awa', nomFamille: 'Ilunga' }, { nom: 'awa27' }, 'Awa Ilunga'],
  ['nom_complet', { nomFamille: 'Ilunga' }, {}, 'Ilunga'],
  ['nom_complet', {}, { nom: ' Awa ' }, 'Awa'],
  ['nom_complet', {}, { nom: ' ' }, undefined],
  ['email', {}, { email: ' awa@exemple.cd ' }, 'awa@exemple.cd'],
  ['nom_entreprise', { prenom: 'Awa' }, { nom: 'Awa' }, undefined],
])('%s, from an account with %j and %j: %s', (variable, connus, reste, valeur) => {
  const details = {
    prenom: null,
    nomFamille: null,
    identifiant: null,
    emailVerifie: null,
    telephone: null,
    ...connus,
  };
  const utilisateur = { sub: '1', nom: null, email: null, roles: [], details, ...reste };
  expect(propositionDepuisCompte(variable, utilisateur)?.valeur).toBe(valeur);
  expect(propositionDepuisCompte(variable, null)).toBeNull();
});
