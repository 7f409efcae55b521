import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { MethodKey } from '#/constants/medicalServices';
import { MEDICAL_QUESTIONNAIRES_ENDPOINTS } from '#/store/endpoints';
import { registerSlice } from '#/store/registerSlice';
import type { RecordId } from '#/store/schema';
import type { RootState } from '#/store/state';
import { ThunkApi } from '#/store/ThunkApi';
import type {
  MedicalQuestionnaire,
  MedicalQuestionnaireResult,
  MedicalQuestionnaireSubmission,
  OptionValue,
  QuestionnaireAnswer,
} from './types';

const api = new ThunkApi('medicalQuestionnaire');

export const fetchMedicalQuestionnaires = api.fetch<{ methodKey: MethodKey }, MedicalQuestionnaire>(
  MEDICAL_QUESTIONNAIRES_ENDPOINTS.QUESTIONNAIRES,
  '',
  { withoutNormalize: true, field: ({ methodKey }) => String(methodKey) },
);

export const addMedicalQuestionnaire = api.post<
  { data: MedicalQuestionnaireSubmission },
  MedicalQuestionnaireResult
>(MEDICAL_QUESTIONNAIRES_ENDPOINTS.QUESTIONNAIRES, 'add', { withoutNormalize: true });

/** Answers about her health and recent past are not true for longer. */
const MAX_AGE_MS = 12 * 60 * 60_000;

export const isOutdated = ({ startedAt = Infinity }: MedicalQuestionnaire) =>
  Date.now() - startedAt > MAX_AGE_MS;

type State = {
  /** Kept apart by service, so that none can show or submit another's questions and answers. */
  services: Partial<Record<MethodKey, MedicalQuestionnaire>>;
  /** The submission that is being booked. */
  userQuestionnaireId?: RecordId;
  /** The service that this submission is for. */
  methodKey: MethodKey | '';
  selectedBrand: OptionValue;
  appointmentType?: string;
};

const initialState: State = { services: {}, methodKey: '', selectedBrand: '' };

type KeyedAnswer = QuestionnaireAnswer & { methodKey: MethodKey; key: string };

const slice = createSlice({
  name: 'medicalQuestionnaires',
  initialState,
  reducers: {
    setQuestionnaireAnswer(state, { payload }: PayloadAction<KeyedAnswer>) {
      const { methodKey, key, data, index } = payload;
      const service = state.services[methodKey];
      if (!service) return;
      const { collectData } = service;
      service.startedAt ??= Date.now();
      service.collectData = { ...collectData, [key]: { ...collectData?.[key], data, index } };
    },
    /** After an order the next request starts anew. */
    clearQuestionnaires(state) {
      state.services = {};
    },
    setUserQuestionnaireId(state, { payload }: PayloadAction<{ id: RecordId }>) {
      state.userQuestionnaireId = payload.id;
    },
    setMethodKey(state, { payload }: PayloadAction<{ key: MethodKey }>) {
      state.methodKey = payload.key;
    },
    setSelectedBrand(state, { payload }: PayloadAction<{ data?: OptionValue }>) {
      if (payload.data) state.selectedBrand = payload.data;
    },
    setAppointmentType(state, { payload }: PayloadAction<{ type: string }>) {
      state.appointmentType = payload.type;
    },
  },
  extraReducers(builder) {
    builder.addCase(fetchMedicalQuestionnaires.fulfilled, ({ services }, { payload, meta }) => {
      const { methodKey } = meta.arg;
      const { startedAt, collectData } = services[methodKey] ?? {};
      // She may have left by mistake, or to choose another time at the checkout.
      services[methodKey] =
        startedAt && !isOutdated({ startedAt })
          ? { ...payload, startedAt, collectData: { ...payload.collectData, ...collectData } }
          : payload;
    });
  },
});

const selectSlice = registerSlice(slice);

export const { setQuestionnaireAnswer, clearQuestionnaires, setUserQuestionnaireId, setMethodKey } =
  slice.actions;

/** Nothing calls these yet: screens use parameters and form state. */
export const { setSelectedBrand, setAppointmentType } = slice.actions;

const NOT_FETCHED: MedicalQuestionnaire = {};

export const getMedicalQuestionnaire = (state: RootState, methodKey: MethodKey | undefined) =>
  (methodKey && selectSlice(state).services[methodKey]) ?? NOT_FETCHED;

export const getUserQuestionnaireId = (state: RootState) => selectSlice(state).userQuestionnaireId;

export const getBookedMethodKey = (state: RootState) => selectSlice(state).methodKey || undefined;
