import { buildKeys } from '#/platform/buildKeys';
import { localServer } from '#/platform/localServer';

const API = { codeVersion: 'api/v1', timeout: 60_000 };

const defaultSite = localServer ?? 'https://nolu.example.com';

/** The host of an API: its build key, or else the local server. */
const host = (key: keyof typeof buildKeys, family: string) =>
  buildKeys[key] || `${localServer}/${family}`;

/** Settings that differ between deployments come from build keys; the rest are constants. */
export const appConfig = {
  stage: buildKeys.STAGE || (__DEV__ ? 'develop' : 'production'),
  /** Slow checks after every action, for development. */
  storeChecks: {
    immutableCheck: Boolean(buildKeys.IMMUTABLE_CHECK),
    serializableCheck: Boolean(buildKeys.SERIALIZABLE_CHECK),
  },
  sentry: {
    /** Local builds report to the dev desk. */
    isEnable: buildKeys.SENTRY_ENABLED === 'true' || localServer !== undefined,
    dsn: buildKeys.SENTRY_DSN,
  },
  /** A token that expires in fewer days is refreshed at the next start. */
  inactiveDaysToLogout: 30,
  /** Returns the caller's public IP address as plain text. */
  publicIpUrl: buildKeys.PUBLIC_IP_URL || (localServer && `${localServer}/ip`),
  /** E-mail addresses of demo accounts, which get shorter questionnaires. */
  demoAccounts: buildKeys.DEMO_ACCOUNTS?.split(',') ?? (localServer ? ['demo@nolu.test'] : []),
  appSetting: { ...API, host: host('API_HOST', 'main'), version: '1.8.0' },
  api: { ...API, host: host('API_HOST', 'main'), version: '1.9.1' },
  communityApi: { ...API, host: host('COMMUNITY_API_HOST', 'community'), version: '1.0.0' },
  medicalQuestionnaireApi: {
    ...API,
    host: host('MEDICAL_QUESTIONNAIRE_API_HOST', 'questionnaire'),
    version: '1.9.1',
  },
  medicalQuestionnaireAppointmentApi: {
    ...API,
    host: host('MEDICAL_QUESTIONNAIRE_APPOINTMENT_API_HOST', 'appointment'),
  },
  doctorChatApi: { ...API, host: host('DOCTOR_CHAT_API_HOST', 'doctor-chat'), version: '1.8.6' },
  /** The shop at an online marketplace, for users in the United States. */
  marketplaceUrl: buildKeys.MARKETPLACE_URL || `${defaultSite}/site/marketplace`,
  /** The web app that holds the shop. It and `shopWebUrl` are the only hosts that get the web token. */
  appWebUrl:
    buildKeys.APP_WEB_URL || (localServer ? `${localServer}/shop` : 'https://app.nolu.example.com'),
  shopWebUrl: buildKeys.SHOP_WEB_URL,
  stagingWeb: { username: buildKeys.USERNAME_STG_WEB, password: buildKeys.PASSWORD_STG_WEB ?? '' },
  /** The maps service that shows where an appointment is. */
  mapsUrl: buildKeys.MAPS_URL || 'https://www.google.com',
  /** The centre of the small map beside a shipping address. */
  shippingMapCentre: { latitude: 1.2834, longitude: 103.8607 },
  mediaHost: buildKeys.MEDIA_HOST || `${defaultSite}/media`,
  mediaStorageUrl: buildKeys.MEDIA_STORAGE_URL || `${defaultSite}/media/storage`,
  /** The main web site, which has the FAQ. */
  mainWebUrl: buildKeys.MAIN_WEB_URL || `${defaultSite}/site`,
  /** Our domain name without its ending; the web view keeps links to it inside the app. */
  webDomain: buildKeys.WEB_DOMAIN || 'nolu',
  /** Set it only when this doctor has reviewed the period explainers: their covers then say so. */
  reviewingDoctor: buildKeys.REVIEWING_DOCTOR || undefined,
  storeUrl: {
    android: buildKeys.ANDROID_STORE_URL || 'https://nolu.example.com/android',
    ios: buildKeys.IOS_STORE_URL || 'https://nolu.example.com/ios',
  },
} as const;

/** Other stages show error details and the build version. */
export const isProduction = appConfig.stage === 'production';

export const isDemoUser = (user: { email?: string } | undefined) =>
  user?.email !== undefined && appConfig.demoAccounts.includes(user.email);
