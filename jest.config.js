const moduleNameMapper = {
  '^#/(.*)$': '<rootDir>/src/$1',
  '^immer$': '<rootDir>/node_modules/immer/dist/cjs/index.js',
  '^react-redux$': '<rootDir>/node_modules/react-redux/dist/cjs/index.js',
};

// The server draws its pictures with the app's .mjs tables.
const serverTransform = { '\\.mjs$': 'babel-jest' };

/** The whole app with one platform's files, against the real local server. */
function phoneProject(platform) {
  const { transform } = require(`jest-expo/${platform}/jest-preset`);
  const [pattern, [babel, options]] = Object.entries(transform).find(([, entry]) =>
    Array.isArray(entry),
  );
  return {
    displayName: platform,
    preset: `jest-expo/${platform}`,
    testEnvironment: '<rootDir>/e2e/phone/environment.js',
    testMatch: ['<rootDir>/e2e/phone/app.phone.ts'],
    clearMocks: true,
    setupFiles: ['<rootDir>/jest.setup.js', '<rootDir>/e2e/phone/nativeMocks.js'],
    transform: {
      [pattern]: [babel, { ...options, plugins: [require.resolve('./e2e/phone/importToRequire')] }],
    },
    moduleNameMapper,
  };
}

// App tests run with the phone preset and Node's fetch; server tests run in plain Node.
module.exports = {
  // Many tests start a seeded server, which can be slow on a busy machine.
  testTimeout: 20_000,
  // Freeing a worker's memory takes longer than Jest's 500 ms.
  workerGracefulExitTimeout: 10_000,
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo',
      testEnvironment: '<rootDir>/jest.environment.js',
      testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}'],
      setupFiles: ['<rootDir>/jest.setup.js'],
      transform: serverTransform,
      moduleNameMapper,
    },
    phoneProject('ios'),
    phoneProject('android'),
    {
      displayName: 'server',
      preset: 'jest-expo/node',
      transform: serverTransform,
      testMatch: ['<rootDir>/server/**/*.test.ts'],
    },
  ],
};
