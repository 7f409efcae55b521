// A config plugin for builds without a push service: a free Apple account can't sign the entitlement.
const { withEntitlementsPlist } = require('expo/config-plugins');

module.exports = (config) =>
  withEntitlementsPlist(config, (project) => {
    delete project.modResults['aps-environment'];
    return project;
  });
