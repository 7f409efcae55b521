import type { AppSettingsState } from './entities/app/appSettings';
import type { AppsState } from './entities/app/apps';
import type { QuestionnairesState } from './entities/questionnaires/types';
import type { AuthState } from './entities/users/auth';
import type { UsersState } from './entities/users/users';
import type { UiState } from './ui';

/** The whole store: each family under its key. */
export type RootState = {
  ui: UiState;
  apps: AppsState;
  appSettings: AppSettingsState;
  questionnaires: QuestionnairesState;
  auth: AuthState;
  users: UsersState;
};
