import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { registerSlice } from './registerSlice';
import type { RootState } from './state';

export type Texts = Partial<Record<string, string>>;

const slice = createSlice({
  name: 'unsentTexts',
  initialState: {} as Partial<Record<string, Texts>>,
  reducers: {
    keepTexts(state, { payload }: PayloadAction<{ form: string; texts?: Texts }>) {
      const { form, texts } = payload;
      state[form] = texts && { ...state[form], ...texts };
    },
  },
});

/** Call it with a form's texts before sending them and on changes, and without once the server has them. */
export const { keepTexts } = slice.actions;
const selectTexts = registerSlice(slice);

const NO_TEXTS: Texts = {};

/** What she has sent, and the server has not accepted. The form may have been closed meanwhile. */
export const getUnsentTexts = (state: RootState, form: string) =>
  selectTexts(state)[form] ?? NO_TEXTS;
