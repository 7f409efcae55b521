import type { ComponentType } from 'react';

export type CardError = { stripeErrorCode?: string; message?: string; localizedMessage?: string };

export type CardResult = { error?: CardError; paymentIntent?: { status: string } };

/** A card payment service. Its field holds the card, and tells only whether the entry is complete. */
export type CardPayments = {
  initialise(): Promise<void>;
  CardField: ComponentType<{ onChange: (isComplete: boolean) => void }>;
  /** Pays with the card in the field. */
  confirmPayment(clientSecret: string): Promise<CardResult>;
  retrievePayment(clientSecret: string): Promise<CardResult>;
};
