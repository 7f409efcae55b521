const { omittedPackages } = require('./scripts/nativeSdks');

const UNLINKED = { platforms: { android: null, ios: null } };

module.exports = {
  dependencies: Object.fromEntries(omittedPackages.map((name) => [name, UNLINKED])),
};
