import type { ExpoConfig } from 'expo/config';
import { version } from './package.json';

/**
 * The build-time settings that the app reads (see README): each is passed on as it stands,
 * and a build without them talks to the local server.
 */
const BUILD_KEYS = [
  'STAGE',
  'IMMUTABLE_CHECK',
  'SERIALIZABLE_CHECK',
  'SENTRY_ENABLED',
  'SENTRY_DSN',
  'APP_WEB_URL',
  'MAIN_WEB_URL',
  'MARKETPLACE_URL',
  'API_HOST',
  'COMMUNITY_API_HOST',
  'MEDICAL_QUESTIONNAIRE_API_HOST',
  'MEDICAL_QUESTIONNAIRE_APPOINTMENT_API_HOST',
  'DOCTOR_CHAT_API_HOST',
  'PUBLIC_IP_URL',
  'PUSHER_APP_KEY',
  'PUSHER_WS_HOST',
  'PUSHER_WS_PORT',
  'PUSHER_WSS_HOST',
  'PUSHER_WSS_PORT',
  'PUSHER_FORCE_TLS',
  'PUSHER_ENCRYPTED',
  'PUSHER_DISABLE_STATS',
  'PUSHER_ENABLED_TRANSPORTS',
  'PUSHER_AUTH_ENDPOINT',
  'PUBLISHABLE_KEY',
  'DEMO_ACCOUNTS',
] as const;

const BUILD_NUMBER = 296;

const config: ExpoConfig = {
  name: 'NoluApp',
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
    'expo-secure-store',
    '@react-native-community/datetimepicker',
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
