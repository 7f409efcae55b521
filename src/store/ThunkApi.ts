import {
  type AsyncThunk,
  createAsyncThunk,
  type ThunkAction,
  type UnknownAction,
} from '@reduxjs/toolkit';
import { MESSAGES } from '#/constants/messages';
import { trackLoading } from '#/platform/scheduling';
import { AppError, OFFLINE_MESSAGE } from './AppError';
import { inBackground, isInBackground } from './background';
import { isProduction } from './config';
import { HttpError, type HttpRequest, sendAhead, sendRequest } from './httpClient';
import {
  isPlainRecord,
  parseFormDataToObj,
  type QueryRecord,
  serializeQueryString,
  snakeCaseObj,
} from './queryString';
import { trackRequest } from './requestOrder';
import type { RejectedPayload } from './results';
import type { EntitySchema } from './schema';
import { SIGNED_OUT, startedBeforeSignOut } from './signOut';
import { type FulfilledPayload, type Paginator, toList } from './sources';
import type { RootState } from './state';

/** The arguments of a paged list's request. */
export type PageArgs = { page?: number; isLoadMore?: boolean };

/** See `useDraftId`. */
export type OfDraft = { draftId?: string };

/** The argument of a request action: body, target list, and path and query parameters. */
export type RequestArgs = OfDraft & {
  data?: unknown;
  source?: string | readonly string[];
  isLoadMore?: boolean;
  [parameter: string]: unknown;
};

/** `isLate` marks the response to a superseded request: only the UI slice sees it. */
type ThunkConfig = { rejectValue: RejectedPayload; fulfilledMeta: { isLate: boolean } };

/** Arguments may be left out where none is required. */
type Dispatched<Args> = Partial<Args> extends Args ? Args | void : Args;

type FlowAction<Args, Result> = AsyncThunk<Result, Dispatched<Args>, ThunkConfig>;
type RequestAction<Args, Result> = FlowAction<Args, Result> & {
  /** Sends the request now, as the user with this token. The next dispatches take the response. */
  sendAhead(args: Args, token?: string, uses?: number): Promise<{ data?: unknown }>;
};
type NormalizedRequest<T, Args = RequestArgs> = RequestAction<Args, FulfilledPayload<T>>;

/** A plain thunk, for steps that need no request state. */
export type AppThunk<Result = void> = ThunkAction<Result, RootState, undefined, UnknownAction>;
/** Refuses `dispatch(load)` where `dispatch(load())` is meant, which would do nothing. */
type CalledThunk<Result> = AppThunk<Result> &
  (Result extends (...args: never[]) => unknown ? never : unknown);
export type AppDispatch = {
  <Result>(thunk: CalledThunk<Result>): Result;
  <Action extends UnknownAction>(action: Action): Action;
};

type Body<T> = { data?: T | T[]; paginator?: Paginator };
type Send = (request: HttpRequest) => Promise<Body<never> | undefined>;
type Verb = 'fetchOne' | 'fetchMany' | 'post' | 'put' | 'delete';

type RequestOptions = {
  /** Return the response data without normalising it. */
  withoutNormalize?: boolean;
  /** Also include the unchanged response data in the payload. */
  includeApiResponseData?: boolean;
  /** Merged into the body. */
  fixedData?: Record<string, unknown>;
  /** Merged into the path and query parameters; its `source` is the default list. */
  fixedParams?: QueryRecord & { source?: string };
  isSnakeCase?: boolean;
  requestConfig?: Pick<HttpRequest, 'outlivesSignOut' | 'headers' | 'isIdempotent'>;
  /** Names the state field that the response fills: only the latest request per field is stored. */
  field?: (args: RequestArgs) => string;
  /** In development, answers from the sample data in `store/mocks` instead of the server. */
  dummyData?: boolean;
  /** Replaces the HTTP client, for tests. */
  send?: Send;
};

type RawOptions = RequestOptions & { withoutNormalize: true };
type NormalizedOptions = RequestOptions & { withoutNormalize?: false };

export type FlowTools<Args> = {
  args: Args;
  dispatch: AppDispatch;
  getState: () => RootState;
  /** Whether the user signed out since the flow began. `dispatch` then throws; other effects must check this. */
  isOver: () => boolean;
  /** Rejects the flow; without an error no message is shown. */
  fail: (error?: AppError) => never;
};

const METHODS = {
  fetchOne: 'GET',
  fetchMany: 'GET',
  post: 'POST',
  put: 'PUT',
  delete: 'DELETE',
} as const satisfies Record<Verb, HttpRequest['method']>;

/** Replaces messages that were written for developers: a bare HTTP status, or a fault in the app's code. */
function plainMessage({ err, userMsg, originalErrMsg }: AppError) {
  const isTechnical = err instanceof HttpError || err.name !== 'Error';
  return isTechnical && userMsg && userMsg === originalErrMsg ? MESSAGES.Common.error : userMsg;
}

