import {
  type AsyncThunk,
  createAsyncThunk,
  type ThunkAction,
  type ThunkDispatch,
  type UnknownAction,
} from '@reduxjs/toolkit';
import { AppError } from './AppError';
import { isProduction } from './config';
import { type HttpRequest, sendRequest } from './httpClient';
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

/** What a request action is dispatched with: the body, the list it fills, and path and query parameters by name. */
export type RequestArgs = {
  data?: unknown;
  source?: string | readonly string[];
  isLoadMore?: boolean;
  [parameter: string]: unknown;
};

/** `isLate` marks an answer to an old question: it ends its request, and no family hears of it. */
type ThunkConfig = { rejectValue: RejectedPayload; fulfilledMeta: { isLate: boolean } };

/** Arguments may be left out where none is required. */
type Dispatched<Args> = Partial<Args> extends Args ? Args | void : Args;

type RequestAction<Args, Result> = AsyncThunk<Result, Dispatched<Args>, ThunkConfig>;
type NormalizedRequest<T, Args = RequestArgs> = RequestAction<Args, FulfilledPayload<T>>;

export type AppDispatch = ThunkDispatch<RootState, undefined, UnknownAction>;
/** Steps that are dispatched like an action, and see the store as it is by then. */
export type AppThunk<Result = void> = ThunkAction<Result, RootState, undefined, UnknownAction>;

type Body<T> = { data?: T | T[]; paginator?: Paginator };
type Send = (request: HttpRequest) => Promise<Body<never> | undefined>;
type Verb = 'fetchOne' | 'fetchMany' | 'post' | 'put' | 'delete';

type RequestOptions = {
  /** The answer is handed on as it came instead of being filed as records. */
  withoutNormalize?: boolean;
  /** The answer's data comes along unchanged. */
  includeApiResponseData?: boolean;
  /** Laid over the body. */
  fixedData?: Record<string, unknown>;
  /** Laid over the path and query parameters; its `source` is where the answer is listed unless a caller names another. */
  fixedParams?: QueryRecord & { source?: string };
  isSnakeCase?: boolean;
  /** Names what the answer fills, where one request serves several fields: only the latest question for each counts. */
  field?: (args: RequestArgs) => string;
  /** Answers in place of the network: the place where sample data plugs in. */
  send?: Send;
};

type RawOptions = RequestOptions & { withoutNormalize: true };
type NormalizedOptions = RequestOptions & { withoutNormalize?: false };

export type FlowTools<Args> = {
  args: Args;
  dispatch: AppDispatch;
  getState: () => RootState;
  /** Whether she signed out since the flow began. Dispatching ends it then; what else it does must ask. */
  isOver: () => boolean;
  /** Ends the flow here, as failed; without an error it fails quietly. */
  fail: (error?: AppError) => never;
};

const METHODS = {
  fetchOne: 'GET',
  fetchMany: 'GET',
  post: 'POST',
  put: 'PUT',
  delete: 'DELETE',
} as const satisfies Record<Verb, HttpRequest['method']>;

function rejectedPayload(error: AppError): RejectedPayload {
  const { userMsg, originalErrMsg } = error;
  const isExplained = isProduction || !userMsg || userMsg === originalErrMsg;
  return {
    errCode: error.customErrCode,
    errStatusCode: error.statusCode,
    contexts: error.contexts,
    errMsg: isExplained ? userMsg : `${userMsg} - ${originalErrMsg}`,
  };
}

/** Fills the path's ":name" places and appends every parameter, those included, as the query. */
function getFullUrl(path: string, params: QueryRecord, isSnakeCase = false) {
  const filled = path.replace(/\/:([a-z0-9]+)/gi, (_, name: string) => {
    return `/${encodeURIComponent(String(params[name]))}`;
  });
  return filled + serializeQueryString(params, { snakeKey: isSnakeCase });
}

