import { appConfig } from './config';

const versioned = ({
  host,
  version,
  codeVersion,
}: typeof appConfig.api | typeof appConfig.appSetting | typeof appConfig.communityApi) =>
  `${host}/${version}/${codeVersion}`;

export const apiBaseUrl = versioned(appConfig.api);
export const apiAppSettingUrl = versioned(appConfig.appSetting);
export const comApiBaseUrl = versioned(appConfig.communityApi);
export const doctorChatsApiBaseUrl = `${appConfig.doctorChatApi.host}/${appConfig.doctorChatApi.codeVersion}`;

/** The main API. */
export const ENDPOINTS = {
  APP_SETTINGS: `${apiAppSettingUrl}/app-settings`,
  QUESTIONNAIRES: `${apiBaseUrl}/user-answers`,
  NFW_ONBOARDING: `${apiBaseUrl}/user-onboardings`,
};
