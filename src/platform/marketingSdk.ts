import { buildKeys } from './buildKeys';
import { hasSdk } from './hasSdk';
import type { MarketingSdk } from './marketingSdk.types';

function moengage(): MarketingSdk {
  const sdk: typeof import('react-native-moengage') = require('react-native-moengage');
  return {
    ...sdk.default,
    initialize: () => sdk.default.initialize(buildKeys.MOENGAGE_APP_ID),
    setAppStatus: (status) => sdk.default.setAppStatus(sdk.MoEAppStatus[status]),
    trackEvent(name, { click_date, provider }) {
      const properties = new sdk.MoEProperties();
      properties.addDateAttribute('click_date', click_date);
      if (provider) properties.addAttribute('provider', provider);
      sdk.default.trackEvent(name, properties);
    },
  };
}

/** Undefined in a build without the service's key. */
export const marketingSdk = hasSdk('moengage') ? moengage() : undefined;
