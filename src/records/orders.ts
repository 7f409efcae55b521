import type { RecordId } from './RecordId';

type Amount =
  | 'discountTotal'
  | 'discountTax'
  | 'shippingTotal'
  | 'shippingTax'
  | 'cartTax'
  | 'total'
  | 'totalTax';

/** A call or a test that was booked with an order. */
export type Appointment = {
  title: string;
  startTime: string;
  endTime: string;
  /** How it reaches her and what to have ready. */
  notes: string[];
};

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
  appointment?: Appointment;
};

/** A step of an order, up to its delivery; an active one has been reached. */
export type DeliveryStep = { label: string; description: string; isActive: boolean };

export type ShippingAddress = {
  address1?: string;
  address2?: string;
  city?: string;
  state?: string;
  postcode?: string;
  country?: string;
  phone?: string;
};

/** One order, as its status page shows it. */
export type WcOrderDetail = {
  id: number;
  date_created: string;
  statusTracking?: DeliveryStep[];
  shipping?: ShippingAddress;
  appointment?: Appointment;
};
