import {
  type ActionReducerMapBuilder,
  createSelector,
  createSlice,
  type SliceCaseReducers,
  type UnknownAction,
  type ValidateSliceCaseReducers,
} from '@reduxjs/toolkit';
import type { RecordId } from '#/records/RecordId';
import { registerSlice } from './registerSlice';
import type { EntitySchema } from './schema';
import {
  createSourceSelector,
  deleteSuccess,
  emptySources,
  type FulfilledPayload,
  fetchSuccess,
  type SourceLists,
  type SourceView,
  type Table,
  upsertMany,
} from './sources';
import type { RootState } from './state';

/** The entity table, its lists and the family's extra fields. */
export type FamilyState<T, Extra = object> = { entities: Table<T> } & SourceLists & Extra;

/** A request with a fulfilled action of this shape. */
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
  /** The slice's key in the store. */
  key: string;
  schema: EntitySchema<T>;
  /** The names of its lists. */
  sources?: readonly Name[];
  /** Requests whose records are merged into the table and added to their `source` list. */
  storedFrom?: readonly RequestWith<Stored<T>>[];
  /** Requests that delete the record named by their `id` argument. */
  removedBy?: readonly RequestWith<Removed>[];
  merge?: (table: Table<T>, records: Table<T> | undefined) => void;
  extraState?: Extra;
  reducers?: ValidateSliceCaseReducers<FamilyState<T, Extra>, Actions>;
  extraReducers?: (builder: ActionReducerMapBuilder<FamilyState<T, Extra>>) => void;
};

/** Matches the fulfilled actions of these requests. */
function isFulfilledOneOf<Result>(requests: readonly RequestWith<Result>[]) {
  const types = new Set(requests.map((request) => request.fulfilled.type));
  return (action: UnknownAction): action is UnknownAction & Result => types.has(action.type);
}

/**
 * Creates and registers an entity slice with its table, lists and selectors.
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

  /** Uses shallow copies: Immer drafts are several times slower on a large table. */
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

  const selectEntities = (state: RootState) => selectState(state).entities;
  const selectById = (state: RootState, id: RecordId): T | undefined => selectEntities(state)[id];
  const selectAll = createSelector(selectEntities, (entities) => Object.values(entities));
  const selectIds = createSelector(selectAll, (records) => records.map(schema.idOf));
  const selectTotal = (state: RootState) => selectAll(state).length;

  return {
    selectState,
    actions: slice.actions,
    selectById,
    /** The whole table, whatever its lists hold. */
    selectors: { selectById, selectIds, selectEntities, selectAll, selectTotal },
    lists,
  };
}
