import type { UnknownAction } from '@reduxjs/toolkit';

/** The payload of a failed request; a silent failure has no `errMsg`. */
export type RejectedPayload = {
  errMsg?: string;
  /** The request state's error if no flash message follows, as a dialog has shown it or nobody has asked. */
  shownError?: string;
  errCode?: string | null;
  errStatusCode?: number;
  contexts?: Record<string, string[]>;
};

type Phase<Action> = { match(action: UnknownAction): action is UnknownAction & Action };
type Request<Good, Bad> = { fulfilled: Phase<Good>; rejected: Phase<Bad> };

/** Whether the server refused it. After any other failure, a write may have been carried out. */
export const isRefusal = ({ errStatusCode = 500 }: Pick<RejectedPayload, 'errStatusCode'> = {}) =>
  errStatusCode >= 400 && errStatusCode < 500;

/** Whether a dispatched request was fulfilled; narrows its payload. */
export const requestOK = <Good>(
  result: UnknownAction,
  request: Pick<Request<Good, unknown>, 'fulfilled'>,
): result is UnknownAction & Good => request.fulfilled.match(result);

export const requestFailed = <Bad>(
  result: UnknownAction,
  request: Pick<Request<unknown, Bad>, 'rejected'>,
): result is UnknownAction & Bad => request.rejected.match(result);
