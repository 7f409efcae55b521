import { createSlice } from '@reduxjs/toolkit';
import type { TRACK_VALUES } from '#/constants/trackers';
import { ENDPOINTS } from '#/store/endpoints';
import { ThunkApi } from '#/store/ThunkApi';
import type { ActionPlan } from './types';

export type ActionPlansState = { carouselData: ActionPlan[] };

export const fetchActionPlans = new ThunkApi('actionPlan').fetch<
  { methodKey?: typeof TRACK_VALUES.PERIOD },
  ActionPlan[]
>(ENDPOINTS.ACTION_PLANS, '', { withoutNormalize: true });

const slice = createSlice({
  name: 'actionPlans',
  initialState: { carouselData: [] } as ActionPlansState,
  reducers: {},
  extraReducers(builder) {
    builder.addCase(fetchActionPlans.fulfilled, (state, { payload, meta }) => {
      if (!meta.isLate) state.carouselData = payload;
    });
  },
});

export const actionPlansReducer = slice.reducer;
