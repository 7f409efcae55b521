const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Settings are inlined into the bundle, so they must be part of the cache key.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp.extra);

// Inline requires: a module runs on first use instead of at start-up.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// With inline requires this module is resolved in two ways, and must not be bundled twice.
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(
    name === 'immer' ? { ...context, isESMImport: true } : context,
    name,
    platform,
  );

config.server.enhanceMiddleware = require('./scripts/withLocalServer');

module.exports = config;
