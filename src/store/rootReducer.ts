import { combineReducers, type UnknownAction } from '@reduxjs/toolkit';
import { appSettingsReducer } from './entities/app/appSettings';
import { appsReducer } from './entities/app/apps';
import { questionnairesReducer } from './entities/questionnaires/questionnaires';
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
});

/** A sign-out leaves nothing of the user behind: all starts anew but the running update's label. */
export function rootReducer(state: RootState | undefined, action: UnknownAction): RootState {
  if (action.type !== USER_LOGOUT) return families(state, action);
  return families({ apps: { codepushBuildVer: state?.apps.codepushBuildVer } }, action);
}
