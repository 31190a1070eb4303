// For code that Node.js runs as it stands. The app's own Babel preset rewrites it for a phone's engine,
// which is slower, and leaves nothing that can be sent to a page.
const typescriptSeul = {
  '\\.ts$': [
    'babel-jest',
    {
      configFile: false,
      presets: ['@babel/preset-typescript'],
      plugins: ['@babel/plugin-transform-modules-commonjs'],
    },
  ],
};

const entendre = { setupFilesAfterEnv: ['<rootDir>/testing/erreursEntendues.ts'] };

const SANS_TELEPHONE = ['src/data', 'src/engine', 'server'];

module.exports = {
  // What is slow beside other programs is not broken: this only ends what hangs.
  testTimeout: 300_000,
  projects: [
    {
      ...entendre,
      displayName: 'node',
      testEnvironment: 'node',
      testMatch: SANS_TELEPHONE.map((dossier) => `<rootDir>/${dossier}/**/*.test.ts`),
      transform: typescriptSeul,
    },
    {
      ...entendre,
      displayName: 'appli',
      preset: 'jest-expo/android',
      testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}'],
      testPathIgnorePatterns: SANS_TELEPHONE.map((dossier) => `<rootDir>/${dossier}/`),
    },
  ],
};