/**
 * Makes the request actions of one resource. Their types join the namespace, the name and the verb;
 * requests that share all three share their type too, and with it their loading state.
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

  /** A hand-written flow of several requests: what it returns is its result. */
  misc<Args extends object, Result>(
    name: string,
    flow: (tools: FlowTools<Args>) => Promise<Result>,
  ) {
    const run = createAsyncThunk<Result, Args | void, ThunkConfig>(
      `${this.namespace}/MISC/${name}`,
      async (args, { requestId, dispatch, getState, rejectWithValue, fulfillWithValue }) => {
        const isOver = () => startedBeforeSignOut(requestId);
        const dispatchUnlessSignedOut = (action: UnknownAction) => {
          if (isOver()) throw SIGNED_OUT;
          return dispatch(action);
        };
        let failure: unknown;
        const fail = (error?: AppError) => {
          failure = rejectWithValue(error ? rejectedPayload(error) : {});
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
          const wrapped = error instanceof AppError ? error : new AppError(error);
          return rejectWithValue(rejectedPayload(wrapped));
        }
      },
    );
    return run as RequestAction<Args, Result>;
  }

  /** A request is filed as records of the schema, or hands on what its caller says that it answers. */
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
    return options.withoutNormalize
      ? this.rawRequest(type, verb, path, options)
      : this.normalizedRequest(type, verb, path, options);
  }

  private normalizedRequest(type: string, verb: Verb, path: string, options: RequestOptions) {
    const schema = this.entitySchema as EntitySchema<T>;
    return createAsyncThunk<FulfilledPayload<T>, RequestArgs | void, ThunkConfig>(
      type,
      async (given, { requestId, rejectWithValue, fulfillWithValue }) => {
        const args = given ?? {};
        const lists = toList(args.source ?? options.fixedParams?.source);
        const tracked = lists.map((list) =>
          trackRequest(`${this.namespace}/${list}`, requestId, args.isLoadMore === true),
        );
        const field = options.field && this.trackField(options.field(args), requestId);
        try {
          const { data, paginator } = await this.makeRequest<T>(verb, path, args, options);
          // A deletion or a bare acknowledgement answers with an empty record: there is nothing to store.
          const records = data && Object.keys(data).length > 0 ? data : [];
          const current = lists.filter((_, index) => tracked[index]?.isLatest());
          // The arguments stay in the store's actions, where a form with files does not belong.
          if (args.data instanceof FormData) args.data = parseFormDataToObj(args.data);
          const payload: FulfilledPayload<T> = {
            normalized: schema.normalize(records),
            source: current.length > 0 ? current : undefined,
            paginator,
            isLoadMore: args.isLoadMore,
            ...(options.includeApiResponseData && { apiResponseData: records }),
          };
          return fulfillWithValue(payload, { isLate: field?.isLatest() === false });
        } catch (error) {
          return rejectWithValue(rejectedPayload(new AppError(error)));
        }
      },
    );
  }

  private rawRequest(type: string, verb: Verb, path: string, options: RequestOptions) {
    return createAsyncThunk<unknown, RequestArgs | void, ThunkConfig>(
      type,
      async (given, { requestId, signal, rejectWithValue, fulfillWithValue }) => {
        // Changes are no questions: the answer to each of them counts.
        const tracked =
          METHODS[verb] === 'GET'
            ? this.trackField(options.field?.(given ?? {}) ?? type, requestId)
            : undefined;
        try {
          const { data } = await this.makeRequest(verb, path, given ?? {}, options, signal);
          const empty = verb === 'fetchMany' ? [] : {};
          return fulfillWithValue(data || empty, { isLate: tracked?.isLatest() === false });
        } catch (error) {
          if (signal.aborted) return rejectWithValue({ errMsg: '' });
          return rejectWithValue(rejectedPayload(new AppError(error)));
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
    const { data = {}, source: _, ...params } = args;
    const { source: __, ...fixedParams } = options.fixedParams ?? {};
    const isSnakeCase = options.isSnakeCase ?? this.isSnakeCase;
    const url = getFullUrl(path, { ...(params as QueryRecord), ...fixedParams }, isSnakeCase);
    const body = isPlainRecord(data) ? { ...data, ...options.fixedData } : data;
    const method = METHODS[verb];
    const send = options.send ?? sendRequest;
    const response = await send({
      method,
      url,
      signal,
      ...((method === 'POST' || method === 'PUT') && {
        body: isSnakeCase ? snakeCaseObj(body) : body,
      }),
    });
    return response || {};
  }
}
