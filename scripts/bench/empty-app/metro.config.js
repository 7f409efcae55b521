const { realpathSync } = require('node:fs');
const { getDefaultConfig } = require('expo/metro-config');

// The packages are those of the project, reached through a link.
module.exports = { ...getDefaultConfig(__dirname), watchFolders: [realpathSync('node_modules')] };