function rejectedPayload(cause: unknown, isQuiet: boolean): RejectedPayload {
  const error = cause instanceof AppError ? cause : new AppError(cause, '', { isQuiet });
  const { originalErrMsg, statusCode } = error;
  const userMsg = plainMessage(error);
  const isExplained = isProduction || !userMsg || userMsg === originalErrMsg;
  const message = isExplained ? userMsg : `${userMsg} - ${originalErrMsg}`;
  return {
    errCode: error.customErrCode,
    errStatusCode: statusCode,
    contexts: error.contexts,
    shownError: statusCode === undefined ? OFFLINE_MESSAGE : message,
    errMsg: isQuiet ? undefined : message,
  };
}

/** Some servers write counts as text. */
const toNumbers = (paginator: Paginator) =>
  Object.fromEntries(
    Object.entries(paginator).map(([name, value]) => [name, Number(value ?? 0)]),
  ) as Paginator;

const isMissing = (error: unknown) => error instanceof HttpError && error.response?.status === 404;

/** Fills the path's ":name" placeholders and appends all parameters, those included, as the query. */
function getFullUrl(path: string, params: QueryRecord, isSnakeCase = false) {
  const filled = path.replace(/\/:([a-z0-9]+)/gi, (_, name: string) => {
    return `/${encodeURIComponent(String(params[name]))}`;
  });
  return filled + serializeQueryString(params, { snakeKey: isSnakeCase });
}

/**
 * Creates the request actions of one resource. An action type is namespace, name and verb;
 * requests that share all three also share their loading state.
 */
export class ThunkApi<T extends object = never> {
  constructor(
    readonly namespace: string,
    readonly entitySchema?: EntitySchema<T>,
    readonly isSnakeCase = false,
  ) {}

  readonly fetchOne = this.requestMaker('fetchOne');
  readonly fetch = this.requestMaker('fetchMany');
  readonly post = this.requestMaker('post');
  readonly put = this.requestMaker('put');
  readonly delete = this.requestMaker('delete');

  /** A hand-written flow of several requests; its return value is the payload. */
  misc<Args extends object, Result>(
    name: string,
    flow: (tools: FlowTools<Args>) => Promise<Result>,
  ) {
    const run = createAsyncThunk<Result, Args | void, ThunkConfig>(
      `${this.namespace}/MISC/${name}`,
      async (args, { requestId, dispatch, getState, rejectWithValue, fulfillWithValue }) => {
        const isQuiet = isInBackground();
        const isOver = () => startedBeforeSignOut(requestId);
        const dispatchUnlessSignedOut = (action: UnknownAction) => {
          if (isOver()) throw SIGNED_OUT;
          return isQuiet ? inBackground(() => dispatch(action)) : dispatch(action);
        };
        let failure: unknown;
        const fail = (error?: AppError) => {
          failure = rejectWithValue(error ? rejectedPayload(error, isQuiet) : {});
          throw failure;
        };
        try {
          const result = await flow({
            args: args ?? ({} as Args),
            dispatch: dispatchUnlessSignedOut as AppDispatch,
            getState: getState as () => RootState,
            isOver,
            fail,
          });
          return fulfillWithValue(result, { isLate: false });
        } catch (error) {
          if (error === failure) throw error;
          if (error === SIGNED_OUT) return rejectWithValue({});
          return rejectWithValue(rejectedPayload(error, isQuiet));
        }
      },
    );
    return run as FlowAction<Args, Result>;
  }

  /** A plain call that returns the response body and leaves the store alone. No family needs it yet. */
  createApiRequestThunk(verb: Verb, path: string, options: RequestOptions = {}) {
    return (args: RequestArgs = {}) => this.makeRequest<T>(verb, path, args, options);
  }

  /** A request is normalised by the schema, or returns raw data of the type that the caller declares. */
  private requestMaker(verb: Verb) {
    const request = this.request.bind(this, verb);

    function make<Args extends object, Result>(
      path: string,
      name: string,
      options: RawOptions,
    ): RequestAction<Args, Result>;
    function make<Args extends object = RequestArgs>(
      path: string,
      name?: string,
      options?: NormalizedOptions,
    ): NormalizedRequest<T, Args>;
    function make(path: string, name = '', options: RequestOptions = {}) {
      return request(path, name, options);
    }
    return make;
  }

  private request(verb: Verb, path: string, name: string, options: RequestOptions) {
    const resource = verb === 'delete' ? [this.namespace, name, verb] : [name, verb];
    const raw = options.withoutNormalize ? ['withoutNormalize'] : [];
    const type = [this.namespace, ...raw, ...resource].filter(Boolean).join('/');
    if (!options.withoutNormalize && !this.entitySchema) {
      throw new Error(
        'Normalize Error: Missing schemaEntity declaration. Locate at class constructor',
      );
    }
    const action = options.withoutNormalize
      ? this.rawRequest(type, verb, path, options)
      : this.normalizedRequest(type, verb, path, options);
    return Object.assign(action, {
      sendAhead: (args: RequestArgs, token?: string, uses?: number) => {
        const send: Send = (request) => trackLoading(sendAhead(request, token, uses));
        return this.makeRequest(verb, path, args, { ...options, send });
      },
    });
  }

