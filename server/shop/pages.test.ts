import type { WcOrder, WcOrderDetail } from '#/records/orders';
import { findSessionByWebToken } from '../accounts/sessions';
import type { OrderItem } from '../orders/tables';
import { supplementsOf } from '../telehealth/supplements';
import { openServer, type TestServer } from '../testServer';
import { addHours } from '../time/days';
import { createCheckout } from './checkouts';
import { offersOf } from './offers';

const ADDRESS = { address1: '5 Fern Road', city: 'Singapore', postcode: '100005' };
const STORED_ADDRESS = { ...ADDRESS, country: 'SG' };
const PROBIOTIC = '31021';
/** What the checkout page sends for one Probiotic. */
const ONE = { ...ADDRESS, contents: `${PROBIOTIC}:1:30` };

let server: TestServer;
beforeEach(async () => {
  server = await openServer('patch@nolu.test');
});
afterEach(() => server.close());

const shop = (path: string, payload?: object, jwt = server.wpToken) =>
  server.inject({
    method: payload ? 'POST' : 'GET',
    url: `/shop${path}${path.includes('?') ? '&' : '?'}jwt=${jwt}`,
    payload,
  });

const orders = async () => (await server.request<WcOrder[]>('GET', '/wp-json/wc/orders')).data;

/** The address to which the checkout of her cart leads. */
async function startCheckout() {
  const { headers } = await shop('/checkout/');
  return String(headers.location).replace(/^\/shop|&jwt=.*/g, '');
}

/** What the browser sends with her address from a page of the checkout. */
const hiddenFieldsOf = ({ body }: { body: string }) =>
  Object.fromEntries(
    [...body.matchAll(/type="hidden" name="(.*?)" value="(.*?)"/g)].map(([, name, value]) => [
      name,
      value,
    ]),
  );

const book = (name = 'Acne Consult', kind?: OrderItem['kind']) =>
  server.store.write(async ({ db, now }) => {
    const signedIn = await findSessionByWebToken(db, server.wpToken, now);
    const items = [{ name, price: 20, quantity: 1, kind }];
    const accountId = signedIn?.account.id ?? 0;
    const { checkoutURL } = await createCheckout(db, '', { accountId, items, shippingFee: 5 });
    return checkoutURL.replace('/shop', '');
  });

test('a cart becomes one order, whose steps follow its status', async () => {
  await shop(`/my-cart?add-to-cart=${PROBIOTIC}`);
  await shop('/my-cart', { code: PROBIOTIC, quantity: 3 });
  const path = await startCheckout();
  expect((await shop(path)).body).toContain('<b>$90.00</b>');
  const form = { ...ADDRESS, contents: `${PROBIOTIC}:3:30` };
  await Promise.all([shop(path, form), shop(path, form)]);

  const [order, ...others] = await orders();
  expect(others).toEqual([]);
  expect(order?.metaData).toEqual([{ key: 'app-order-id', value: expect.stringMatching(/^NL-/) }]);
  const received = (await shop(`/order-received/${order?.id}`)).body;
  expect(received).toMatch(/Daily Probiotic, 30 capsules × 3.*<b>\$90\.00<\/b>/s);
  await server.desk('order-status', { orderId: order?.id, status: 'shipped' });
  const { data } = await server.request<WcOrderDetail>('GET', `/wp-json/wc/orders/${order?.id}`);
  expect(data.shipping).toEqual(STORED_ADDRESS);
  expect(data.statusTracking?.map(({ isActive }) => isActive)).toEqual([true, true, false]);
});

test.each([
  ['NL-2041', ['NL-2041']],
  ['#nl 1876', ['NL-1876']],
  ['Order #1', ['NL-2041']],
  ['Order #2 (#NL-1876)', ['NL-1876']],
  ['daily probiotic', ['NL-2041']],
  ['levonorgestrel', ['NL-1876', 'NL-1542']],
  ['completed', ['NL-1876', 'NL-1542']],
  ['NL-9999', []],
])('the search "%s" finds the orders %j', async (q, numbers) => {
  const pill = await server.signIn('pill@nolu.test');
  const path = `/wp-json/wc/orders?q=${encodeURIComponent(q)}`;
  const { data } = await pill.request<WcOrder[]>('GET', path);
  expect(data.map(({ metaData }) => metaData?.[0]?.value)).toEqual(numbers);
});

test('an older page orders nothing but what it showed', async () => {
  await shop(`/my-cart?add-to-cart=${PROBIOTIC}`);
  const path = await startCheckout();
  await shop('/my-cart', { code: PROBIOTIC, quantity: 2 });
  const { body } = await shop(path, { ...ONE, address1: '9 Moss Road' });
  expect(body).toMatch(/Your cart has changed.*9 Moss Road.*\$60\.00/s);
  expect(await orders()).toEqual([]);

  await shop('/my-cart', { code: PROBIOTIC, quantity: 0 });
  expect((await shop(path, ONE)).headers.location).toContain('/my-cart');
  expect(await orders()).toEqual([]);
});

