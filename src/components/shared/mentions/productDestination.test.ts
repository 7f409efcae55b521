import type { CommunityProduct } from '#/records/community';
import { getCardDestination, getChipDestination } from './productDestination';

const product = (fields: Partial<CommunityProduct>): CommunityProduct => ({
  productKey: 'own',
  name: 'Product',
  icon: 'uti',
  countryCode: 'SG',
  ...fields,
});

const webView = (webViewLink: string) =>
  product({ productKeys: { SG: { key: 'shop', type: 'web-view' } }, webViewLink });

const chat = product({ productKeys: { SG: { key: 'doctor-chat' } } });
const page = product({ productKeys: { SG: { key: 'uti', type: 'page' } } });
const tests = product({ productKeys: { PH: { key: 'Tests', type: 'category' } } });
const phPill = product({ countryCode: 'PH', categories: ['Birth Control'] });
const pills = product({ productKeys: { PH: { key: 'Birth Control', type: 'category' } } });
const phWebView = product({ productKeys: { PH: { key: 'Shop', type: 'web-view' } } });

test.each([
  ['the doctor chat', 'SG', chat, { to: 'doctorChat' }],
  ['the doctor chat', 'US', chat, { to: 'doctorChat' }],
  ['a page', 'SG', page, { to: 'page', productKey: 'uti' }],
  ['a Singapore page', 'PH', page, { to: 'notAvailable' }],
  ['a page', 'US', page, { to: 'notAvailable' }],
  ['a local product without entries', 'SG', product({}), { to: 'page', productKey: 'own' }],
  ['a foreign product', 'SG', product({ countryCode: 'PH' }), { to: 'notAvailable' }],
  ['a category', 'PH', tests, { to: 'category', category: 'Tests' }],
  ['a Philippine pill', 'SG', phPill, { to: 'page', productKey: 'sg-birth-control-pills' }],
  ['a Philippine pill', 'PH', phPill, { to: 'category', category: 'Birth Control' }],
  ['the pills', 'PH', pills, { to: 'category', category: 'Birth Control' }],
  ['a web link', 'SG', webView('https://a.example'), { to: 'link', url: 'https://a.example' }],
  ['a script link', 'SG', webView('javascript:alert(1)'), { to: 'nowhere' }],
  ['a web link', 'PH', phWebView, { to: 'nowhere' }],
  ['an unknown product', 'SG', undefined, { to: 'notAvailable' }],
])('the card of %s in %s', (_, country, record, destination) => {
  expect(getCardDestination(record, country)).toEqual(destination);
});

test.each([
  ['SG', webView('https://a.example'), { to: 'page', productKey: 'shop' }],
  ['PH', phWebView, { to: 'category', category: 'Shop' }],
  ['US', page, { to: 'nowhere' }],
])('a chip in %s', (country, record, destination) => {
  expect(getChipDestination(record, country)).toEqual(destination);
});
