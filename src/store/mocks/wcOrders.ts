import { ENDPOINTS } from '../endpoints';
import { cycle, type SampleSet } from './SampleSet';

const SHOP_API = 'https://shop.nolu.example.com/wp-json/wc/v3';
const CUSTOMER_ID = 321;
const ZERO = '0.00';
const HOUR_MS = 3_600_000;
const NEWEST = Date.parse('2026-03-18T02:00:00Z');

const PRODUCTS = [
  { name: 'Birth Control Pills', productId: 101, sku: 'BCP-21', price: 25 },
  { name: 'Intimate Wash', productId: 102, sku: 'WASH', price: 14 },
  { name: 'Daily Probiotic', productId: 103, sku: 'PROB-30', price: 32 },
  { name: 'At-home STI Test', productId: 104, sku: 'STI', price: 49 },
  { name: 'Teleconsultation', productId: 105, sku: 'CONSULT', price: 20 },
  { name: 'Birth Control Patches', productId: 106, sku: 'PATCH-3', price: 45 },
] as const;

const STANDARD = { methodTitle: 'Free standard delivery', instanceId: '1', fee: 0 };
const EXPRESS = { methodTitle: 'Express delivery', instanceId: '2', fee: 8 };

type Sample = {
  quantities: number[];
  delivery?: typeof STANDARD;
  isPaid?: boolean;
  isTransfer?: boolean;
  note?: string;
};

/** Newest first. */
const SAMPLES: Sample[] = [
  { quantities: [1], delivery: STANDARD, isPaid: true },
  { quantities: [1, 1], delivery: EXPRESS },
  { quantities: [1] },
  { quantities: [1, 1, 1, 1, 1, 1], delivery: STANDARD, note: 'Please leave it at the door' },
  { quantities: [8], delivery: STANDARD },
  { quantities: [1, 1, 1], delivery: EXPRESS, isPaid: true },
  { quantities: [1], isTransfer: true },
  { quantities: [1, 1], delivery: STANDARD },
  { quantities: [1], delivery: STANDARD },
  { quantities: [1, 1], delivery: EXPRESS },
];

const ADDRESS = {
  firstName: 'Mei',
  lastName: 'Tan',
  company: '',
  address1: '1 Sample Street',
  address2: '#01-01',
  city: 'Singapore',
  state: '',
  postcode: '000001',
  country: 'SG',
};
const NO_ADDRESS = Object.fromEntries(Object.keys(ADDRESS).map((key) => [key, '']));

const amount = (value: number) => value.toFixed(2);
const gmtTime = (ms: number) => new Date(ms).toISOString().slice(0, 19);
const shopTime = (ms: number) => gmtTime(ms + 8 * HOUR_MS);

function lineItem(id: number, quantity: number) {
  const { name, productId, sku, price } = cycle(PRODUCTS, id);
  const total = amount(price * quantity);
  return {
    id,
    name,
    productId,
    variationId: 0,
    quantity,
    taxClass: '',
    subtotal: total,
    subtotalTax: ZERO,
    total,
    totalTax: ZERO,
    taxes: [],
    metaData: [],
    sku,
    price,
    parentName: null,
  };
}

function shippingLine(id: number, delivery: typeof STANDARD, items: ReturnType<typeof lineItem>[]) {
  const value = items.map(({ name, quantity }) => `${name} &times; ${quantity}`).join(', ');
  return {
    id,
    methodTitle: delivery.methodTitle,
    methodId: 'flat_rate',
    instanceId: delivery.instanceId,
    total: amount(delivery.fee),
    totalTax: ZERO,
    taxes: [],
    metaData: [{ id, key: 'Items', value, displayKey: 'Items', displayValue: value }],
  };
}

function order({ quantities, delivery, isPaid, isTransfer, note = '' }: Sample, index: number) {
  const id = 4_990 - index * 37;
  const created = NEWEST - index * 50 * HOUR_MS;
  const modified = created + HOUR_MS;
  const lineItems = quantities.map((quantity, line) => lineItem(id * 10 + line, quantity));
  const fee = delivery?.fee ?? 0;
  return {
    id,
    parentId: 0,
    status: isPaid ? 'processing' : 'cancelled',
    currency: 'SGD',
    version: '5.1.0',
    pricesIncludeTax: false,
    dateCreated: shopTime(created),
    dateModified: shopTime(modified),
    discountTotal: ZERO,
    discountTax: ZERO,
    shippingTotal: amount(fee),
    shippingTax: ZERO,
    cartTax: ZERO,
    total: amount(lineItems.reduce((sum, { price, quantity }) => sum + price * quantity, fee)),
    totalTax: ZERO,
    customerId: CUSTOMER_ID,
    orderKey: `wc_order_sampleKey${id}`,
    billing: { ...ADDRESS, email: 'mei@example.com', phone: '60000000' },
    shipping: delivery ? ADDRESS : NO_ADDRESS,
    paymentMethod: isTransfer ? 'bank_transfer' : 'card',
    paymentMethodTitle: isTransfer ? 'Bank transfer' : 'Credit or debit card',
    transactionId: isPaid ? String(id).repeat(5) : '',
    customerIpAddress: '192.0.2.1',
    customerUserAgent: 'Mozilla/5.0',
    createdVia: 'checkout',
    customerNote: note,
    dateCompleted: null,
    datePaid: isPaid ? shopTime(modified) : null,
    cartHash: id.toString(16).repeat(8),
    number: String(id),
    metaData: [
      { id: id * 10, key: 'is_vat_exempt', value: 'no' },
      { id: id * 10 + 1, key: 'order_source', value: 'app' },
    ],
    lineItems,
    taxLines: [],
    shippingLines: delivery ? [shippingLine(id * 10 + lineItems.length, delivery, lineItems)] : [],
    feeLines: [],
    couponLines: [],
    refunds: [],
    dateCreatedGmt: gmtTime(created),
    dateModifiedGmt: gmtTime(modified),
    dateCompletedGmt: null,
    datePaidGmt: isPaid ? gmtTime(modified) : null,
    currencySymbol: '$',
    links: {
      self: [{ href: `${SHOP_API}/orders/${id}` }],
      collection: [{ href: `${SHOP_API}/orders` }],
      customer: [{ href: `${SHOP_API}/customers/${CUSTOMER_ID}` }],
    },
  };
}

export const wcOrders: SampleSet = { [ENDPOINTS.WC_ORDERS]: { get: SAMPLES.map(order) } };
