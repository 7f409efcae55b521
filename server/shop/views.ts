import type { FastifyReply } from 'fastify';
import type { ShippingAddress } from '#/records/orders';
import { appLink } from '../http/appLinks';
import { formError, type Html, html, sendPage } from '../http/html';
import { hasTest, miniPillAdvice, needsContact } from '../orders/progress';
import type { Order, OrderItem } from '../orders/tables';
import type { CatalogueProduct } from '../telehealth/types';
import { MAX_QUANTITY } from './cart';
import { type Bill, contentsOf } from './checkouts';
import { isSoldOut, offersOf } from './offers';

/** What every page needs to know of its visitor. */
export type Visitor = {
  /** The address of another shop page, with her token. */
  link: (path: string, query?: Record<string, string>) => string;
  country: string;
  currencySymbol: string;
  /** The number in her profile. */
  phone?: string;
};

const STYLE = html`<style>
  main > svg { margin-bottom: 20px; }
  img { display: block; width: 100%; margin: 16px 0; border-radius: 16px; }
  .card { margin: 16px 0; padding: 4px 16px; border-radius: 16px; background: #fff; box-shadow: 2px 0 5px rgba(44, 65, 66, 0.1); }
  .line { display: flex; flex-wrap: wrap; justify-content: flex-end; align-items: center; gap: 12px; margin: 0; padding: 12px 0; }
  .line + .line { border-top: 1px solid rgba(58, 79, 92, 0.2); }
  .line > :first-child { flex: 1 1 5.5rem; }
  .line small { display: block; color: #586869; }
  .line button, .line .button { width: auto; min-width: 44px; padding: 12px; white-space: nowrap; }
  .quantity { display: flex; align-items: center; gap: 12px; }
  .quiet { background: #eef5f4; color: #457672; }
  .quiet:disabled { opacity: 0.4; }
  :is(button, .button, .checkout) + .button { margin-top: 12px; border: 1px solid #457672; background: none; }
  .checkout { display: flex; flex-direction: column; min-height: calc(100vh - 20px); }
  .checkout .last { margin-top: auto; }
  .notice { margin: 24px 0 0; font-size: 0.75rem; text-align: center; }
</style>`;

export const sendShopPage = (reply: FastifyReply, title: string, content: Html) =>
  sendPage(
    reply,
    title,
    html`${STYLE}${content}
      <p class="notice">This is a local shop for trying Nolu. It takes no payment and sends nothing.</p>`,
  );

const money = ({ currencySymbol }: Visitor, amount: number) => currencySymbol + amount.toFixed(2);

type Amounts = { items: OrderItem[]; shippingFee?: number };

const totalOf = ({ items, shippingFee = 0 }: Amounts) =>
  items.reduce((sum, { price, quantity }) => sum + price * quantity, shippingFee);

const totalLine = (visitor: Visitor, bill: Amounts) =>
  html`<div class="line"><b>Total</b><b>${money(visitor, totalOf(bill))}</b></div>`;

const nameOf = ({ name, quantity }: OrderItem) => (quantity > 1 ? `${name} × ${quantity}` : name);

const billCard = (visitor: Visitor, bill: Amounts) => html`
  <div class="card">
    ${bill.items.map(
      (item) => html`
        <div class="line"><span>${nameOf(item)}</span><span>${money(visitor, item.price * item.quantity)}</span></div>`,
    )}
    ${bill.shippingFee ? html`<div class="line"><span>Delivery</span><span>${money(visitor, bill.shippingFee)}</span></div>` : ''}
    ${totalLine(visitor, bill)}
  </div>`;

export function offersView(visitor: Visitor, products: CatalogueProduct[]) {
  const offers = products.flatMap(offersOf);
  if (offers.length === 0) {
    return products.length > 0 && products.every(isSoldOut)
      ? html`<p><b>Out of stock.</b> Please look again in a few days.</p>`
      : html`<p>A doctor needs to know a little about you first. Please start this service in the app.</p>`;
  }
  return html`<div class="card">${offers.map(
    ({ productCode, name, price }) => html`
      <div class="line">
        <span>${name}<small>${money(visitor, price)}</small></span>
        <a class="button" aria-label="Add to cart: ${name}" href="${visitor.link('/my-cart', { 'add-to-cart': productCode })}">Add to cart</a>
      </div>`,
  )}</div>`;
}

export const productView = (visitor: Visitor, product: CatalogueProduct) => html`
  ${product.images?.[0] && html`<img src="${product.images[0]}" alt="" />`}
  <p>${product.description}</p>
  ${offersView(visitor, [product])}`;

