const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');
const { allSdks, omittedPackages } = require('./scripts/nativeSdks');

// Metro's progress display needs it, and Node.js 20 lacks it.
Promise.withResolvers ??= () => {
  const parts = {};
  parts.promise = new Promise((resolve, reject) => Object.assign(parts, { resolve, reject }));
  return parts;
};

const config = getDefaultConfig(__dirname);

// Settings are inlined into the bundle, so they must be part of the cache key. Expo may have read
// app.config.ts before it loaded `.env`, so only the names come from there.
const settings = [
  ...Object.keys(getConfig(__dirname).exp.extra.env),
  ...allSdks.flatMap((sdk) => sdk.keys),
];
config.cacheVersion = JSON.stringify(settings.map((key) => process.env[key]));

// Inline requires: a module runs on first use instead of at start-up.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

config.resolver.assetExts.push('woff2');

config.resolver.resolveRequest = (context, name, platform) => {
  // It may not even be installed.
  if (omittedPackages.includes(name)) return { type: 'empty' };
  // Only Android uses this package, and its iOS files import one that it doesn't declare.
  if (name === '@invertase/react-native-apple-authentication' && platform === 'ios') {
    return { type: 'empty' };
  }
  // In a browser, the app never uses this part of its navigation library. iPhones render it in every
  // header.
  if (name === './HeaderSearchBar.js' && platform === 'web') return { type: 'empty' };
  // In a browser, `Animated` would add two unused lists to the start-up script.
  if (/^(\.\.\/){4}exports\/(FlatList|SectionList)$/.test(name)) return { type: 'empty' };
  // With inline requires this module is resolved in two ways, and must not be bundled twice.
  const own = name === 'immer' ? { ...context, isESMImport: true } : context;
  return context.resolveRequest(own, name, platform);
};

config.server.enhanceMiddleware = require('./scripts/withLocalServer');

module.exports = config;
