import {
  type ActionReducerMapBuilder,
  createSlice,
  type SliceCaseReducers,
  type UnknownAction,
  type ValidateSliceCaseReducers,
} from '@reduxjs/toolkit';
import type { EntitySchema, RecordId } from './schema';
import {
  createSourceSelector,
  deleteSuccess,
  emptySources,
  fetchSuccess,
  type Merge,
  type SourceLists,
  type SourceView,
  type Table,
  upsertMany,
} from './sources';
import type { FulfilledPayload } from './ThunkApi';

/** A family's records in one table, the lists made of them, and what fields it has of its own. */
export type FamilyState<T, Own = object> = { entities: Table<T> } & SourceLists & Own;

/** A request whose good end looks like this. */
type EndsWith<Result> = {
  fulfilled: { type: string; match(action: UnknownAction): action is UnknownAction & Result };
};
type Filed<T> = { payload: FulfilledPayload<T> };
type Removed = { meta: { arg: { id: RecordId } } };

type FamilyOptions<
  T extends object,
  Key extends string,
  Own extends object,
  Actions extends SliceCaseReducers<FamilyState<T, Own>>,
  Name extends string,
> = {
  /** Where the family lives in the store. */
  key: Key;
  schema: EntitySchema<T>;
  /** The names of its lists. */
  sources?: readonly Name[];
  /** Requests whose records join the table, and the list that they are asked for. */
  files?: readonly EndsWith<Filed<T>>[];
  /** Requests after which the record named by their `id` is gone. */
  removes?: readonly EndsWith<Removed>[];
  merge?: Merge;
  own?: Own;
  reducers?: ValidateSliceCaseReducers<FamilyState<T, Own>, Actions>;
  extraReducers?: (builder: ActionReducerMapBuilder<FamilyState<T, Own>>) => void;
};

/** Tells the good ends of these requests; requests that share a type count once. */
function endOf<Result>(requests: readonly EndsWith<Result>[]) {
  const types = new Set(requests.map((request) => request.fulfilled.type));
  return (action: UnknownAction): action is UnknownAction & Result => types.has(action.type);
}

/**
 * Makes a family of records: its slice, its table, its lists and their selectors.
 * What is special about it comes in `own`, `reducers` and `extraReducers`.
 */
export function createFamily<
  T extends object,
  Key extends string,
  Own extends object,
  Actions extends SliceCaseReducers<FamilyState<T, Own>>,
  Name extends string = never,
>({
  key,
  schema,
  sources = [],
  files = [],
  removes = [],
  merge = upsertMany,
  own,
  reducers,
  extraReducers,
}: FamilyOptions<T, Key, Own, Actions, Name>) {
  type State = FamilyState<T, Own>;
  type Store = { [K in Key]: State };

  const initialState = { entities: {}, sources: emptySources(sources), ...own } as State;
  const selectFamily = (state: Store) => state[key];

  const slice = createSlice({
    name: key,
    initialState,
    reducers: (reducers ?? {}) as ValidateSliceCaseReducers<State, Actions>,
    extraReducers(builder) {
      extraReducers?.(builder);
      builder.addMatcher(endOf(removes), (draft, { meta }) => {
        const state = draft as State;
        delete state.entities[meta.arg.id];
        deleteSuccess(state, meta.arg.id);
      });
    },
  });

  const isFiled = endOf(files);

  /** Plain copies, no drafts: those cost a large table several times the work. */
  function reducer(before: State | undefined, action: UnknownAction): State {
    const state = slice.reducer(before, action);
    if (!isFiled(action)) return state;
    const { payload } = action;
    const filed = { ...state, entities: { ...state.entities }, sources: { ...state.sources } };
    merge(filed.entities, payload.normalized.entities[schema.entityKey]);
    fetchSuccess(filed, payload);
    return filed;
  }

  /** A selector for each list. */
  const lists = {} as Record<Name, (state: Store) => SourceView<T>>;
  for (const list of sources) lists[list] = createSourceSelector(selectFamily, list);

  return {
    reducer,
    actions: slice.actions,
    selectById: (state: Store, id: RecordId): T | undefined => selectFamily(state).entities[id],
    lists,
  };
}