test('a booking becomes one order and leaves the cart alone', async () => {
  await shop(`/my-cart?add-to-cart=${PROBIOTIC}`);
  const path = await book();
  expect((await shop(path)).body).toContain('<b>$25.00</b>');
  await Promise.all([shop(path, ADDRESS), shop(path, ADDRESS)]);
  expect(await orders()).toHaveLength(1);
  expect((await shop('/my-cart')).body).toContain('Daily Probiotic');
});

test('after a lost response, placing the order again leads to its confirmation', async () => {
  await shop(`/my-cart?add-to-cart=${PROBIOTIC}`);
  for (const path of [await startCheckout(), await book()]) {
    const first = await shop(path, ONE);
    expect(first.headers.location).toContain('/order-received/');
    expect((await shop(path, ONE)).headers.location).toBe(first.headers.location);
    expect((await shop(path)).headers.location).toBe(first.headers.location);
  }
  expect(await orders()).toHaveLength(2);
});

test('a checkout starts with the address and the phone number that she has given last', async () => {
  await shop(await book('Acne Consult', 'call'), { ...ADDRESS, phone: '+6581234567' });
  await shop(await book('Levonorgestrel pill'), { ...ADDRESS, address1: '9 Moss Road' });
  const path = await book('Hair Loss Consult', 'call');
  const { body } = await shop(path);
  expect(body).toContain('value="9 Moss Road"');
  expect(body).toContain('value="+6581234567"');

  await server.request('PUT', '/user/me', { phoneNumber: '+6591234567' });
  expect((await shop(path)).body).toContain('value="+6591234567"');
  // An older page, with an error in it.
  const old = { ...ADDRESS, phone: '+6581234567', savedPhone: '+6581234567', city: ' ' };
  expect((await shop(path, old)).body).toContain('value="+6591234567"');

  await server.request('PUT', '/user/countries', { country: 'PH' });
  expect((await shop(path)).body).not.toContain('Moss Road');
});

test('an address that she corrects after a lost response is where the order goes', async () => {
  const corrected = { ...STORED_ADDRESS, address1: '9 Moss Road' };
  const path = await book();
  await shop(path, ADDRESS);
  await shop(path, corrected);
  const [order] = await orders();
  const shipping = async () =>
    (await server.request<WcOrderDetail>('GET', `/wp-json/wc/orders/${order?.id}`)).data.shipping;
  expect(await shipping()).toEqual(corrected);

  await server.desk('order-status', { orderId: order?.id, status: 'shipped' });
  await shop(path, ADDRESS);
  expect(await shipping()).toEqual(corrected);
});

test('who has just ordered the same is told so before she orders it again', async () => {
  await shop(await book(), ADDRESS);
  const [order] = await orders();
  const again = await book();
  expect((await shop(again)).body).toContain(`We have received your order #${order?.id}: `);
  expect((await shop(again)).body).not.toContain('Place order');
  expect((await shop(`${again}&again=yes`)).body).toContain('Place order');
  expect((await shop('/my-cart')).body).toContain(`We have received your order #${order?.id}: `);
});

test('the same, open in two tabs, is ordered once, and again only if she says so', async () => {
  const [first, second] = [await book(), await book()];
  const pages = [await shop(first), await shop(second)] as const;
  await shop(first, { ...ADDRESS, ...hiddenFieldsOf(pages[0]) });
  await server.desk('clock', { now: addHours(server.store.read().now, 3).toISOString() });
  const corrected = await shop(second, { ...ADDRESS, city: ' ', ...hiddenFieldsOf(pages[1]) });
  const { body } = await shop(second, { ...ADDRESS, ...hiddenFieldsOf(corrected) });
  expect(body).toContain('You have just ordered this');
  expect(await orders()).toHaveLength(1);

  const again = `${second}&again=yes`;
  await shop(again, { ...ADDRESS, ...hiddenFieldsOf(await shop(again)) });
  expect(await orders()).toHaveLength(2);
});

test('a checkout page does not take what another tab has ordered from there for its own', async () => {
  await shop(`/my-cart?add-to-cart=${PROBIOTIC}`);
  const path = await startCheckout();
  const opened = await shop(path);
  await shop('/my-cart', { code: PROBIOTIC, quantity: 0 });
  await shop('/my-cart?add-to-cart=31001');
  await shop(path, { ...ADDRESS, ...hiddenFieldsOf(await shop(path)) });
  const late = await shop(path, { ...ADDRESS, city: 'Elsewhere', ...hiddenFieldsOf(opened) });
  expect(late.headers.location).toContain('/my-cart');
  const [order] = await orders();
  const { data } = await server.request<WcOrderDetail>('GET', `/wp-json/wc/orders/${order?.id}`);
  expect(data.shipping).toEqual(STORED_ADDRESS);
});

