import parseForms from '@fastify/formbody';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { z } from 'zod';
import { CATEGORY_BIRTH_CONTROL_VALUE, REFILL_SLUG } from '#/constants/telehealth';
import type { ShippingAddress } from '#/records/orders';
import { findAccount, updateProfile } from '../accounts/accounts';
import { phoneNumber } from '../accounts/schemas';
import { findSessionByWebToken } from '../accounts/sessions';
import type { Db } from '../db/store';
import { originOf } from '../http/api';
import { HttpError, invalid, notFound, unauthorized } from '../http/errors';
import { html } from '../http/html';
import { id, idParams, optional, parse, text } from '../http/schemas';
import { appointmentsOf } from '../medical/appointments';
import { findOrder, ordersOf } from '../orders/orders';
import type { Order } from '../orders/tables';
import { currencySymbolOf, productsOf } from '../telehealth/catalogue';
import { addToCart, MAX_QUANTITY, readCart, setQuantity } from './cart';
import {
  checkOut,
  checkoutOf,
  findSameOrder,
  isRecent,
  openCartCheckout,
  readBill,
} from './checkouts';
import { offersOf } from './offers';
import {
  cartView,
  checkoutView,
  needsPhone,
  offersView,
  orderedView,
  productView,
  sendShopPage,
  thankYouView,
} from './views';

const shopQuery = z.object({
  jwt: text(500).default(''),
  redirectTo: optional(text(2_000)),
  'add-to-cart': optional(text(20)),
  checkout: optional(id),
  /** The codes that the cart listed when she pressed a button in it. */
  shown: text(2_000).default(''),
  again: optional(text(10)),
});

const quantityForm = z.object({
  code: text(20),
  quantity: z.coerce.number().int().min(0).max(MAX_QUANTITY),
});

const addressForm = z.object({
  address1: text(200).min(1, 'Please enter your street address'),
  city: text(100).min(1, 'Please enter your city'),
  postcode: text(12).min(1, 'Please enter your postal code'),
});
const addressAndPhoneForm = addressForm.extend({ phone: phoneNumber });
const typedForm = z.record(z.string(), z.string()).catch({});

/** Identifies the user by the `jwt` in the address, which every link of the shop passes on. */
async function visit(request: FastifyRequest) {
  const query = parse(shopQuery, request.query);
  const { db, now } = request.server.store.read();
  const { account } = (await findSessionByWebToken(db, query.jwt, now)) ?? {};
  if (!account) throw unauthorized();

  const { country = '' } = account.profile;
  const products = productsOf(country, account, originOf(request));
  return {
    db,
    now,
    query,
    products,
    accountId: account.id,
    country,
    phone: account.profile.phoneNumber,
    offers: products.flatMap(offersOf),
    currencySymbol: currencySymbolOf(country),
    link: (path: string, more?: Record<string, string>) =>
      `/shop${path}?${new URLSearchParams({ ...more, jwt: query.jwt })}`,
  };
}

type Visit = Awaited<ReturnType<typeof visit>>;
type PageHandler = (visitor: Visit, reply: FastifyReply) => Promise<unknown>;

/** Her profile has the number that counts, so that she can correct it there before a call. */
async function savePhone(db: Db, accountId: number, { phone }: ShippingAddress) {
  const account = phone && (await findAccount(db, accountId));
  if (account) await updateProfile(db, account, { phoneNumber: phone });
}

function requireOffer({ offers }: Visit, code: string) {
  const isOffered = offers.some(({ productCode }) => productCode === code);
  if (!isOffered) throw invalid('This item is not available at the moment');
}

/** The token goes along, so the target must be a page of this shop. */
function toShopAddress(redirectTo: string, origin: string, jwt: string) {
  const url = URL.parse(redirectTo, origin);
  if (url?.origin !== origin || !url.pathname.startsWith('/shop/')) throw notFound('This page');
  url.searchParams.set('jwt', jwt);
  return url.pathname + url.search;
}

