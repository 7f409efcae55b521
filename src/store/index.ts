import { configureStore } from '@reduxjs/toolkit';
import { useDispatch, useSelector } from 'react-redux';
import { readUpdateLabelFrom } from './appVersion';
import { showUnreadOnIcon } from './iconBadge';
import { rootReducer } from './rootReducer';
import { dropLateAnswers } from './signOut';
import type { RootState } from './state';
import type { AppDispatch } from './ThunkApi';

export const createStore = () =>
  configureStore({
    reducer: rootReducer,
    // Both checks walk the whole store after every action: a test of the reducers, not of each run.
    middleware: (defaults) =>
      defaults({ immutableCheck: false, serializableCheck: false }).concat(dropLateAnswers),
  });

export const store = createStore();
readUpdateLabelFrom(() => store.getState().apps.codepushBuildVer);
showUnreadOnIcon(store);

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
