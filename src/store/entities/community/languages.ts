import { createSlice, isAnyOf } from '@reduxjs/toolkit';
import type { LanguageSettings } from '#/records/community';
import { COMMUNITY_ENDPOINTS } from '#/store/endpoints';
import { registerSlice } from '#/store/registerSlice';
import { requestOK } from '#/store/results';
import type { RootState } from '#/store/state';
import { ThunkApi } from '#/store/ThunkApi';
import { markFeedsStale } from './feeds';

const LANGUAGE_SETTINGS = `${COMMUNITY_ENDPOINTS.TOPICS}/language-settings`;
const RAW = { withoutNormalize: true } as const;

const api = new ThunkApi('communityLanguage');

export const fetchCommunityLanguage = api.fetch<object, LanguageSettings>(
  LANGUAGE_SETTINGS,
  '',
  RAW,
);
const updateCommunityLang = api.put<{ data: { codes: string[] } }, Partial<LanguageSettings>>(
  LANGUAGE_SETTINGS,
  'updateLang',
  RAW,
);

const initialState: { languages: LanguageSettings } = {
  languages: { all: [], current: [], popular: [] },
};

const selectCommunityLanguage = registerSlice(
  createSlice({
    name: 'communityLanguage',
    initialState,
    reducers: {},
    extraReducers(builder) {
      builder.addMatcher(
        isAnyOf(fetchCommunityLanguage.fulfilled, updateCommunityLang.fulfilled),
        (state, { payload }) => {
          const { all = [], current = [], popular = [] } = { ...state.languages, ...payload };
          state.languages = { all, current, popular };
        },
      );
    },
  }),
);

export const getLanguages = (state: RootState) => selectCommunityLanguage(state).languages;

let lastUpdate: Promise<unknown> = Promise.resolve();

/**
 * Adds or removes one feed language and resolves with the new current ones. The server takes the
 * whole list, so each update waits for the one before it and builds on its result.
 */
export const updateCommunityLangMisc = api.misc<
  { code: string; isShown: boolean },
  LanguageSettings['current']
>('updateLangMisc', async ({ args: { code, isShown }, dispatch, getState, fail }) => {
  const update = lastUpdate.then(() => {
    const current = getLanguages(getState()).current.map((language) => language.code);
    const codes = isShown ? [...new Set([...current, code])] : current.filter((c) => c !== code);
    return dispatch(updateCommunityLang({ data: { codes } }));
  });
  lastUpdate = Promise.allSettled([update]);
  const result = await update;
  markFeedsStale();
  return requestOK(result, updateCommunityLang) ? getLanguages(getState()).current : fail();
});
