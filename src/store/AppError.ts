import { showDialog } from '#/utils/dialogs';
import { isProduction } from './config';
import { reportToSentry, setExtraSentry } from './errorReports';
import { HttpError } from './httpClient';
import { isPlainRecord } from './queryString';

const OFFLINE_MESSAGE = 'Oops, something went wrong with your internet connection';
/** What the user did or what is gone needs no report. */
const EXPECTED_STATUSES = [401, 404, 422];
const SECRET_HEADER = /authorization|cookie|token/i;

type AppErrorOptions = { debugMessage?: string; shouldReport?: boolean };

function toError(error: unknown) {
  if (error instanceof Error) return error;
  return new Error(typeof error === 'string' ? error : String(error));
}

const namesIn = (record: unknown) => (isPlainRecord(record) ? Object.keys(record) : []);

/** What helps to find the fault. Names tell enough: the values are health answers, passwords and codes. */
function extrasOf({ request: { method, url, body }, response }: HttpError) {
  const request = { method, path: url.split('?')[0], fields: namesIn(body) };
  if (!response) return { error_request: request };
  const { status, headers, data } = response;
  return {
    request_info: request,
    error_header: Object.fromEntries([...headers].filter(([name]) => !SECRET_HEADER.test(name))),
    error_data: { status, statusCode: data?.statusCode, fields: namesIn(data?.fields) },
  };
}

/** Any failure, as the app shows and reports it. Making one tells the user when she is offline, and reports what is unexpected. */
export class AppError extends Error {
  readonly err: Error;
  readonly originalErrMsg: string;
  readonly debugMsg: string;
  /** The status of the server's answer, if there was one; 500 for a fault of our own. */
  readonly statusCode: number | undefined;
  /** The server's own code for this failure. */
  readonly customErrCode: string | null;
  readonly messageBag: unknown;
  /** What is wrong with single fields, by their names. */
  readonly contexts: Record<string, string[]> | undefined;
  readonly userMsg: string;

  constructor(error: unknown, userMessage = '', options: AppErrorOptions = {}) {
    const err = toError(error);
    const isFromHttp = err instanceof HttpError;
    const answer = isFromHttp ? err.response : undefined;
    const isOffline = isFromHttp && !answer;
    const userMsg = userMessage || answer?.data?.message || (isOffline ? '' : err.message);
    super(userMsg);
    this.name = 'AppError';
    this.err = err;
    this.originalErrMsg = err.message;
    this.debugMsg = options.debugMessage || 'Error!';
    this.statusCode = isFromHttp ? answer?.status : 500;
    this.customErrCode = answer?.data?.statusCode ?? null;
    this.messageBag = answer?.data?.errors ?? null;
    this.contexts = answer?.data?.fields;
    this.userMsg = userMsg;

    if (isOffline) showDialog('', OFFLINE_MESSAGE);
    const extras = isFromHttp ? extrasOf(err) : {};
    for (const [key, value] of Object.entries(extras)) setExtraSentry(key, value);
    if (!isProduction)
      console.log('---------Debug:---------', this.debugMsg, isFromHttp ? extras : err);

    const isExpected = isOffline || EXPECTED_STATUSES.includes(this.statusCode ?? 0);
    if (!isExpected && options.shouldReport !== false) reportToSentry(err, this.debugMsg);
  }
}
