// What the API offers and no screen uses yet.

import type { Cycle } from '#/records/cycles';
import type { Conversation, NewMessage } from '#/records/doctorChats';
import type { NfwInsightSection } from '#/records/employer';
import type { MedicalQuestionnaireResult, MedicalQuestionnaireSubmission } from '#/records/medical';
import type { WcOrder } from '#/records/orders';
import type { RecordId } from '#/records/RecordId';
import type { UserReferral } from '#/records/referrals';
import type { TelehealthProduct } from '#/records/telehealth';
import { createFamily } from '#/store/createFamily';
import {
  DOCTOR_CHATS_ENDPOINT,
  ENDPOINTS,
  MEDICAL_QUESTIONNAIRES_ENDPOINTS,
} from '#/store/endpoints';
import { requestOK } from '#/store/results';
import { createSchema } from '#/store/schema';
import { addIdsToSources, type FulfilledPayload, upsertManyMutably } from '#/store/sources';
import { ThunkApi } from '#/store/ThunkApi';
import { addConversation, fetchRecentConversations } from './doctorChats/conversations';
import { fetchMessageBalance } from './doctorChats/messageBalance';
import { checkCanStartSurvey } from './doctorChats/survey';
import { orderApi } from './orders/orders';

// Their families hold these, because they store the results.
export { getCommunityAllUsers } from './community/tags';
export { addCycleHistory } from './cycles/cycles';
export { setMessageBalance } from './doctorChats/messageBalance';
export {
  addGetCareCategories,
  deleteGetCareCategories,
  updateGetCareCategories,
} from './employer/getCare';
export {
  addNfwAppointment,
  deleteNfwAppointment,
  updateNfwAppointment,
} from './employer/nfwAppointments';
export { addNfwInsight, deleteNfwInsight, updateNfwInsight } from './employer/nfwInsights';
export {
  setAppointmentType,
  setSelectedBrand,
} from './medical/medicalQuestionnaires';
export { getUserMedicationLogs } from './medications/medicationLogs';

/** Whether every result, paired with its request, was fulfilled. */
export function allRequestsOK(...pairs: Parameters<typeof requestOK>[]) {
  const isOK = pairs.every(([result, request]) => requestOK(result, request));
  if (!isOK) console.error('Check carefully your result and action pair!!');
  return isOK;
}

const RAW = { withoutNormalize: true } as const;

const tipSchema = createSchema<{ id: RecordId }>('tips');

export const fetchTips = new ThunkApi('tip', tipSchema).fetch<{ source: 'TODAY_PAGE' }>(
  ENDPOINTS.TIPS,
);
export const getTips = createFamily({
  key: 'tips',
  schema: tipSchema,
  sources: ['TODAY_PAGE'],
  storedFrom: [fetchTips],
}).lists.TODAY_PAGE;

const trackerSchema = createSchema<Cycle>('periodTrackers');

/** Reads the cycles into a table of their own; the screens use `fetchCycleHistorys`. */
export const fetchCycleHistory = new ThunkApi('periodTracker', trackerSchema).fetch<{
  source: 'CYCLE_HISTORY';
}>(ENDPOINTS.CYCLE_HISTORYS);
export const getCycleHistory = createFamily({
  key: 'periodTrackers',
  schema: trackerSchema,
  sources: ['CYCLE_HISTORY'],
  storedFrom: [fetchCycleHistory],
}).lists.CYCLE_HISTORY;

type Category = Omit<NfwInsightSection, 'items'>;

const CATEGORIES = ENDPOINTS.NFW_INSIGHT_CATEGORIES;
const categorySchema = createSchema<Category>('nfwInsightCategories');
const categoryApi = new ThunkApi('nfwInsightCategories', categorySchema);

