import type { AppThunk } from '#/store/ThunkApi';

/** Call before a save: returns whether the log sheet is still open, and not another time. */
export const rememberLogSheet = (): AppThunk<() => boolean> => (_, getState) => {
  const openedAt = getState().ui.logModal.isShowingAt;
  return () => getState().ui.logModal.isShowingAt === openedAt;
};
