import {
  configureStore,
  isAnyOf,
  isFulfilled,
  isPending,
  type Middleware,
  SHOULD_AUTOBATCH,
} from '@reduxjs/toolkit';
import { useDispatch, useSelector } from 'react-redux';
import { readUpdateLabelFrom } from './appVersion';
import { appConfig } from './config';
import { readStateFrom } from './errorReports';
import { showUnreadOnIcon } from './iconBadge';
import { keepOverReload } from './registerSlice';
import { rootReducer } from './rootReducer';
import { dropResponsesAfterSignOut } from './signOut';
import type { RootState } from './state';
import type { AppDispatch } from './ThunkApi';

const isPendingOrFulfilled = isAnyOf(isPending, isFulfilled);

/** Batches the renders caused by pending and fulfilled actions. */
const batchRequestUpdates: Middleware = () => (next) => (action) =>
  next(
    isPendingOrFulfilled(action)
      ? { ...action, meta: { ...action.meta, [SHOULD_AUTOBATCH]: true } }
      : action,
  );

export const createStore = () =>
  configureStore({
    reducer: rootReducer,
    middleware: (defaults) =>
      defaults(appConfig.storeChecks).concat(dropResponsesAfterSignOut, batchRequestUpdates),
    enhancers: (defaults) => defaults({ autoBatch: { type: 'timer', timeout: 0 } }),
  });

// Required inside the condition, so that no other build contains it.
if (__DEV__) {
  const tool: typeof import('#/platform/debuggingTool') = require('#/platform/debuggingTool');
  tool.connectDebuggingTool('NoluApp');
}
export const store = createStore();
readUpdateLabelFrom(() => store.getState().apps.codepushBuildVer);
readStateFrom(() => {
  const { isInitAppDone, isInitCodePushDone, isOutdated } = store.getState().ui;
  return { isInitAppDone, isInitCodePushDone, isOutdated };
});
showUnreadOnIcon(store);
keepOverReload(store);

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
