import { isFulfilled, type UnknownAction } from '@reduxjs/toolkit';
import { appSettingsReducer } from './entities/app/appSettings';
import { appsReducer } from './entities/app/apps';
import { questionnairesReducer } from './entities/questionnaires/questionnaires';
import { authReducer } from './entities/users/auth';
// Registers its slice, which must not wait until `auth` needs it while that is being added.
import './entities/users/users';
import { registeredSlices } from './registerSlice';
import { USER_LOGOUT } from './signOut';
import type { RootState } from './state';
import { uiReducer } from './ui';

const slices = registeredSlices
  .inject({ reducerPath: 'ui', reducer: uiReducer })
  .inject({ reducerPath: 'apps', reducer: appsReducer })
  .inject({ reducerPath: 'appSettings', reducer: appSettingsReducer })
  .inject({ reducerPath: 'questionnaires', reducer: questionnairesReducer })
  .inject({ reducerPath: 'auth', reducer: authReducer });

const isSupersededResponse = (action: UnknownAction) =>
  isFulfilled(action) && 'isLate' in action.meta && action.meta.isLate === true;

export function rootReducer(state: RootState | undefined, action: UnknownAction): RootState {
  // Sign-out resets every slice and keeps only the label of the running update.
  if (action.type === USER_LOGOUT) {
    const apps = { codepushBuildVer: state?.apps.codepushBuildVer };
    return { ...slices(undefined, action), apps };
  }
  // A response to a superseded request ends that request and changes no data.
  if (state && isSupersededResponse(action)) return { ...state, ui: uiReducer(state.ui, action) };
  return slices(state, action);
}
