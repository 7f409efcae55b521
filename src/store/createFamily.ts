import {
  type ActionReducerMapBuilder,
  createSlice,
  type SliceCaseReducers,
  type UnknownAction,
  type ValidateSliceCaseReducers,
} from '@reduxjs/toolkit';
import { registerSlice } from './registerSlice';
import type { EntitySchema, RecordId } from './schema';
import {
  createSourceSelector,
  deleteSuccess,
  emptySources,
  type FulfilledPayload,
  fetchSuccess,
  type Merge,
  type SourceLists,
  type SourceView,
  type Table,
  upsertMany,
} from './sources';
import type { RootState } from './state';

/** A family's records in one table, the lists made of them, and what fields it has of its own. */
export type FamilyState<T, Extra = object> = { entities: Table<T> } & SourceLists & Extra;

/** A request whose good end looks like this. */
type RequestWith<Result> = {
  fulfilled: { type: string; match(action: UnknownAction): action is UnknownAction & Result };
};
type Stored<T> = { payload: FulfilledPayload<T> };
type Removed = { meta: { arg: { id: RecordId } } };

type FamilyOptions<
  T extends object,
  Extra extends object,
  Actions extends SliceCaseReducers<FamilyState<T, Extra>>,
  Name extends string,
> = {
  /** Where the family lives in the store. */
  key: string;
  schema: EntitySchema<T>;
  /** The names of its lists. */
  sources?: readonly Name[];
  /** Requests whose records join the table, and the list that they are asked for. */
  storedFrom?: readonly RequestWith<Stored<T>>[];
  /** Requests after which the record named by their `id` is gone. */
  removedBy?: readonly RequestWith<Removed>[];
  merge?: Merge;
  extraState?: Extra;
  reducers?: ValidateSliceCaseReducers<FamilyState<T, Extra>, Actions>;
  extraReducers?: (builder: ActionReducerMapBuilder<FamilyState<T, Extra>>) => void;
};

/** Tells the good ends of these requests; requests that share a type count once. */
function isFulfilledOneOf<Result>(requests: readonly RequestWith<Result>[]) {
  const types = new Set(requests.map((request) => request.fulfilled.type));
  return (action: UnknownAction): action is UnknownAction & Result => types.has(action.type);
}

/**
 * Makes a family of records: its slice, its table, its lists and their selectors.
 * What is special about it comes in `extraState`, `reducers` and `extraReducers`.
 */
export function createFamily<
  T extends object,
  Extra extends object,
  Actions extends SliceCaseReducers<FamilyState<T, Extra>>,
  Name extends string = never,
>({
  key,
  schema,
  sources = [],
  storedFrom = [],
  removedBy = [],
  merge = upsertMany,
  extraState,
  reducers,
  extraReducers,
}: FamilyOptions<T, Extra, Actions, Name>) {
  type State = FamilyState<T, Extra>;

  const initialState = { entities: {}, sources: emptySources(sources), ...extraState } as State;

  const slice = createSlice({
    name: key,
    initialState,
    reducers: (reducers ?? {}) as ValidateSliceCaseReducers<State, Actions>,
    extraReducers(builder) {
      extraReducers?.(builder);
      builder.addMatcher(isFulfilledOneOf(removedBy), (draft, { meta }) => {
        const state = draft as State;
        delete state.entities[meta.arg.id];
        deleteSuccess(state, meta.arg.id);
      });
    },
  });

  const isStored = isFulfilledOneOf(storedFrom);

  /** Plain copies, no drafts: those cost a large table several times the work. */
  function reducer(before: State | undefined, action: UnknownAction): State {
    const state = slice.reducer(before, action);
    if (!isStored(action)) return state;
    const { payload } = action;
    const next = { ...state, entities: { ...state.entities }, sources: { ...state.sources } };
    merge(next.entities, payload.normalized.entities[schema.entityKey]);
    fetchSuccess(next, payload);
    return next;
  }

  const selectState = registerSlice({ ...slice, reducer });

  /** A selector for each list. */
  const lists = {} as Record<Name, (state: RootState) => SourceView<T>>;
  for (const list of sources) lists[list] = createSourceSelector(selectState, list);

  return {
    selectState,
    actions: slice.actions,
    selectById: (state: RootState, id: RecordId): T | undefined => selectState(state).entities[id],
    lists,
  };
}
