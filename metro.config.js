const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The app's settings are written into the code, so code made with other settings can't be reused.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp.extra);

// A module runs when it is first needed, not all of them when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Modules that run late are asked for in two ways, and this one must not be there twice.
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(
    name === 'immer' ? { ...context, isESMImport: true } : context,
    name,
    platform,
  );

config.server.enhanceMiddleware = require('./scripts/withLocalServer');

module.exports = config;
