import type { ExpoConfig } from 'expo/config';
import { version } from './package.json';

/**
 * The settings that a build takes over from its environment: the README says what each is for.
 * A build without them talks to the local server.
 */
const BUILD_KEYS = [
  'STAGE',
  'API_HOST',
  'COMMUNITY_API_HOST',
  'DOCTOR_CHAT_API_HOST',
  'PUBLIC_IP_URL',
  'MARKETPLACE_URL',
  'APP_WEB_URL',
  'SHOP_WEB_URL',
  'USERNAME_STG_WEB',
  'PASSWORD_STG_WEB',
  'CUSTOMER_CARE_EMAIL',
  'ANDROID_MAPS_KEY',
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
  throw new Error(`A build for other servers needs all their addresses: set ${missing.join(', ')}`);
}

const BUILD_NUMBER = 296;

const config: ExpoConfig = {
  name: 'Nolu',
  slug: 'nolu',
  scheme: 'noluapp',
  version,
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/icon.png',
  ios: {
    bundleIdentifier: 'com.example.nolu',
    buildNumber: String(BUILD_NUMBER),
    supportsTablet: false,
  },
  android: {
    package: 'com.example.nolu',
    versionCode: BUILD_NUMBER,
    adaptiveIcon: {
      foregroundImage: './assets/sign.png',
      monochromeImage: './assets/sign.png',
      backgroundColor: '#F1EEE4',
    },
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    'expo-font',
    ['expo-secure-store', { faceIDPermission: false }],
    '@react-native-community/datetimepicker',
    ['react-native-maps', { androidGoogleMapsApiKey: process.env.ANDROID_MAPS_KEY }],
    [
      'expo-splash-screen',
      { image: './assets/sign.png', imageWidth: 280, backgroundColor: '#EEF5F4' },
    ],
    [
      'expo-image-picker',
      {
        photosPermission: 'Nolu uses the photos that you choose to send.',
        cameraPermission: 'Nolu uses the camera for the photos that you take to send.',
        microphonePermission: false,
      },
    ],
    ['expo-notifications', { icon: './assets/notification.png', color: '#457672' }],
  ],
  experiments: { reactCompiler: true },
  extra: {
    env: Object.fromEntries(BUILD_KEYS.map((key) => [key, process.env[key]])),
  },
};

export default config;
