import process from 'node:process';

test.each([
  [{ NODE_ENV: 'production' }, undefined],
  [{ NODE_ENV: 'development', STAGE: 'production' }, undefined],
  [{ NODE_ENV: 'production', STAGE: 'staging' }, 'secret'],
  [{ NODE_ENV: 'development' }, 'secret'],
] as const)('a build with %j gets the password of the staging web hosts: %s', (env, password) => {
  jest.replaceProperty(process, 'env', { ...env, PASSWORD_STG_WEB: 'secret' });
  jest.isolateModules(() => {
    const { default: config } =
      jest.requireActual<typeof import('../../app.config')>('../../app.config');
    expect(config.extra?.env.PASSWORD_STG_WEB).toBe(password);
  });
});
