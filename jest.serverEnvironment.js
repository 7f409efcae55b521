require('./jest.worker');

module.exports = require('jest-environment-node');
