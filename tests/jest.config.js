const { projects, testTimeout } = require('../jest.config');

/** The roads through the running app. `npm run roads` starts all that they need. */
module.exports = {
  testEnvironment: 'node',
  testMatch: ['<rootDir>/*.test.ts'],
  transform: projects[0].transform,
  testTimeout,
};
