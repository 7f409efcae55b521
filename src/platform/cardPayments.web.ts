import type { CardPayments } from './cardPayments.types';

/** The card service's SDK runs only on phones. */
export const cardPayments: CardPayments | undefined = undefined;
