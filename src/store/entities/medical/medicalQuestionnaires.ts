import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { getAnswerLifeMs } from '#/constants/medicalQuestions';
import type { MethodKey } from '#/constants/medicalServices';
import type {
  AnswerData,
  MedicalQuestionnaire,
  MedicalQuestionnaireResult,
  MedicalQuestionnaireSubmission,
  OptionValue,
  ProfileForm,
  QuestionnaireAnswer,
  WpAuthUser,
} from '#/records/medical';
import type { RecordId } from '#/records/RecordId';
import { MEDICAL_QUESTIONNAIRES_ENDPOINTS } from '#/store/endpoints';
import { registerSlice } from '#/store/registerSlice';
import type { RootState } from '#/store/state';
import { ThunkApi } from '#/store/ThunkApi';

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

/** Negative times come from a fast clock that has been put right. */
const isFresh = (key: string, givenAt = Date.now()) =>
  Math.abs(Date.now() - givenAt) <= getAnswerLifeMs(key);

/** Whether one of these answers may no longer be true. All that she has sent hold for the day. */
export const isOutdated = (answeredAt: ServiceRecord['answeredAt'] = {}, isSent: boolean = false) =>
  Object.entries(answeredAt).some(([key, at]) => !isFresh(isSent ? 'PROFILE' : key, at));

/** The questions and answers of a service, with what only the app keeps about them. */
export type ServiceRecord = MedicalQuestionnaire & {
  /** The data of these answers with the fields that she has hidden since. */
  entered?: Partial<Record<string, AnswerData>>;
  /** When she gave each of these answers, in milliseconds. Earlier requests' answers have no time. */
  answeredAt?: Partial<Record<string, number>>;
};

/** Who she is, for all services: as the server has it, and what she has changed since. */
export type Profile = {
  saved: WpAuthUser;
  /** Sent with requests since, so each may have been saved even if its response was lost. */
  allSent?: WpAuthUser[];
  changes: Partial<ProfileForm>;
  changedAt?: number;
};

type State = {
  /** Kept apart by service, so that none can show or submit another's questions and answers. */
  services: Partial<Record<MethodKey, ServiceRecord>>;
  profile: Profile;
  /** The submission that is being booked. */
  userQuestionnaireId?: RecordId;
  /** The service that this submission is for. */
  methodKey: MethodKey | '';
  selectedBrand: OptionValue;
  appointmentType?: string;
};

const initialState: State = {
  services: {},
  profile: { saved: {}, changes: {} },
  methodKey: '',
  selectedBrand: '',
};

type KeyedAnswer = QuestionnaireAnswer & {
  methodKey: MethodKey;
  key: string;
  entered?: AnswerData;
  givenAt?: number;
};

const pick = <Value>(record: Partial<Record<string, Value>>, keys: string[]) =>
  Object.fromEntries(keys.map((key) => [key, record[key]]));

const isSameText = (a: unknown, b: unknown) => String(a ?? '').trim() === String(b ?? '').trim();

/** Drops her unsent changes to what has been saved since, by a service or in her settings. */
function receiveProfile({ profile }: State, received: WpAuthUser) {
  const { saved, allSent = [], changedAt } = profile;
  if (!isFresh('PROFILE', changedAt)) profile.changes = {};
  for (const field in profile.changes) {
    const source = field === 'hasDrugAllergies' ? 'drugAllergies' : field;
    const isKnown = [saved, ...allSent].some((known) =>
      isSameText(Reflect.get(known, source), Reflect.get(received, source)),
    );
    if (!isKnown) Reflect.deleteProperty(profile.changes, field);
  }
  profile.saved = received;
  profile.allSent = [];
}

const slice = createSlice({
  name: 'medicalQuestionnaires',
  initialState,
  reducers: {
    setQuestionnaireAnswer(state, { payload }: PayloadAction<KeyedAnswer>) {
      const { methodKey, key, data, index, entered, givenAt = Date.now() } = payload;
      const service = state.services[methodKey];
      if (!service) return;
      const { collectData } = service;
      if (key === 'PROFILE') service.wpAuthUser = state.profile.saved;
      service.answeredAt = { ...service.answeredAt, [key]: givenAt };
      service.entered = { ...service.entered, [key]: entered };
      service.collectData = { ...collectData, [key]: { ...collectData?.[key], data, index } };
    },
    changeProfile({ profile, services }, { payload }: PayloadAction<Partial<ProfileForm>>) {
      Object.assign(profile.changes, payload);
      profile.changedAt = Date.now();
      const { photoIDURL } = payload;
      // A large photo can take so long that she has already gone on to the questions.
      for (const { collectData } of Object.values(services)) {
        const { user } = { ...collectData?.PROFILE?.data };
        if (photoIDURL && user) Object.assign(user, { photoIDURL });
      }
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
    builder.addCase(fetchMedicalQuestionnaires.fulfilled, (state, { payload, meta }) => {
      const { methodKey } = meta.arg;
      const {
        answeredAt = {},
        entered = {},
        collectData = {},
        wpAuthUser = payload.wpAuthUser,
      } = state.services[methodKey] ?? {};
      // She may have left by mistake, or to choose another time at the checkout.
      const kept = Object.keys(answeredAt).filter((key) => isFresh(key, answeredAt[key]));
      state.services[methodKey] = {
        ...payload,
        wpAuthUser,
        answeredAt: pick(answeredAt, kept),
        entered: pick(entered, kept),
        collectData: { ...payload.collectData, ...pick(collectData, kept) },
      };
      receiveProfile(state, payload.wpAuthUser ?? {});
    });
    builder.addCase(addMedicalQuestionnaire.pending, ({ profile }, { meta }) => {
      const user: ProfileForm = Object(meta.arg.data.data.PROFILE?.data.user);
      const sent = {
        ...user,
        dateOfBirth: user.dateOfBirth?.split('-').reverse().join('-'),
        drugAllergies: user.drugAllergies || 'No',
      };
      profile.allSent = [...(profile.allSent ?? []), sent];
    });
    builder.addCase(addMedicalQuestionnaire.fulfilled, ({ profile, services }, { meta }) => {
      const sent = profile.allSent?.at(-1);
      if (!sent) return;
      profile.saved = sent;
      const service = services[meta.arg.data.methodKey];
      if (service) service.wpAuthUser = sent;
    });
  },
});

const selectSlice = registerSlice(slice, { survivesReload: true });

export const {
  setQuestionnaireAnswer,
  changeProfile,
  clearQuestionnaires,
  setUserQuestionnaireId,
  setMethodKey,
} = slice.actions;

/** Nothing calls these yet: screens use parameters and form state. */
export const { setSelectedBrand, setAppointmentType } = slice.actions;

const NOT_FETCHED: ServiceRecord = {};

export const getMedicalQuestionnaire = (state: RootState, methodKey: MethodKey | undefined) =>
  (methodKey && selectSlice(state).services[methodKey]) ?? NOT_FETCHED;

export const getProfile = (state: RootState) => selectSlice(state).profile;

export const getUserQuestionnaireId = (state: RootState) => selectSlice(state).userQuestionnaireId;

export const getBookedMethodKey = (state: RootState) => selectSlice(state).methodKey || undefined;
