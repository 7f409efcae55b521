import * as Application from 'expo-application';
import Constants from 'expo-constants';

/** The version and build number of what is installed; a browser has the ones it was built with. */
export const installedApp = {
  version: Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? '',
  buildNumber: Application.nativeBuildVersion ?? Constants.expoConfig?.ios?.buildNumber ?? '',
};
