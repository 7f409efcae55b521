import { withStagingCredentials, withWebToken } from './webAccess';

jest.mock('#/platform/localServer', () => ({ localServer: 'http://localhost:4010' }));
jest.mock('#/platform/buildKeys', () => ({
  buildKeys: {
    STAGE: 'staging',
    APP_WEB_URL: 'https://app.nolu.test',
    SHOP_WEB_URL: 'https://shop.nolu.test/sg',
    USERNAME_STG_WEB: 'tester',
    PASSWORD_STG_WEB: 'p@ss',
  },
}));

const open = (url: string) => withStagingCredentials(withWebToken(url, 'a/b'));
const TOKEN = 'jwt=a%2Fb&isWebview=true';

test.each([
  ['https://app.nolu.test/my-cart', `https://tester:p%40ss@app.nolu.test/my-cart?${TOKEN}`],
  ['http://shop.nolu.test/a?b=1#c', `https://tester:p%40ss@shop.nolu.test/a?b=1&${TOKEN}#c`],
  ['http://localhost:4010/shop/a', `http://localhost:4010/shop/a?${TOKEN}`],
])('%s gets the token', (url, opened) => expect(open(url)).toBe(opened));

test.each([
  'https://other.test/app.nolu.test',
  'https://app.nolu.test.other.test/',
  'https://app.nolu.test@other.test/',
  'https://other.test\\@app.nolu.test/',
  'https://app.nolu.test:8443/',
  'http://localhost:40100/shop',
  'ftp://app.nolu.test/',
])('%s gets neither token nor credentials', (url) =>
  expect(open(url)).toBe(`${url}?isWebview=true`),
);