test('an old order of what another tab has put into her cart is not taken for a new one', async () => {
  await shop(`/my-cart?add-to-cart=${PROBIOTIC}`);
  await shop(await startCheckout(), ONE);
  await server.desk('clock', { now: addHours(server.store.read().now, 24 * 30).toISOString() });

  await shop('/my-cart?add-to-cart=31001');
  const path = await startCheckout();
  const opened = await shop(path);
  await shop('/my-cart', { code: '31001', quantity: 0 });
  await shop(`/my-cart?add-to-cart=${PROBIOTIC}`);
  const changed = await shop(path, { ...ADDRESS, ...hiddenFieldsOf(opened) });
  expect(changed.body).toContain('Your cart has changed');
  await shop(path, { ...ADDRESS, ...hiddenFieldsOf(changed) });
  expect(await orders()).toHaveLength(2);
});

test.each([
  ['Desogestrel mini pill, 3 packs', true],
  ['Levonorgestrel pill, 3 packs', false],
])('whoever orders %s is told to change her method: %s', async (name, isTold) => {
  const path = await book(name);
  await shop(path, ADDRESS);
  const [order] = await orders();
  const { data } = await server.request<WcOrderDetail>('GET', `/wp-json/wc/orders/${order?.id}`);
  const told = /choose .{1,5}Mini Pill.{1,5} as your method/;
  expect(told.test(data.statusTracking?.at(-1)?.description ?? '')).toBe(isTold);
  expect(told.test((await shop(`/order-received/${order?.id}`)).body)).toBe(isTold);
});

test('an incomplete address places no order, and what was typed comes back escaped', async () => {
  const response = await shop(await book(), { ...ADDRESS, address1: '"><b>', postcode: ' ' });
  expect(response.statusCode).toBe(422);
  expect(response.body).toContain('value="&#34;&#62;&#60;b&#62;"');
  expect(await orders()).toEqual([]);
});

test('a large pack costs less than as many small ones', () => {
  const unitPrices = new Map<string, number>();
  for (const { name, price } of supplementsOf('').flatMap(offersOf)) {
    const [, product = name, count = 1] = /^(.*), (\d+) /.exec(name) ?? [];
    const unitPrice = price / Number(count);
    expect(unitPrice).toBeLessThan(unitPrices.get(product) ?? Number.POSITIVE_INFINITY);
    unitPrices.set(product, unitPrice);
  }
});

test.each([
  ['a pill', '52001', ['Order received', 'Call from a doctor', 'On its way', 'Delivered']],
  ['a consultation', '52004', ['Order received', 'Call from a doctor']],
  ['a supplement', '52006', ['Order received', 'On its way', 'Delivered']],
])('the steps of an order from the Philippines: %s', async (_, code, steps) => {
  const { request, wpToken } = await server.signIn('ph@nolu.test');
  await shop(`/my-cart?add-to-cart=${code}`, undefined, wpToken);
  const { headers } = await shop('/checkout/', undefined, wpToken);
  const { body } = await server.inject(String(headers.location));
  expect(body.includes('name="phone"')).toBe(steps.includes('Call from a doctor'));
  const contents = /name="contents" value="(.*?)"/.exec(body)?.[1];
  const payload = { ...ADDRESS, phone: '+63 2 8123 4567', contents };
  await server.inject({ method: 'POST', url: String(headers.location), payload });
  const [order] = (await request<WcOrder[]>('GET', '/wp-json/wc/orders')).data;
  const { data } = await request<WcOrderDetail>('GET', `/wp-json/wc/orders/${order?.id}`);
  expect(data.statusTracking?.map(({ label }) => label)).toEqual(steps);
});

test.each([
  ['an item that is out of stock', '/my-cart?add-to-cart=31031', 422],
  ["another country's item", '/checkout/?add-to-cart=52001', 422],
  ['a redirect to another host', '/?redirectTo=https://other.test/shop/', 404],
  ['a redirect without a scheme', '/?redirectTo=//other.test/shop/', 404],
  ['an unknown product', '/no-such-product', 404],
])('%s is refused', async (_, path, status) => expect((await shop(path)).statusCode).toBe(status));

test("another user's booking and order are not found, and a wrong token opens nothing", async () => {
  const path = await book();
  const other = await server.signIn('pill@nolu.test');
  expect((await shop(path, undefined, other.wpToken)).statusCode).toBe(404);
  expect((await shop(path, ADDRESS, other.wpToken)).statusCode).toBe(404);
  expect((await shop(path, ADDRESS, server.token)).statusCode).toBe(401);

  await shop(path, ADDRESS);
  const [order] = await orders();
  expect((await other.request('GET', `/wp-json/wc/orders/${order?.id}`)).status).toBe(404);
  expect((await shop(`/order-received/${order?.id}`, undefined, other.wpToken)).statusCode).toBe(
    404,
  );
});
