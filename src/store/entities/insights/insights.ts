import { createSelector, createSlice } from '@reduxjs/toolkit';
import type { DailyInsight, InsightGroup } from '#/records/insights';
import { ENDPOINTS } from '#/store/endpoints';
import { registerSlice } from '#/store/registerSlice';
import { listOf } from '#/store/sources';
import type { RootState } from '#/store/state';
import { ThunkApi } from '#/store/ThunkApi';

export const fetchInsights = new ThunkApi('insight').fetch<object, InsightGroup[]>(
  ENDPOINTS.INSIGHTS,
  'insights',
  { withoutNormalize: true },
);

const initialState: { insights: InsightGroup[] } = { insights: [] };

const selectInsights = registerSlice(
  createSlice({
    name: 'insights',
    initialState,
    reducers: {},
    extraReducers(builder) {
      builder.addCase(fetchInsights.fulfilled, (state, { payload }) => {
        state.insights = listOf(payload);
      });
    },
  }),
);

export const getInsights = (state: RootState) => selectInsights(state).insights;

/** A card with the index of its group. */
export type InsightSlide = DailyInsight & { parentIndex: number };

/** The cards of all groups in one list. */
export const getInsightSlides = createSelector([getInsights], (groups): InsightSlide[] =>
  groups.flatMap(({ insights = [] }, parentIndex) =>
    insights.map((card) => ({ ...card, parentIndex })),
  ),
);
