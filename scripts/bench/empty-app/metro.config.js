const { realpathSync } = require('node:fs');
const { getDefaultConfig } = require('expo/metro-config');

// The project's node_modules is symlinked here.
module.exports = { ...getDefaultConfig(__dirname), watchFolders: [realpathSync('node_modules')] };
