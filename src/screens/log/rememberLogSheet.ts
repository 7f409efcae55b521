import { store } from '#/store';

const getOpeningTime = () => store.getState().ui.logModal.isShowingAt;

/** Call before a save: returns whether the log sheet is still open, and not another time. */
export function rememberLogSheet() {
  const openedAt = getOpeningTime();
  return () => getOpeningTime() === openedAt;
}