export function cartView(visitor: Visitor, items: OrderItem[]) {
  if (items.length === 0)
    return html`<p>Your cart is empty. What you add in Nolu waits for you here.</p>`;
  const shown = items.map(({ productCode }) => productCode).join();
  return html`
    <div class="card">
      ${items.map(
        ({ productCode, name, price, quantity }) => html`
          <form class="line" data-in-place method="post" action="${visitor.link('/my-cart', { shown })}">
            <span>${name}<small>${money(visitor, price)} each</small></span>
            <span class="quantity">
              <button class="quiet" name="quantity" value="${quantity - 1}" aria-label="One less: ${name}" aria-describedby="quantity-${productCode}" ${quantity === 0 && 'disabled'}>−</button>
              <b id="quantity-${productCode}">${quantity}</b>
              <button class="quiet" name="quantity" value="${quantity + 1}" aria-label="One more: ${name}" aria-describedby="quantity-${productCode}" ${quantity >= MAX_QUANTITY && 'disabled'}>+</button>
            </span>
            <input type="hidden" name="code" value="${productCode}" />
          </form>`,
      )}
      ${totalLine(visitor, { items })}
    </div>
    ${items.some(({ quantity }) => quantity > 0) && html`<a class="button" href="${visitor.link('/checkout/')}">Go to checkout</a>`}`;
}

export const needsPhone = (bill: Bill) => Boolean(bill.note) || needsContact(bill);

type CheckoutForm = ShippingAddress & {
  /** The highest id among her orders when she opened the page. */
  lastOrder?: number | string;
};

/** Not `maxlength`, which would cut a pasted text without a word. */
const upTo = (length: number) => html`pattern=".{0,${length}}" title="Up to ${length} characters"`;

/** "Place order" starts below the window, so that no press meant for the page before can reach it. */
export const checkoutView = (
  visitor: Visitor,
  bill: Bill,
  form: CheckoutForm,
  error?: string,
) => html`
  <form class="checkout" method="post" data-draft="${visitor.country}-${form.lastOrder}-">
    ${formError(error)}
    ${billCard(visitor, bill)}
    ${bill.note && html`<p>${bill.note}</p>`}
    ${bill.items.every(({ kind }) => kind) && html`<p>We need your address for the bill and for anything that the doctor prescribes. ${bill.note && hasTest(bill) && 'Your sample is collected at the place that you have chosen.'}</p>`}
    <label>Street address<input name="address1" value="${form.address1}" autocomplete="address-line1" ${upTo(200)} required /></label>
    <label>City<input name="city" value="${form.city}" autocomplete="address-level2" ${upTo(100)} required /></label>
    <label>Postal code<input name="postcode" value="${form.postcode}" autocomplete="postal-code" ${upTo(12)} required /></label>
    ${needsPhone(bill) && html`<label>Phone number, so that we can reach you<input name="phone" type="tel" value="${form.phone}" autocomplete="tel" ${upTo(30)} required /></label><input type="hidden" name="savedPhone" value="${visitor.phone}" />`}
    <div class="card last">${totalLine(visitor, bill)}</div>
    <input type="hidden" name="contents" value="${contentsOf(bill)}" />
    <input type="hidden" name="lastOrder" value="${form.lastOrder}" />
    <button>Place order</button>
  </form>
  ${bill.isCart && html`<a class="button quiet" href="${visitor.link('/my-cart')}">Change your cart</a>`}
  <script>
    // What she types outlasts a change of her cart, but not a newer order, phone number or country. The page's address
    // names her and this checkout.
    const keyOf = ({ name, form }) =>
      location.search + form.dataset.draft + name + (name === 'phone' ? form.savedPhone.value : '');
    for (const input of document.querySelectorAll('label input')) {
      input.value = sessionStorage.getItem(keyOf(input)) ?? input.value;
    }
    addEventListener('input', ({ target }) => sessionStorage.setItem(keyOf(target), target.value));
  </script>`;

/** `again` is the address of the checkout: what she is about to order may differ in its quantities. */
export const orderedView = ({ link }: Visitor, { id, items }: Order, again?: string) => html`
  <p>We have received your order #${id}: ${items.map(nameOf).join('; ')}.</p>
  <a class="button" href="${link(`/order-received/${id}`)}">See this order</a>
  ${again && html`<a class="button quiet" href="${again}">Place another order</a>`}`;

export const thankYouView = (
  visitor: Visitor,
  order: Order,
  checkout?: Pick<Bill, 'note' | 'shippingFee'>,
  more: string[] = [],
) => html`
  <p>We have received your order #${order.id}. ${miniPillAdvice(order)}</p>
  ${billCard(visitor, { ...checkout, items: order.items })}
  ${
    checkout?.note &&
    html`<div class="card">
      <div class="line"><b>${checkout.note}</b></div>
      ${more.map((line) => html`<div class="line"><span>${line}</span></div>`)}
    </div>`
  }
  <a class="button" href="${appLink(`current_order_status?orderNumber=${order.id}`)}">Track your order</a>
  <a class="button quiet" href="${appLink('orderHistory?selectedCategory=Orders')}">See all your orders</a>`;
