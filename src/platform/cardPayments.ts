import { createElement } from 'react';
import { Linking } from 'react-native';
import { SINGAPORE_COUNTRY_CODE } from '#/constants/countries';
import { color, palette } from '#/constants/theme';
import { buildKeys } from './buildKeys';
import type { CardPayments } from './cardPayments.types';
import { APP_SCHEME } from './dynamicLink';
import { hasSdk } from './hasSdk';
import { withNativeScreen } from './nativeScreens';

const FIELD_PROPS = {
  postalCodeEnabled: false,
  countryCode: SINGAPORE_COUNTRY_CODE,
  placeholders: {
    number: '4242 4242 4242 4242',
    expiration: 'MM|YY',
    cvc: 'CVC',
    postalCode: '12345',
  },
  cardStyle: {
    backgroundColor: palette.white,
    borderColor: palette.black,
    borderWidth: 1,
    borderRadius: 8,
    fontSize: 14,
    placeholderColor: color.dim,
    textColor: color.text,
  },
  style: { width: '100%', height: 50, marginVertical: 30 },
} as const;

function stripe(): CardPayments {
  const sdk: typeof import('@stripe/stripe-react-native') = require('@stripe/stripe-react-native');
  return {
    initialise: () =>
      sdk.initStripe({
        publishableKey: buildKeys.PUBLISHABLE_KEY ?? '',
        urlScheme: APP_SCHEME.replace('://', ''),
      }),
    CardField: ({ onChange }) =>
      createElement(sdk.CardField, {
        ...FIELD_PROPS,
        onCardChange: ({ complete }) => onChange(complete),
      }),
    // The bank can ask for a confirmation, on a page that ends with a link into the app.
    async confirmPayment(clientSecret) {
      const links = Linking.addEventListener('url', ({ url }) => sdk.handleURLCallback(url));
      try {
        return await withNativeScreen(() =>
          sdk.confirmPayment(clientSecret, { paymentMethodType: 'Card' }),
        );
      } finally {
        links.remove();
      }
    },
    retrievePayment: sdk.retrievePaymentIntent,
  };
}

/** Undefined in a build without the service's key. */
export const cardPayments: CardPayments | undefined = hasSdk('stripe') ? stripe() : undefined;
