import type { ExpoConfig } from 'expo/config';
import { version } from './package.json';
import { includedSdks } from './scripts/nativeSdks';
import stopBuild from './scripts/stopBuild';

/** Environment settings embedded in a build (see the README). Without them the app uses the local server. */
const BUILD_KEYS = [
  'STAGE',
  'API_HOST',
  'COMMUNITY_API_HOST',
  'MEDICAL_QUESTIONNAIRE_API_HOST',
  'MEDICAL_QUESTIONNAIRE_APPOINTMENT_API_HOST',
  'DOCTOR_CHAT_API_HOST',
  'PUBLIC_IP_URL',
  'MARKETPLACE_URL',
  'MAPS_URL',
  'REVIEWING_DOCTOR',
  'APP_WEB_URL',
  'SHOP_WEB_URL',
  'USERNAME_STG_WEB',
  'PASSWORD_STG_WEB',
  'CUSTOMER_CARE_EMAIL',
  'ANDROID_MAPS_KEY',
  'ANDROID_STORE_URL',
  'IOS_STORE_URL',
  'PUSHER_APP_KEY',
  'PUSHER_WS_HOST',
  'PUSHER_WS_PORT',
  'PUSHER_WSS_PORT',
  'PUSHER_FORCE_TLS',
  'PUSHER_DISABLE_STATS',
  'PUSHER_ENABLED_TRANSPORTS',
  'PUSHER_AUTH_ENDPOINT',
  'DYNAMIC_LINK',
  'GOOGLE_IOS_CLIENT_ID',
  'GOOGLE_WEB_CLIENT_ID',
  'FACEBOOK_APP_ID',
  'APPLE_CLIENT_ID',
  'APPLE_SERVICE_ID',
  'APPLE_REDIRECT_URL',
  'PUBLISHABLE_KEY',
  'FRESHCHAT_APP_ID',
  'FRESHCHAT_APP_KEY',
  'MOENGAGE_APP_ID',
  'MEDIA_HOST',
  'MEDIA_STORAGE_URL',
  'MAIN_WEB_URL',
  'WEB_DOMAIN',
  'SENTRY_ENABLED',
  'SENTRY_DSN',
  'DEMO_ACCOUNTS',
  'IMMUTABLE_CHECK',
  'SERIALIZABLE_CHECK',
] as const;
export type BuildKey = (typeof BUILD_KEYS)[number];

const hosts = BUILD_KEYS.filter((key) => key.endsWith('API_HOST'));
const missing = hosts.filter((key) => !process.env[key]);
if (missing.length > 0 && missing.length < hosts.length) {
  stopBuild(`A build for other servers needs all their addresses: set ${missing.join(', ')}`);
}

const BUILD_NUMBER = 296;

const { env } = process;
const appId = env.APP_ID || 'com.example.nolu';
/** Without a stage, all but development builds are for users. */
const isProduction = env.STAGE ? env.STAGE === 'production' : env.NODE_ENV !== 'development';
/** Links to this host open the app, once the host lists the app as its own. */
const linkHost = env.DYNAMIC_LINK ? new URL(env.DYNAMIC_LINK).hostname : undefined;

if (env.PUSHER_APP_KEY && !(env.PUSHER_WS_HOST && env.PUSHER_AUTH_ENDPOINT)) {
  stopBuild('PUSHER_APP_KEY needs PUSHER_WS_HOST and PUSHER_AUTH_ENDPOINT');
}
if (env.UPDATES_URL && !env.UPDATES_URL.startsWith('https://')) {
  stopBuild('Updates are code that the app runs: UPDATES_URL must begin with https://');
}

const hasPushes = includedSdks.some(({ name }) => name === 'firebase');

const UUID = /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i;
for (const key of ['FRESHCHAT_APP_ID', 'FRESHCHAT_APP_KEY']) {
  if (env[key] && !UUID.test(env[key])) stopBuild(`${key} must be a UUID`);
}
if (env.MOENGAGE_DATA_CENTER && !/^[1-9]\d*$/.test(env.MOENGAGE_DATA_CENTER)) {
  stopBuild('MOENGAGE_DATA_CENTER must be the number of a data center, like 2');
}

