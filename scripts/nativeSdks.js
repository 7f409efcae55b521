// The native SDKs that need an account. One whose keys are not all set is left out of the build:
// it gets no config plugin (app.config.ts), is not linked (react-native.config.js, withoutSdks.js),
// and the app loads its package only behind `hasSdk(name)`.
const stopBuild = require('./stopBuild');

const { env } = process;

/** @typedef {{ keys: string[], packages: string[], plugins: (string | [string, object])[] }} Sdk */

/** @satisfies {Record<string, Sdk>} */
const SDKS = {
  firebase: {
    keys: ['GOOGLE_SERVICES_JSON', 'GOOGLE_SERVICES_PLIST'],
    packages: ['app', 'analytics', 'messaging'].map((name) => `@react-native-firebase/${name}`),
    plugins: [
      ['@react-native-firebase/app', { ios: { disableSPM: true } }],
      './scripts/withFirebase',
      ['@react-native-firebase/analytics', { ios: { withoutAdIdSupport: true } }],
      '@react-native-firebase/messaging',
      ['expo-build-properties', { ios: { useFrameworks: 'static' } }],
    ],
  },
  google: {
    keys: ['GOOGLE_IOS_CLIENT_ID', 'GOOGLE_WEB_CLIENT_ID'],
    packages: ['@react-native-google-signin/google-signin'],
    plugins: [
      [
        '@react-native-google-signin/google-signin',
        { iosUrlScheme: env.GOOGLE_IOS_CLIENT_ID?.split('.').reverse().join('.') },
      ],
    ],
  },
  facebook: {
    keys: ['FACEBOOK_APP_ID', 'FACEBOOK_CLIENT_TOKEN'],
    packages: ['react-native-fbsdk-next'],
    plugins: [
      [
        'react-native-fbsdk-next',
        {
          appID: env.FACEBOOK_APP_ID,
          clientToken: env.FACEBOOK_CLIENT_TOKEN,
          displayName: 'Nolu',
          scheme: `fb${env.FACEBOOK_APP_ID}`,
          // For sign-in only: using a health app is nothing to share with an advertiser.
          isAutoInitEnabled: false,
          autoLogAppEventsEnabled: false,
          advertiserIDCollectionEnabled: false,
          iosUserTrackingPermission: false,
        },
      ],
    ],
  },
  stripe: {
    keys: ['PUBLISHABLE_KEY'],
    packages: ['@stripe/stripe-react-native'],
    // Its Swift package needs dynamic frameworks, and `pod install` fails without them.
    plugins: [['@stripe/stripe-react-native', { disableSPM: true }]],
  },
  freshchat: {
    keys: ['FRESHCHAT_APP_ID', 'FRESHCHAT_APP_KEY'],
    packages: ['react-native-freshchat-sdk'],
    plugins: ['./scripts/withFreshchat'],
  },
  moengage: {
    keys: ['MOENGAGE_APP_ID'],
    // Only the service's customers may use it, so they install it themselves.
    packages: ['react-native-moengage'],
    plugins: [
      [
        './scripts/withMoengage',
        {
          appId: env.MOENGAGE_APP_ID,
          dataCentre: Number(env.MOENGAGE_DATA_CENTER || 1),
          isTest: ['staging', 'develop'].includes(env.STAGE),
        },
      ],
    ],
  },
  apple: {
    keys: ['APPLE_CLIENT_ID'],
    packages: ['expo-apple-authentication'],
    plugins: ['expo-apple-authentication'],
  },
  appleOnAndroid: {
    keys: ['APPLE_SERVICE_ID', 'APPLE_REDIRECT_URL'],
    packages: ['@invertase/react-native-apple-authentication'],
    plugins: [],
  },
};

/** @typedef {keyof typeof SDKS} SdkName */

const all = Object.entries(SDKS).map(([name, sdk]) => {
  const missing = sdk.keys.filter((key) => !env[key]);
  if (missing.length > 0 && missing.length < sdk.keys.length) {
    stopBuild(`The ${name} SDK needs all its keys or none: set ${missing.join(', ')}`);
  }
  return { ...sdk, name, isIncluded: missing.length === 0 };
});

exports.allSdks = all;
exports.includedSdks = all.filter((sdk) => sdk.isIncluded);
exports.omittedPackages = all.flatMap((sdk) => (sdk.isIncluded ? [] : sdk.packages));