export async function shopPages(server: FastifyInstance) {
  const { store } = server;
  server.register(parseForms);
  server.setErrorHandler((error, _, reply) => {
    if (!(error instanceof HttpError)) throw error;
    return sendShopPage(
      reply.status(error.status),
      'Sorry',
      html`<p role="alert">${error.message}.</p>`,
    );
  });

  /** Every page first follows `redirectTo` and `add-to-cart`. */
  const page = (path: string, handler: PageHandler) =>
    server.get(`/shop${path}`, async (request, reply) => {
      const visitor = await visit(request);
      const { jwt, redirectTo, 'add-to-cart': code } = visitor.query;
      if (redirectTo) return reply.redirect(toShopAddress(redirectTo, originOf(request), jwt));
      if (!code) return handler(visitor, reply);

      requireOffer(visitor, code);
      await store.write(async ({ db }) => addToCart(db, visitor.accountId, code));
      return reply.redirect(visitor.link(path === '/checkout/' ? path : '/my-cart'));
    });

  const toThankYou = (reply: FastifyReply, visitor: Visit, orderId: number) =>
    reply.redirect(visitor.link(`/order-received/${orderId}`), 303);

  page('/', async (visitor, reply) => reply.redirect(visitor.link('/my-cart')));

  page('/my-cart', async (visitor, reply) => {
    const { db, accountId, offers, query } = visitor;
    const items = await readCart(db, accountId, offers, query.shown.split(','));
    const [order] = items.length === 0 ? await ordersOf(db, accountId) : [];
    const ordered = order && isRecent(order, visitor.now) && orderedView(visitor, order);
    return sendShopPage(reply, 'Your cart', html`${cartView(visitor, items)}${ordered}`);
  });

  server.post('/shop/my-cart', async (request, reply) => {
    const visitor = await visit(request);
    const { code, quantity } = parse(quantityForm, request.body);
    requireOffer(visitor, code);
    await store.write(async ({ db }) => setQuantity(db, visitor.accountId, code, quantity));
    return reply.redirect(visitor.link('/my-cart', { shown: visitor.query.shown }), 303);
  });

  /** What she is checking out: her cart, unless the address names a booking's checkout. */
  async function toPurchase(visitor: Visit) {
    const { accountId, query } = visitor;
    const openCart = () => store.write(({ db }) => openCartCheckout(db, accountId));
    return { ...visitor, checkoutId: query.checkout ?? (await openCart()) };
  }
  type Purchase = Awaited<ReturnType<typeof toPurchase>>;

  const addressOf = ({ link, checkoutId }: Purchase, more?: object) =>
    link('/checkout/', { checkout: String(checkoutId), ...more });

  const sendOrdered = (reply: FastifyReply, purchase: Purchase, order: Order) => {
    const view = orderedView(purchase, order, addressOf(purchase, { again: 'yes' }));
    return sendShopPage(reply, 'You have just ordered this', view);
  };

  page('/checkout/', async (visitor, reply) => {
    const purchase = await toPurchase(visitor);
    // With its id, the address leads to the order once there is one.
    if (!visitor.query.checkout) return reply.redirect(addressOf(purchase));
    const bill = await readBill(visitor, purchase);
    if (bill.orderId) return toThankYou(reply, visitor, bill.orderId);
    if (bill.items.length === 0) return reply.redirect(visitor.link('/my-cart'));

    const orders = await ordersOf(visitor.db, visitor.accountId);
    const last = findSameOrder(orders, bill.items);
    if (last && isRecent(last, visitor.now) && !visitor.query.again) {
      return sendOrdered(reply, purchase, last);
    }
    // An address in the country that she has left is no place to send anything.
    const latest = orders.find(({ shipping }) => shipping.country === visitor.country);
    const lastOrder = Math.max(0, ...orders.map(({ id }) => id));
    const form = { ...latest?.shipping, phone: visitor.phone, lastOrder };
    return sendShopPage(reply, 'Checkout', checkoutView(visitor, bill, form));
  });

  server.post('/shop/checkout/', async (request, reply) => {
    const visitor = await visit(request);
    const purchase = await toPurchase(visitor);
    const bill = await readBill(visitor, purchase);
    const typed = typedForm.parse(request.body);
    // She may have saved another number since she opened the page.
    if (typed.phone === typed.savedPhone) typed.phone = visitor.phone ?? '';
    const showAgain = (error?: string) =>
      sendShopPage(reply.status(422), 'Checkout', checkoutView(visitor, bill, typed, error));

    const form = (needsPhone(bill) ? addressAndPhoneForm : addressForm).safeParse(typed);
    if (form.error) return showAgain(form.error.issues[0]?.message);
    const shipping: ShippingAddress = { ...form.data, country: visitor.country };
    const { orderId, other } = await store.write(async (context) => {
      const result = await checkOut(context, purchase, shipping, typed);
      if (result.orderId) await savePhone(context.db, visitor.accountId, shipping);
      return result;
    });
    if (other) return sendOrdered(reply, purchase, other);
    if (orderId) return toThankYou(reply, visitor, orderId);
    // Another tab has emptied the cart, or ordered something else from here.
    if (bill.items.length === 0 || bill.orderId) {
      return reply.redirect(visitor.link('/my-cart'), 303);
    }
    return showAgain('Your cart has changed. Please check it before you order');
  });

  page('/order-received/:id', async (visitor, reply) => {
    const { db, accountId } = visitor;
    const order = await findOrder(db, accountId, parse(idParams, reply.request.params).id);
    if (!order) throw notFound('This order');
    const checkout = await checkoutOf(db, order.id);
    const appointment = (await appointmentsOf(db, accountId)).get(order.id);
    // She may have changed her country since.
    const currencySymbol = currencySymbolOf(order.shipping.country);
    const view = thankYouView({ ...visitor, currencySymbol }, order, checkout, appointment?.notes);
    return sendShopPage(reply, 'Thank you', view);
  });

  page(`/${REFILL_SLUG}`, async (visitor, reply) => {
    const methods = visitor.products.filter(({ categories }) =>
      categories?.includes(CATEGORY_BIRTH_CONTROL_VALUE),
    );
    return sendShopPage(reply, 'Refill your birth control', offersView(visitor, methods));
  });

  page('/:slug', async (visitor, reply) => {
    const { slug } = parse(z.object({ slug: text(200) }), reply.request.params);
    const product = visitor.products.find((one) => one.slug === slug);
    if (!product) throw notFound('This product');
    return sendShopPage(reply, product.label, productView(visitor, product));
  });
}
