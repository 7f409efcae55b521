import type { AnswerMap, LastPurchase, MedicalQuestionnaireItem } from '#/records/medical';
import type { OrderItem } from '../../orders/tables';

/** The minutes of an appointment with a doctor or pharmacist; null for a sample collection. */
export type SlotTime = 5 | 10 | 30 | null;

/** What follows a submission: an appointment, if one is needed, and what the checkout charges. */
export type Outcome = {
  booking: boolean;
  slotTime: SlotTime;
  items: OrderItem[];
  shippingFee?: number;
  /** For how long after her answers an appointment surely helps, and for how long it may. Any time by default. */
  helpsForHours?: [surely: number, perhaps: number];
};

/** What the shop knows of the user's birth control. */
export type PurchaseHistory = {
  lastPurchase?: LastPurchase;
  hasOldPrescription: boolean;
  /** The call about her first order is still to come. */
  isUnreviewed?: boolean;
};

export type MedicalService = {
  entries: (history: PurchaseHistory) => MedicalQuestionnaireItem[];
  outcome: (answers: AnswerMap, history: PurchaseHistory, age: number) => Outcome;
};

const CONSULTATION_FEE = 20;

export const item = (name: string, price: number, productCode?: string | number): OrderItem => ({
  productCode: productCode?.toString(),
  name,
  price,
  quantity: 1,
});

export const call = (name: string, price = 0): OrderItem => ({
  ...item(name, price),
  kind: 'call',
});

/** A paid video call, with whatever else she has ordered. */
export const consultation = (name: string, ...extras: OrderItem[]): Outcome => ({
  booking: true,
  slotTime: 10,
  items: [call(name, CONSULTATION_FEE), ...extras],
});
