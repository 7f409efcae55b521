import { createSlice } from '@reduxjs/toolkit';
import { ENDPOINTS } from '#/store/endpoints';
import type { OfView } from '#/store/entities/journeys/types';
import { registerSlice } from '#/store/registerSlice';
import { ThunkApi } from '#/store/ThunkApi';
import type { ActionPlan } from './types';

type ActionPlansState = { carouselData: ActionPlan[] };

export const fetchActionPlans = new ThunkApi('actionPlan').fetch<OfView, ActionPlan[]>(
  ENDPOINTS.ACTION_PLANS,
  '',
  { withoutNormalize: true },
);

const slice = createSlice({
  name: 'actionPlans',
  initialState: { carouselData: [] } as ActionPlansState,
  reducers: {},
  extraReducers(builder) {
    builder.addCase(fetchActionPlans.fulfilled, (state, { payload }) => {
      state.carouselData = payload;
    });
  },
});

export const selectActionPlans = registerSlice(slice);
