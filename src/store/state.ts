import type { AppSettings } from '#/records/app';
import type { SetupRecord } from '#/records/questionnaires';
import type { User } from '#/records/users';
import type { AppsState } from './entities/app/apps';
import type { UiState } from './ui';

export type AppSettingsState = { data: AppSettings };

/** Which questionnaire flow is running. */
export type SetupFlags = {
  /** Set during a change of method or usage. */
  changeMethodStatus: '' | 'CHANGE_METHOD_START';
  /** Method and periods are set up in one pass. */
  isCombinationTracking: boolean;
  isChangeTracking: boolean;
  isPeriodIntroduction: boolean;
};

export type QuestionnairesState = SetupFlags & {
  postData: SetupRecord;
  /** The care-team introduction is still due. */
  isNfwIntroduction: boolean;
};

export type AuthState = {
  /** Who is signed in; `NOBODY` while no one is. */
  currentUser: User;
  token?: string;
  /** The web shop's token. */
  wpToken?: string;
  /** The unread notification count last reported by the server. */
  unread?: number;
  /** The period introduction was closed or finished in this run. */
  isPeriodIntroductionOver: boolean;
  emailVerificationShown: boolean;
  emailVerificationTitle: string;
  userEmailVerification: string;
};

/** The slices that start-up and the gates read. Every other slice is read through its own selectors. */
export type RootState = {
  ui: UiState;
  apps: AppsState;
  appSettings: AppSettingsState;
  questionnaires: QuestionnairesState;
  auth: AuthState;
};
