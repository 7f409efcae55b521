import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { SetupAnswers, SetupRecord } from '#/records/questionnaires';
import type { PeriodAnswers } from '#/records/users';
import { ENDPOINTS } from '#/store/endpoints';
import type { QuestionnairesState, SetupFlags } from '#/store/state';
import { ThunkApi } from '#/store/ThunkApi';

export const questionnairesApi = new ThunkApi('questionnaires');
const raw = { withoutNormalize: true, requestConfig: { isIdempotent: true } } as const;

export const saveQuestionnaire = questionnairesApi.post<{ data: SetupRecord }, object>(
  ENDPOINTS.QUESTIONNAIRES,
  'save',
  raw,
);
export const saveNfwQuestionnaire = questionnairesApi.post<{ data: SetupRecord }, object>(
  ENDPOINTS.NFW_ONBOARDING,
  'saveNfw',
  raw,
);
export const deactiveUserAnswers = questionnairesApi.delete<{ id: string }, object>(
  ENDPOINTS.DEACTIVE_USER_ANSWERS,
  'deactiveUserAnswers',
  { ...raw, fixedParams: { methodKey: 'all' } },
);

const initialState: QuestionnairesState = {
  postData: {
    contraceptiveMethodKey: '',
    isChangedMethod: false,
    data: {
      contraceptiveMethodKey: '',
      selectedCalendarPattern: '',
      isHormonal: true,
      startDate: '',
      dailyAt: '',
      answers: {},
      autofill: false,
    },
  },
  changeMethodStatus: '',
  isCombinationTracking: false,
  isChangeTracking: false,
  isPeriodIntroduction: false,
  isNfwIntroduction: false,
};

/** One answer by key; undefined removes it. */
type Answer = {
  [Key in keyof SetupAnswers]-?: { key: Key; value: SetupAnswers[Key] };
}[keyof SetupAnswers];

/** The flags of a questionnaire flow and its preset answers. */
type FlowStart = Partial<SetupFlags> & { answers: SetupAnswers };

function answer(state: QuestionnairesState, answers: SetupAnswers) {
  const data = { ...state.postData.data, ...answers };
  state.postData = {
    ...state.postData,
    contraceptiveMethodKey: data.contraceptiveMethodKey ?? '',
    data,
  };
}

const slice = createSlice({
  name: 'questionnaires',
  initialState,
  reducers: {
    /** Starts a questionnaire flow and clears the previous answers. */
    startQuestionnaire(
      { isNfwIntroduction },
      { payload: { answers, ...flags } }: PayloadAction<FlowStart>,
    ) {
      const isChangedMethod = flags.changeMethodStatus === 'CHANGE_METHOD_START';
      const postData = { ...initialState.postData, isChangedMethod };
      const state = { ...initialState, isNfwIntroduction, ...flags, postData };
      answer(state, answers);
      return state;
    },
    setQuestionnaireData(state, { payload: { key, value } }: PayloadAction<Answer>) {
      answer(state, { [key]: value });
    },
    /** When only periods are tracked, these answers also fill the record's top-level dates. */
    setPeriodAnswers(state, { payload }: PayloadAction<PeriodAnswers>) {
      const { periodTracker } = state.postData.data;
      const { averageCycle: _, ...own } = payload;
      answer(state, {
        ...(!state.isCombinationTracking && own),
        periodTracker: { contraceptiveMethodKey: 'PERIOD_TRACKER', ...periodTracker, ...payload },
      });
    },
    setIsNfwIntroduction(state, { payload }: PayloadAction<{ value: boolean }>) {
      state.isNfwIntroduction = payload.value;
    },
  },
});

export const { startQuestionnaire, setQuestionnaireData, setPeriodAnswers, setIsNfwIntroduction } =
  slice.actions;
export const questionnairesReducer = slice.reducer;
