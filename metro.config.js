const { createHash } = require('node:crypto');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const metro = getDefaultConfig(__dirname);

// In a browser the build's configuration is written into the code, which Metro caches: without this,
// a changed setting would go unnoticed.
const { exp } = getConfig(__dirname, { isPublicConfig: true });
metro.cacheVersion = createHash('sha256').update(JSON.stringify(exp)).digest('hex');

module.exports = metro;
