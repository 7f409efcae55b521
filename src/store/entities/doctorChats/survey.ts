import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { SurveyAnswers } from '#/records/doctorChats';
import { DOCTOR_CHATS_ENDPOINT } from '#/store/endpoints';
import { registerSlice } from '#/store/registerSlice';
import { ThunkApi } from '#/store/ThunkApi';

const api = new ThunkApi('doctorChat');

export const checkCanStartSurvey = api.fetch<object, { canStartSurvey?: boolean }>(
  DOCTOR_CHATS_ENDPOINT.CAN_START_SURVEY,
  'canStartSurvey',
  { withoutNormalize: true },
);

export const answerSurvey = api.post<{ data: { data: SurveyAnswers } }, object>(
  DOCTOR_CHATS_ENDPOINT.SURVEY,
  'answerSurvey',
  { withoutNormalize: true },
);

type State = { canStartSurvey: boolean; isAnswered: boolean; answers: SurveyAnswers };

const initialState: State = {
  canStartSurvey: false,
  isAnswered: false,
  answers: {
    name: '',
    email: '',
    country: '',
    feelThisFeature: '',
    howMuchMoneyPay: '',
    howOften: '',
    improveExperience: '',
    likeMostThisFeature: '',
  },
};

const slice = createSlice({
  name: 'doctorChatSurvey',
  initialState,
  reducers: {
    setAnswerSurvey({ answers }, { payload }: PayloadAction<Partial<SurveyAnswers>>) {
      Object.assign(answers, payload);
    },
  },
  extraReducers(builder) {
    builder
      .addCase(checkCanStartSurvey.fulfilled, (state, { payload }) => {
        state.canStartSurvey = payload.canStartSurvey === true;
        if (state.canStartSurvey) state.isAnswered = false;
      })
      .addCase(answerSurvey.fulfilled, (state) => {
        state.isAnswered = true;
      });
  },
});

export const { setAnswerSurvey } = slice.actions;
export const selectSurvey = registerSlice(slice);
