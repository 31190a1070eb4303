const { createHash } = require('node:crypto');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const metro = getDefaultConfig(__dirname);

// In a browser the build's configuration is written into the code, which Metro caches: without this,
// a changed setting would go unnoticed.
const { exp } = getConfig(__dirname, { isPublicConfig: true });
metro.cacheVersion = createHash('sha256').update(JSON.stringify(exp)).digest('hex');

const ABSENTS = [
  // Expo Router can draw Google's icons in a tab bar that we do not use, and would bring their font to
  // every phone: 1 MB.
  'expo-symbols',
  // The gallery is for developers.
  ...(exp.extra.variante === 'dev' ? [] : ['./VitrineDev']),
];
metro.resolver.resolveRequest = (contexte, module, plateforme) =>
  ABSENTS.includes(module)
    ? { type: 'empty' }
    : contexte.resolveRequest(contexte, module, plateforme);

// What no screen has used yet has not run either: the first one comes sooner.
metro.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = metro;
