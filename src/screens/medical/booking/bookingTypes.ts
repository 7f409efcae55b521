import dayjs from 'dayjs';
import { NO_SLOT_MESSAGE, PHARMACIST_TAG } from '#/constants/doctorChat';
import type { MethodKey } from '#/constants/medicalServices';
import type { RouteParams } from '#/routing/routes';
import type { SelectedProduct } from '#/store/entities/telehealth/userTelehealths';
import { formatDate } from '#/utils/dates';

export type BookingType = {
  descriptions: readonly string[];
  timeSelectionTitle: string;
  selectTimePlaceholder?: string;
  showEndTime?: boolean;
  note?: string;
  isShowNoSlot?: boolean;
  /** Ends the live-chat message that says that no slot suits her. */
  noSlotTag?: string;
};

const ONGOING_SUPPORT =
  "As long as you continue using Nolu, you'll enjoy ongoing support from our care team.";
const CHECKOUT_SOON =
  'Please checkout within 10 minutes from selection. Otherwise, your timeslot may be released.';

const FIVE_MINS: BookingType = {
  timeSelectionTitle: 'Check-in slots available on',
  isShowNoSlot: true,
  descriptions: [
    "To ensure that your chosen option works for you, and for verification purposes, you'll need to attend a short video check-in appointment with one of our doctors that will last up to 5 minutes. This is free of charge, and is required by health regulation",
    ONGOING_SUPPORT,
    CHECKOUT_SOON,
  ],
};

const TEN_MINS: BookingType = {
  timeSelectionTitle: 'Teleconsultation slots available on',
  descriptions: [
    'This video consultation costs $20 and lasts up to 10 minutes. Once you’ve selected your timeslot, please make sure to checkout within 10 minutes. Otherwise, your timeslot may be released.',
    ONGOING_SUPPORT,
  ],
};

const THIRTY_MINS: BookingType = {
  timeSelectionTitle: 'Teleconsultation slots available on',
  showEndTime: true,
  isShowNoSlot: true,
  noSlotTag: PHARMACIST_TAG,
  descriptions: [
    'To ensure your chosen option works for you, and for verification purposes, our pharmacist will conduct a quick 2 min check-in over the phone during your chosen time window. This is free of charge and is required by health regulations.',
    ONGOING_SUPPORT,
    CHECKOUT_SOON,
  ],
};

const STD_TESTING: BookingType = {
  timeSelectionTitle: 'Slots available on',
  selectTimePlaceholder: 'Select time slot',
  showEndTime: true,
  note: "You'll receive a text message confirming your exact time slot.",
  descriptions: [
    'After you have completed the checkout process, you will receive a text message with further details regarding your appointment.',
  ],
};

const BC_RENEWAL_12_MONTHS: BookingType = {
  timeSelectionTitle: 'Check-in slots available on',
  isShowNoSlot: true,
  descriptions: [
    "As it has been 12 months or more since your last appointment with us, you'll need to attend a short video check-in appointment with one of our doctors to make sure you are doing fine with your birth control method.",
    'This is free of charge, and is required by health regulations.',
  ],
};

/** By the text of a submission's `slotTime`. */
const APPOINTMENT_BOOKING_TYPES = new Map([
  ['5', FIVE_MINS],
  ['10', TEN_MINS],
  ['30', THIRTY_MINS],
  ['null', STD_TESTING],
  ['0', BC_RENEWAL_12_MONTHS],
]);

export function bookingTypeOf({ type = '', methodKey }: RouteParams['SCREEN_APPOINTMENT'] = {}) {
  if (type === '5' && methodKey === 'BIRTH_CONTROL_REFILL') return BC_RENEWAL_12_MONTHS;
  const bookingType = APPOINTMENT_BOOKING_TYPES.get(type);
  if (!bookingType && __DEV__) console.warn('Not implement yet!');
  return bookingType ?? FIVE_MINS;
}

/** Names the product from which she came, unless she has gone on to another service. */
export function noSlotMessage(
  { noSlotTag }: BookingType,
  methodKey: MethodKey | undefined,
  product: SelectedProduct | null,
) {
  const isBooked =
    product?.methodKey === methodKey || (product?.isRefill && methodKey === 'BIRTH_CONTROL_REFILL');
  const label = isBooked && product?.label;
  return [NO_SLOT_MESSAGE, label ? `(${label})` : '', noSlotTag].join(' ');
}

/** Appointments can be booked until the end of next month. */
export const lastBookableDay = () => formatDate(dayjs().add(1, 'month').endOf('month'));
