import { createAction, createSelector, createSlice } from '@reduxjs/toolkit';
import type {
  CreditCheckout,
  PaymentMethod,
  PaymentResult,
  TransactionId,
} from '#/records/doctorChats';
import { DOCTOR_CHATS_ENDPOINT } from '#/store/endpoints';
import { registerSlice } from '#/store/registerSlice';
import type { RootState } from '#/store/state';
import { type OfDraft, ThunkApi } from '#/store/ThunkApi';

type Products = { id: number; quantity: 1 }[];
type Transaction<Extra = object> = OfDraft & {
  orderId: number;
  data: { transactionId: TransactionId } & Extra;
};

const api = new ThunkApi('payment');
const raw = { withoutNormalize: true } as const;

export const fetchPaymentMethod = api.fetch<object, PaymentMethod[]>(
  DOCTOR_CHATS_ENDPOINT.PAYMENT_METHOD,
  'methods',
  raw,
);
export const checkoutPurchaseCredit = api.post<{ data: { products: Products } }, CreditCheckout>(
  DOCTOR_CHATS_ENDPOINT.CREDIT_CHECKOUT,
  'cart',
  { ...raw, fixedData: { note: '' } },
);

/** Creates a new order on every call. */
export const createPayment = api.post<
  { data: { paymentMethod: string; products: Products } },
  PaymentResult
>(DOCTOR_CHATS_ENDPOINT.CREATE_PAYMENT, 'createPayment', raw);

/** The order with its current transaction. */
export const fetchOrder = api.fetchOne<{ orderId: number }, PaymentResult>(
  DOCTOR_CHATS_ENDPOINT.ORDER,
  'order',
  raw,
);

/** Has a one-time code sent to her phone. */
export const confirmPayment = api.post<Transaction, PaymentResult>(
  DOCTOR_CHATS_ENDPOINT.CONFIRM_PAYMENT,
  'confirmPayment',
  raw,
);
export const resendOTP = api.put<Transaction, PaymentResult>(
  DOCTOR_CHATS_ENDPOINT.RESEND_OTP,
  'resendOTP',
  raw,
);
export const updateConfirmPayment = api.put<Transaction<{ otpCode: string }>, PaymentResult>(
  DOCTOR_CHATS_ENDPOINT.CONFIRM_PAYMENT,
  'updateConfirmPayment',
  raw,
);

/** Asks for the messages of a paid order. Safe to repeat. */
export const afterCheckout = api.post<{ orderId: number }, object>(
  DOCTOR_CHATS_ENDPOINT.AFTER_CHECKOUT,
  'afterCheckout',
  raw,
);
export const paymentFailed = api.put<Transaction, object>(
  DOCTOR_CHATS_ENDPOINT.PAYMENT_FAILED,
  'paymentFailed',
  raw,
);

/** Lets her buy again, although nobody knows whether her latest order is paid. */
export const forgetOpenOrder = createAction('payment/forgetOpenOrder');

/** "failed": the server was not reached, or could not tell. The last two are its answers. */
type Confirmation = 'pending' | 'confirmed' | 'failed' | 'unpaid' | 'missing';

const REFUSALS: Partial<Record<number, Confirmation>> = { 404: 'missing', 422: 'unpaid' };

type PaymentsState = {
  methods?: PaymentMethod[];
  /** How each order's after-checkout request stands, by order id. */
  confirmations: Partial<Record<number, Confirmation>>;
  /** The latest order, until its payment is confirmed: she may have paid it and gone back. */
  openId?: number;
};

const initialState: PaymentsState = { confirmations: {} };

const setConfirmation =
  (confirmation: Confirmation) =>
  (state: PaymentsState, { meta }: { meta: { arg: { orderId: number } } }) => {
    const { orderId } = meta.arg;
    const { confirmations, openId } = state;
    if (confirmations[orderId] !== 'confirmed') confirmations[orderId] = confirmation;
    if (confirmation === 'confirmed' && openId === orderId) state.openId = undefined;
  };

const selectPayments = registerSlice(
  createSlice({
    name: 'payments',
    initialState,
    reducers: {},
    extraReducers(builder) {
      builder
        // The list depends on her country, so an earlier one is never offered.
        .addCase(fetchPaymentMethod.pending, (state) => {
          state.methods = undefined;
        })
        .addCase(fetchPaymentMethod.fulfilled, (state, { payload }) => {
          state.methods = payload;
        })
        .addCase(createPayment.fulfilled, (state, { payload }) => {
          state.openId = payload.id;
        })
        .addCase(forgetOpenOrder, (state) => {
          state.openId = undefined;
        })
        .addCase(afterCheckout.pending, setConfirmation('pending'))
        .addCase(afterCheckout.fulfilled, setConfirmation('confirmed'))
        .addCase(afterCheckout.rejected, (state, action) => {
          const refusal = REFUSALS[action.payload?.errStatusCode ?? 0];
          setConfirmation(refusal ?? 'failed')(state, action);
        });
    },
  }),
  { survivesReload: true },
);

/** Undefined while loading, and after a failure. */
export const getListPaymentMethod = (state: RootState) => selectPayments(state).methods;

export const getOpenOrderId = (state: RootState) => selectPayments(state).openId;

export const getOrderConfirmations = (state: RootState) => selectPayments(state).confirmations;

/** The orders that she may have paid, but that the server has not confirmed. */
export const getUnconfirmedOrderIds = createSelector([getOrderConfirmations], (confirmations) =>
  Object.keys(confirmations)
    .map(Number)
    .filter((orderId) => confirmations[orderId] === 'failed'),
);
