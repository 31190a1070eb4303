const { defineConfig, globalIgnores } = require('eslint/config');
const expo = require('eslint-config-expo/flat');

const FONCTIONS = ['documents', 'interview', 'plan', 'tracking', 'account', 'showcase'];
const COMMUNS = ['data', 'engine', 'platform', 'core', 'design'];

/** Lets files import these folders of src/ and no others. */
function permettre(files, dossiers) {
  const except = dossiers.map((dossier) => `./${dossier}`);
  const message = `Only ${dossiers.join(', ')} may be imported here.`;
  const zones = [
    { target: '.', from: './src', except, message },
    { target: '.', from: ['./server', './scripts', './tests'], message },
  ];
  return { files, rules: { 'import/no-restricted-paths': ['error', { zones }] } };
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

  // Imports go one way.
  permettre(['src/data/**'], ['data']),
  permettre(['src/engine/**'], ['data', 'engine']),
  permettre(['src/platform/**'], ['platform']),
  // The store erases a project's documents through their own pure file module.
  permettre(['src/core/**'], ['data', 'engine', 'platform', 'core', 'documents/effacement.ts']),
  permettre(['src/design/**'], COMMUNS),
  permettre([`src/{${FONCTIONS.join()}}/**`], [...COMMUNS, ...FONCTIONS]),
  permettre(['src/app/**'], [...FONCTIONS, 'app']),
  // The root layout nests every provider.
  permettre(['src/app/_layout.tsx'], [...COMMUNS, ...FONCTIONS]),
  // The data is tested by running it through the engine.
  permettre(['src/data/**/*.test.ts'], ['data', 'engine']),
]);