  private normalizedRequest(type: string, verb: Verb, path: string, options: RequestOptions) {
    const schema = this.entitySchema as EntitySchema<T>;
    const request = createAsyncThunk<FulfilledPayload<T>, RequestArgs | void, ThunkConfig>(
      type,
      async (given, { requestId, rejectWithValue, fulfillWithValue }) => {
        const isQuiet = isInBackground();
        const args = given ?? {};
        const lists = toList(args.source ?? options.fixedParams?.source);
        const tracked = lists.map((list) =>
          trackRequest(`${this.namespace}/${list}`, requestId, args.isLoadMore === true),
        );
        const field = options.field && this.trackField(options.field(args), requestId);
        try {
          const { data, paginator } = await this.makeRequest<T>(verb, path, args, options);
          // A deletion or a bare acknowledgement returns an empty record: there is nothing to store.
          const records = data && Object.keys(data).length > 0 ? data : [];
          const current = lists.filter((_, index) => tracked[index]?.isLatest());
          // The argument ends up in actions, which must not hold files.
          if (args.data instanceof FormData) args.data = parseFormDataToObj(args.data);
          const payload: FulfilledPayload<T> = {
            normalized: schema.normalize(records),
            source: current.length > 0 ? current : undefined,
            paginator: paginator && toNumbers(paginator),
            isLoadMore: args.isLoadMore,
            ...(options.includeApiResponseData && { apiResponseData: records }),
          };
          return fulfillWithValue(payload, { isLate: field?.isLatest() === false });
        } catch (error) {
          if (startedBeforeSignOut(requestId)) return rejectWithValue({});
          return rejectWithValue(rejectedPayload(error, isQuiet));
        }
      },
    );
    // The step above that replaces a form must not change the caller's argument.
    return Object.assign((args: RequestArgs | void) => request(args && { ...args }), request);
  }

  private rawRequest(type: string, verb: Verb, path: string, options: RequestOptions) {
    return createAsyncThunk<unknown, RequestArgs | void, ThunkConfig>(
      type,
      async (given, { requestId, signal, rejectWithValue, fulfillWithValue }) => {
        const isQuiet = isInBackground();
        // Only reads can be superseded: the response to every write counts.
        const tracked =
          METHODS[verb] === 'GET'
            ? this.trackField(options.field?.(given ?? {}) ?? type, requestId)
            : undefined;
        try {
          const { data } = await this.makeRequest(verb, path, given ?? {}, options, signal);
          const empty = verb === 'fetchMany' ? [] : {};
          return fulfillWithValue(data || empty, { isLate: tracked?.isLatest() === false });
        } catch (error) {
          if (signal.aborted || startedBeforeSignOut(requestId))
            return rejectWithValue({ errMsg: '' });
          return rejectWithValue(rejectedPayload(error, isQuiet));
        }
      },
    );
  }

  private trackField(field: string, requestId: string) {
    return trackRequest(`${this.namespace}/${field}`, requestId, false);
  }

  private async makeRequest<Record>(
    verb: Verb,
    path: string,
    args: RequestArgs,
    options: RequestOptions,
    signal?: AbortSignal,
  ): Promise<Body<Record>> {
    const { data = {}, source: _, draftId, ...params } = args;
    const { source: __, ...fixedParams } = options.fixedParams ?? {};
    const isSnakeCase = options.isSnakeCase ?? this.isSnakeCase;
    const url = getFullUrl(path, { ...(params as QueryRecord), ...fixedParams }, isSnakeCase);
    const body = isPlainRecord(data) ? { ...data, ...options.fixedData } : data;
    const method = METHODS[verb];
    // The bundler drops this branch, and with it the sample data, from production builds.
    if (__DEV__ && options.dummyData) {
      return require('./mocks/requestDummyData').requestDummyData({ method, url });
    }
    const send: Send = options.send ?? ((request) => trackLoading(sendRequest(request)));
    try {
      const response = await send({
        ...options.requestConfig,
        method,
        url,
        path,
        signal,
        draftId,
        ...((method === 'POST' || method === 'PUT') && {
          body: isSnakeCase ? snakeCaseObj(body) : body,
        }),
      });
      return response || {};
    } catch (error) {
      // Another device has already deleted the record.
      const isDeleted = verb === 'delete' && /\/:\w+$/.test(path) && isMissing(error);
      if (isDeleted) return {};
      throw error;
    }
  }
}
