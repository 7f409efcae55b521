import type { RecordId } from '#/store/schema';

type Amount =
  | 'discountTotal'
  | 'discountTax'
  | 'shippingTotal'
  | 'shippingTax'
  | 'cartTax'
  | 'total'
  | 'totalTax';

/** An order in the web shop. */
export type WcOrder = Partial<Record<Amount, string | number>> & {
  id: RecordId;
  status: string;
  parentId?: RecordId;
  customerId?: RecordId;
  orderKey?: string;
  version?: string;
  currency?: string;
  pricesIncludeTax?: boolean;
  dateCreated?: string;
  dateModified?: string;
  /** Among others the app's own order number, under "app-order-id". */
  metaData?: { key: string; value: string }[];
};

/** A step of an order's delivery; an active one has been reached. */
export type DeliveryStep = { label: string; description: string; isActive: boolean };

export type ShippingAddress = {
  address1?: string;
  address2?: string;
  city?: string;
  state?: string;
  postcode?: string;
};

/** One order, as its status page shows it. */
export type WcOrderDetail = {
  id: number;
  date_created: string;
  statusTracking?: DeliveryStep[];
  shipping?: ShippingAddress;
};
