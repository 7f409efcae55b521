import type { ActionPlansState } from './entities/actionPlans/actionPlans';
import type { ActivityLogsState } from './entities/activityLogs/activityLogs';
import type { AppSettingsState } from './entities/app/appSettings';
import type { AppsState } from './entities/app/apps';
import type { TutorialsState } from './entities/app/tutorials';
import type { CyclesState } from './entities/cycles/cycles';
import type { DoctorChatsState } from './entities/doctorChats/doctorChats';
import type { JourneysState } from './entities/journeys/journeys';
import type { WcOrdersState } from './entities/orders/orders';
import type { ProtectionStatusesState } from './entities/protectionStatuses/protectionStatuses';
import type { QuestionnairesState } from './entities/questionnaires/types';
import type { SymptomLogsState } from './entities/symptomLogs/symptomLogs';
import type { UserTelehealthsState } from './entities/telehealth/userTelehealths';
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
  userTelehealths: UserTelehealthsState;
  doctorChats: DoctorChatsState;
  tutorials: TutorialsState;
  protectionStatuses: ProtectionStatusesState;
  journeys: JourneysState;
  userActivityLogs: ActivityLogsState;
  cycleHistorys: CyclesState;
  actionPlans: ActionPlansState;
  userSymptomLogs: SymptomLogsState;
  wcOrders: WcOrdersState;
};
