import { isAnyOf, isFulfilled, isPending, isRejected, type Middleware } from '@reduxjs/toolkit';

/** The store forgets the user on this action. */
export const USER_LOGOUT = 'USER_LOGOUT';

/** Ends what one user began and the next must not get. */
export const SIGNED_OUT = new Error('She signed out meanwhile');

const running = new Set<string>();
const abandoned = new Set<string>();

/** Whether she signed out since this request or flow began. */
export const startedBeforeSignOut = (requestId: string) => abandoned.has(requestId);

const isSettled = isAnyOf(isFulfilled, isRejected);

/** Keeps answers that arrive after a sign-out away from the next user's store. */
export const dropResponsesAfterSignOut: Middleware = () => (next) => (action) => {
  if (isPending(action)) running.add(action.meta.requestId);
  if (isSettled(action)) {
    const { requestId } = action.meta;
    running.delete(requestId);
    if (abandoned.delete(requestId)) return action;
  }
  if (isLogout(action)) {
    for (const requestId of running) abandoned.add(requestId);
    running.clear();
  }
  return next(action);
};

const isLogout = (action: unknown) => (action as { type?: unknown }).type === USER_LOGOUT;
