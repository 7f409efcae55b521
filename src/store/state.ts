import type { AppsState } from './entities/app/apps';
import type { AppSettingsState } from './entities/app/types';
import type { QuestionnairesState } from './entities/questionnaires/types';
import type { AuthState } from './entities/users/types';
import type { UiState } from './ui';

/** The slices that start-up and the gates read. Every other slice is read through its own selectors. */
export type RootState = {
  ui: UiState;
  apps: AppsState;
  appSettings: AppSettingsState;
  questionnaires: QuestionnairesState;
  auth: AuthState;
};
