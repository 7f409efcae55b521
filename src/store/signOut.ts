import { isAnyOf, isFulfilled, isPending, isRejected, type Middleware } from '@reduxjs/toolkit';

/** Resets the store. */
export const USER_LOGOUT = 'USER_LOGOUT';

/** Thrown to stop a flow whose user has signed out. */
export const SIGNED_OUT = new Error('The user signed out');

const running = new Set<string>();
const abandoned = new Set<string>();

/** Whether the user signed out since this request or flow began. */
export const startedBeforeSignOut = (requestId: string) => abandoned.has(requestId);

let hasSignedOut = false;

/** Whether a user has signed out since the app started. The link or push that launched it was hers. */
export const isLaunchUserGone = () => hasSignedOut;

const isSettled = isAnyOf(isFulfilled, isRejected);

/** Keeps responses that arrive after sign-out out of the next user's store. */
export const dropResponsesAfterSignOut: Middleware = (store) => (next) => (action) => {
  if (isPending(action)) running.add(action.meta.requestId);
  if (isSettled(action)) {
    const { requestId } = action.meta;
    running.delete(requestId);
    if (abandoned.delete(requestId)) return action;
  }
  if (isLogout(action)) {
    for (const requestId of running) abandoned.add(requestId);
    running.clear();
    hasSignedOut ||= Boolean(store.getState().auth.token);
  }
  return next(action);
};

const isLogout = (action: unknown) => (action as { type?: unknown }).type === USER_LOGOUT;
