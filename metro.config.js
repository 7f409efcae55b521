const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The app's settings are written into the code, so code made with other settings can't be reused.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp.extra);

module.exports = config;
