const [{ transform }] = require('../jest.config').projects;

/** The roads through the running app. `npm run roads` starts all that they need. */
module.exports = {
  testEnvironment: 'node',
  testMatch: ['<rootDir>/*.test.ts'],
  transform,
  testTimeout: 60_000,
};
