import { combineReducers, isFulfilled, type UnknownAction } from '@reduxjs/toolkit';
import { actionPlansReducer } from './entities/actionPlans/actionPlans';
import { userActivityLogsReducer } from './entities/activityLogs/activityLogs';
import { appSettingsReducer } from './entities/app/appSettings';
import { appsReducer } from './entities/app/apps';
import { tutorialsReducer } from './entities/app/tutorials';
import { cycleHistorysReducer } from './entities/cycles/cycles';
import { doctorChatsReducer } from './entities/doctorChats/doctorChats';
import { journeysReducer } from './entities/journeys/journeys';
import { wcOrdersReducer } from './entities/orders/orders';
import { protectionStatusesReducer } from './entities/protectionStatuses/protectionStatuses';
import { questionnairesReducer } from './entities/questionnaires/questionnaires';
import { userSymptomLogsReducer } from './entities/symptomLogs/symptomLogs';
import { userTelehealthsReducer } from './entities/telehealth/userTelehealths';
import { authReducer } from './entities/users/auth';
import { usersReducer } from './entities/users/users';
import { USER_LOGOUT } from './signOut';
import type { RootState } from './state';
import { uiReducer } from './ui';

const families = combineReducers({
  ui: uiReducer,
  apps: appsReducer,
  appSettings: appSettingsReducer,
  questionnaires: questionnairesReducer,
  auth: authReducer,
  users: usersReducer,
  userTelehealths: userTelehealthsReducer,
  doctorChats: doctorChatsReducer,
  tutorials: tutorialsReducer,
  protectionStatuses: protectionStatusesReducer,
  journeys: journeysReducer,
  userActivityLogs: userActivityLogsReducer,
  cycleHistorys: cycleHistorysReducer,
  actionPlans: actionPlansReducer,
  userSymptomLogs: userSymptomLogsReducer,
  wcOrders: wcOrdersReducer,
});

const isLateAnswer = (action: UnknownAction) =>
  isFulfilled(action) && 'isLate' in action.meta && action.meta.isLate === true;

export function rootReducer(state: RootState | undefined, action: UnknownAction): RootState {
  // A sign-out leaves nothing of the user behind: all starts anew but the running update's label.
  if (action.type === USER_LOGOUT) {
    return families({ apps: { codepushBuildVer: state?.apps.codepushBuildVer } }, action);
  }
  // An answer to an old question ends its request, and fills nothing any more.
  if (state && isLateAnswer(action)) return { ...state, ui: uiReducer(state.ui, action) };
  return families(state, action);
}
