const { defineConfig, globalIgnores } = require('eslint/config');
const expo = require('eslint-config-expo/flat');

/** The floors of src/, from the ground up: each uses only itself and those before it. */
const ETAGES = [
  ['data'],
  ['engine'],
  ['platform'],
  ['core'],
  ['design'],
  ['print'],
  ['documents'],
  ['tracking'],
  ['interview', 'plan', 'account'],
  ['showcase'],
  ['shell'],
  ['app'],
];

/** Lets files import these folders of src/ and no others. */
function permettre(files, dossiers) {
  const except = dossiers.map((dossier) => `./${dossier}`);
  const message = `Only ${dossiers.join(', ')} may be imported here.`;
  const zones = [
    { target: '.', from: './src', except, message },
    { target: '.', from: ['./server', './scripts', './tests', './testing'], message },
  ];
  // A test may use whatever shows its fault.
  const ignores = ['**/*.test.{ts,tsx}'];
  return { files, ignores, rules: { 'import/no-restricted-paths': ['error', { zones }] } };
}

module.exports = defineConfig([
  globalIgnores(['dist/', '.expo/', 'android/']),
  expo,

  // One component writes every text, with French no-break spaces.
  {
    files: ['src/**/*.tsx'],
    ignores: ['src/design/kit/Texte.tsx', '**/*.test.tsx'],
    rules: {
      'no-restricted-imports': [
        'error',
        { name: 'react-native', importNames: ['Text'], message: 'Use Texte of src/design/kit/.' },
      ],
    },
  },

  // React's compiler keeps what has not changed from being drawn again. It passes over a component in which
  // it cannot read something, without a word: where she types and touches most, that is an error.
  { files: ['src/{design,interview}/**'], rules: { 'react-hooks/todo': 'error' } },

  // Imports go one way.
  ...ETAGES.flatMap((etage, rang) =>
    etage.map((dossier) =>
      permettre([`src/${dossier}/**`], [...ETAGES.slice(0, rang).flat(), dossier]),
    ),
  ),
]);