/** Reads the article categories, without their articles. */
export const fetchNfwInsightCategories = categoryApi.fetch(CATEGORIES, '', {
  fixedParams: { source: 'DEFAULT' },
});
export const addNfwInsightCategories = categoryApi.post<{ data: Partial<Category> }>(CATEGORIES);
export const updateNfwInsightCategories = categoryApi.put<{
  id: number;
  data: Partial<Category>;
}>(`${CATEGORIES}/:id`);
export const toggleLikeInsightCategories = categoryApi.post<{ id: number }>(
  `${CATEGORIES}/:id/like`,
  'toggleLikeInsightCategories',
);
export const deleteNfwInsightCategories = categoryApi.delete<{ id: number }>(`${CATEGORIES}/:id`);
export const getNfwInsightCategories = createFamily({
  key: 'nfwInsightCategories',
  schema: categorySchema,
  sources: ['DEFAULT'],
  storedFrom: [
    fetchNfwInsightCategories,
    addNfwInsightCategories,
    updateNfwInsightCategories,
    toggleLikeInsightCategories,
  ],
  removedBy: [deleteNfwInsightCategories],
  merge: upsertManyMutably,
  extraReducers(builder) {
    builder.addCase(addNfwInsightCategories.fulfilled, (state, { payload }) => {
      addIdsToSources(state, payload.normalized.result, 'DEFAULT');
    });
  },
}).lists.DEFAULT;

/** Starts a conversation at a server that answers a first message with the conversation. */
export const addConversationMisc = new ThunkApi('conversation').misc<
  { data: NewMessage },
  FulfilledPayload<Conversation>
>('addMessage', async ({ args, dispatch, fail }) => {
  const result = await dispatch(addConversation(args));
  if (!requestOK(result, addConversation)) return fail();
  dispatch(fetchMessageBalance());
  dispatch(checkCanStartSurvey());
  dispatch(fetchRecentConversations());
  return result.payload;
});

/** The doctor-chat API's own record of the tutorial. The app goes by the main API's. */
export const doctorChatTutorial = new ThunkApi('doctorChat').post<object, object>(
  DOCTOR_CHATS_ENDPOINT.TUTORIAL,
  'doctorChatTutorial',
  RAW,
);

const questionnaireApi = new ThunkApi('medicalQuestionnaire');
const QUESTIONNAIRE = `${MEDICAL_QUESTIONNAIRES_ENDPOINTS.QUESTIONNAIRES}/:id`;

export const updateMedicalQuestionnaire = questionnaireApi.put<
  { id: RecordId; data: MedicalQuestionnaireSubmission },
  MedicalQuestionnaireResult
>(QUESTIONNAIRE, '', RAW);
export const deleteMedicalQuestionnaire = questionnaireApi.delete<{ id: RecordId }, object>(
  QUESTIONNAIRE,
  '',
  RAW,
);

const ORDER = `${ENDPOINTS.WC_ORDERS}/:id`;

/** Places an order without the shop's pages. */
export const addWcOrder = orderApi.post<{ data: Partial<WcOrder> }>(ENDPOINTS.WC_ORDERS);
export const updateWcOrder = orderApi.put<{ id: RecordId; data: Partial<WcOrder> }>(ORDER);
export const deleteWcOrder = orderApi.delete<{ id: RecordId }>(ORDER);

const referralApi = new ThunkApi('userReferral');
const REFERRAL = `${ENDPOINTS.USER_REFERRALS}/:id`;

export const addUserReferral = referralApi.post<{ data: UserReferral }, UserReferral>(
  ENDPOINTS.USER_REFERRALS,
  '',
  RAW,
);
export const updateUserReferral = referralApi.put<
  { id: RecordId; data: UserReferral },
  UserReferral
>(REFERRAL, '', RAW);
export const deleteUserReferral = referralApi.delete<{ id: RecordId }, unknown>(REFERRAL, '', RAW);

type ProductChange = { data: Partial<TelehealthProduct> };

const productApi = new ThunkApi('telehealthProduct');
const PRODUCT = `${ENDPOINTS.TELEHEALTH_PRODUCTS}/:id`;

export const addTelehealthProduct = productApi.post<ProductChange, TelehealthProduct>(
  ENDPOINTS.TELEHEALTH_PRODUCTS,
  '',
  RAW,
);
export const updateTelehealthProduct = productApi.put<
  ProductChange & { id: RecordId },
  TelehealthProduct
>(PRODUCT, '', RAW);
export const deleteTelehealthProduct = productApi.delete<{ id: RecordId }, unknown>(
  PRODUCT,
  '',
  RAW,
);