const config: ExpoConfig = {
  name: 'Nolu',
  slug: 'nolu',
  scheme: 'noluapp',
  version,
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/icon.png',
  ios: {
    bundleIdentifier: appId,
    googleServicesFile: env.GOOGLE_SERVICES_PLIST || undefined,
    // The second is for the passwords that iOS saves and fills in.
    associatedDomains: linkHost
      ? [`applinks:${linkHost}`, `webcredentials:${linkHost}`]
      : undefined,
    buildNumber: String(BUILD_NUMBER),
    supportsTablet: false,
    // Only the system's own encryption is used.
    config: { usesNonExemptEncryption: false },
    infoPlist: {
      // Without this text, iOS ends the app when she saves a picture of a web page, like a QR code.
      NSPhotoLibraryAddUsageDescription: 'Nolu adds the pictures that you save to your photos.',
      ...(!env.API_HOST && {
        NSLocalNetworkUsageDescription: 'Nolu looks for its server on your computer.',
      }),
    },
  },
  android: {
    package: appId,
    googleServicesFile: env.GOOGLE_SERVICES_JSON || undefined,
    intentFilters: linkHost
      ? [
          {
            action: 'VIEW',
            autoVerify: true,
            category: ['BROWSABLE', 'DEFAULT'],
            data: [{ scheme: 'https', host: linkHost }],
          },
        ]
      : undefined,
    versionCode: BUILD_NUMBER,
    allowBackup: false,
    // Libraries and the project template ask for these, and the app uses none of them.
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'com.google.android.gms.permission.AD_ID',
      'android.permission.ACCESS_ADSERVICES_AD_ID',
      'android.permission.ACCESS_ADSERVICES_ATTRIBUTION',
      'android.permission.ACCESS_ADSERVICES_CUSTOM_AUDIENCE',
    ],
    adaptiveIcon: {
      foregroundImage: './assets/sign.png',
      monochromeImage: './assets/sign.png',
      backgroundColor: '#F1EEE4',
    },
  },
  runtimeVersion: env.RUNTIME_VERSION || version,
  updates: {
    enabled: Boolean(env.UPDATES_URL),
    url: env.UPDATES_URL || undefined,
    // The loading screen checks, and shows the download.
    checkAutomatically: 'NEVER',
    ...(env.UPDATES_CERTIFICATE && {
      codeSigningCertificate: env.UPDATES_CERTIFICATE,
      codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
    }),
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    'expo-font',
    ['expo-secure-store', { faceIDPermission: false }],
    // The texts are English. On Android, a system language like Arabic would mirror the pages.
    ['expo-localization', { supportsRTL: false }],
    '@react-native-community/datetimepicker',
    ['react-native-maps', { androidGoogleMapsApiKey: process.env.ANDROID_MAPS_KEY }],
    [
      'expo-splash-screen',
      { image: './assets/sign.png', imageWidth: 280, backgroundColor: '#EEF5F4' },
    ],
    // Before the plugin that adds them, since the last one runs first.
    ...(hasPushes ? [] : ['./scripts/withoutPushes']),
    [
      'expo-notifications',
      {
        icon: './assets/notification.png',
        color: '#457672',
        enableBackgroundRemoteNotifications: true,
      },
    ],
    [
      'expo-build-properties',
      {
        android: {
          // Shrinking can remove what the SDKs look up by name.
          enableMinifyInReleaseBuilds: false,
        },
      },
    ],
    ...includedSdks.flatMap((sdk): NonNullable<ExpoConfig['plugins']> => sdk.plugins),
    // After the live chat's plugin, which does use the microphone: the last one runs first.
    [
      'expo-image-picker',
      {
        photosPermission: 'Nolu uses the photos that you choose to send.',
        cameraPermission: 'Nolu uses the camera for the photos that you take to send.',
        microphonePermission: false,
      },
    ],
    './scripts/withoutSdks',
    './scripts/withLaunchLinks',
    './scripts/withoutSnapshots',
    './scripts/withoutCache',
    './scripts/withoutMirroring',
    './scripts/withPings',
  ],
  experiments: { reactCompiler: true },
  extra: {
    sdks: includedSdks.map((sdk) => sdk.name),
    env: {
      ...Object.fromEntries(BUILD_KEYS.map((key) => [key, env[key]])),
      // The sign-in to the testers' web hosts.
      ...(isProduction && { USERNAME_STG_WEB: undefined, PASSWORD_STG_WEB: undefined }),
    },
  },
};

export default config;
