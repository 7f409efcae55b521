import { configureStore } from '@reduxjs/toolkit';
import { useDispatch, useSelector } from 'react-redux';
import { readUpdateLabelFrom } from './appVersion';
import { appConfig } from './config';
import { readStateFrom } from './errorReports';
import { showUnreadOnIcon } from './iconBadge';
import { rootReducer } from './rootReducer';
import { dropLateAnswers } from './signOut';
import type { RootState } from './state';
import type { AppDispatch } from './ThunkApi';

export const createStore = () =>
  configureStore({
    reducer: rootReducer,
    middleware: (defaults) => defaults(appConfig.storeChecks).concat(dropLateAnswers),
  });

export const store = createStore();
readUpdateLabelFrom(() => store.getState().apps.codepushBuildVer);
readStateFrom(() => {
  const { isInitAppDone, isInitCodePushDone, isOutdated } = store.getState().ui;
  return { isInitAppDone, isInitCodePushDone, isOutdated };
});
showUnreadOnIcon(store);

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
