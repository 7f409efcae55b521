import { createAction, nanoid, type UnknownAction } from '@reduxjs/toolkit';
import { registerSlice } from './registerSlice';
import type { RootState } from './state';
import type { AppThunk } from './ThunkApi';

type Draft<Values> = {
  /** Names the record that she is writing, as the `draftId` of its request. */
  id?: string;
  /** Only what she has changed. */
  values: Partial<Values>;
};

export type Drafts<Values extends object> = ReturnType<typeof createDrafts<Values>>;

/** What she has typed on, behind the text that was sent. */
function withoutSent(typed: unknown, sent: unknown) {
  if (typed === sent) return undefined;
  const isLonger = typeof typed === 'string' && typeof sent === 'string' && typed.startsWith(sent);
  return isLonger ? typed.slice(sent.length).trimStart() : typed;
}

const hasText = (value: unknown) =>
  (typeof value === 'string' || Array.isArray(value)) && value.length > 0;

/**
 * What she has typed in a form and the server doesn't have yet, by the form's subject. It outlasts
 * the page, and in a browser a reload of the tab, until she signs out.
 */
export function createDrafts<Values extends object>(name: string) {
  type State = Partial<Record<string, Draft<Values>>>;
  const none: Draft<Values> = { values: {} };
  const initialState: State = {};

  const set = createAction<{ key: string; draft?: Draft<Values> }>(`${name}/set`);
  const slice = {
    reducerPath: name,
    getInitialState: () => initialState,
    reducer: (drafts = initialState, action: UnknownAction) =>
      set.match(action) ? { ...drafts, [action.payload.key]: action.payload.draft } : drafts,
  };
  const select = registerSlice<State>(slice, { survivesReload: true });

  const get = (state: RootState, key: string) => select(state)[key] ?? none;

  return {
    get,

    change:
      (key: string, changes: Partial<Values>): AppThunk =>
      (dispatch, getState) => {
        const { id, values } = get(getState(), key);
        // Once she has emptied the form, she is writing another record.
        const isSame = Object.values(values).some(hasText);
        const draft = { id: isSame ? id : nanoid(), values: { ...values, ...changes } };
        dispatch(set({ key, draft }));
      },

    /** Forgets the draft, or what of it was `sent`. Returns whether she has typed on. */
    end:
      (key: string, sent?: Partial<Values>): AppThunk<boolean> =>
      (dispatch, getState) => {
        const { values } = get(getState(), key);
        const rest: Partial<Values> = { ...values };
        for (const field in sent) {
          const left = withoutSent(rest[field], sent[field]);
          if (left === undefined) delete rest[field];
          else Object.assign(rest, { [field]: left });
        }
        const draft =
          sent && Object.values(rest).some(hasText) ? { id: nanoid(), values: rest } : undefined;
        dispatch(set({ key, draft }));
        return draft !== undefined;
      },
  };
}
