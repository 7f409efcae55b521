import { showDialog } from '#/utils/dialogs';
import { isProduction } from './config';
import { reportToSentry, setExtraSentry } from './errorReports';
import { HttpError } from './httpClient';
import { isPlainRecord } from './queryString';

export const OFFLINE_MESSAGE = 'Oops, something went wrong with your internet connection';
/** Expired tokens, missing records and invalid input are not reported. */
const EXPECTED_STATUSES = [401, 404, 422];
const SECRET_HEADER = /authorization|cookie|token/i;

type AppErrorOptions = {
  debugMessage?: string;
  shouldReport?: boolean;
  /** Leaves out the offline dialog. */
  isQuiet?: boolean;
};

function toError(error: unknown) {
  if (error instanceof Error) return error;
  return new Error(typeof error === 'string' ? error : String(error));
}

const namesIn = (record: unknown) => (isPlainRecord(record) ? Object.keys(record) : []);

/** Debug details for a report. Only field names: values can be health data, passwords or codes. */
function extrasOf({ request: { method, url, path = url, body }, response }: HttpError) {
  const request = { method, path: path.split('?')[0], fields: namesIn(body) };
  if (!response) return { error_request: request };
  const { status, headers, data } = response;
  return {
    request_info: request,
    error_header: Object.fromEntries([...headers].filter(([name]) => !SECRET_HEADER.test(name))),
    error_data: { status, statusCode: data?.statusCode, fields: namesIn(data?.fields) },
  };
}

/** Wraps any failure. Constructing one shows the offline dialog or reports an unexpected error. */
export class AppError extends Error {
  readonly err: Error;
  readonly originalErrMsg: string;
  readonly debugMsg: string;
  /** The response status, if there was a response; 500 for an error in the app. */
  readonly statusCode: number | undefined;
  /** The server's error code. */
  readonly customErrCode: string | null;
  readonly messageBag: unknown;
  /** Validation errors by field name. */
  readonly contexts: Record<string, string[]> | undefined;
  readonly userMsg: string;

  constructor(error: unknown, userMessage = '', options: AppErrorOptions = {}) {
    const err = toError(error);
    const isFromHttp = err instanceof HttpError;
    const response = isFromHttp ? err.response : undefined;
    const isOffline = isFromHttp && !response;
    const userMsg = userMessage || response?.data?.message || (isOffline ? '' : err.message);
    super(userMsg);
    this.name = 'AppError';
    this.err = err;
    this.originalErrMsg = err.message;
    this.debugMsg = options.debugMessage || 'Error!';
    this.statusCode = isFromHttp ? response?.status : 500;
    this.customErrCode = response?.data?.statusCode ?? null;
    this.messageBag = response?.data?.errors ?? null;
    this.contexts = response?.data?.fields;
    this.userMsg = userMsg;

    if (isOffline && !options.isQuiet) showDialog('', OFFLINE_MESSAGE);
    const extras = isFromHttp ? extrasOf(err) : {};
    for (const [key, value] of Object.entries(extras)) setExtraSentry(key, value);
    if (!isProduction)
      console.log('---------Debug:---------', this.debugMsg, isFromHttp ? extras : err);

    const isExpected = isOffline || EXPECTED_STATUSES.includes(this.statusCode ?? 0);
    if (!isExpected && options.shouldReport !== false) reportToSentry(err, this.debugMsg);
  }
}
