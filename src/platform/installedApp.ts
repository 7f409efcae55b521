import * as Application from 'expo-application';
import Constants from 'expo-constants';

/** The installed version and build number; browsers use the values from the build config. */
export const installedApp = {
  version: Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? '',
  buildNumber: Application.nativeBuildVersion ?? Constants.expoConfig?.ios?.buildNumber ?? '',
};
