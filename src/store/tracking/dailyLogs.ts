import { trackEvent } from '#/platform/analytics';
import type { NewMedicationLog } from '#/records/medications';
import type { NewBenefitLogs, NewSymptomLogs } from '#/records/methodItems';
import { inBackground } from '#/store/background';
import { ENDPOINTS } from '#/store/endpoints';
import { fetchInsights } from '#/store/entities/insights/insights';
import {
  addUserMedicationLog,
  medicationLogApi,
} from '#/store/entities/medications/medicationLogs';
import { symptomLogApi } from '#/store/entities/symptomLogs/symptomLogs';
import { type FlowTools, type OfDraft, ThunkApi } from '#/store/ThunkApi';
import { sendAndRefresh } from './trackingChanges';

const benefitLogApi = new ThunkApi('userBenefitLog');

// No slice keeps these responses: Journey and the history read the logs again.
const RAW = { withoutNormalize: true } as const;

const massAddUserSymptomLog = symptomLogApi.post<OfDraft & { data: NewSymptomLogs }, unknown>(
  `${ENDPOINTS.USER_SYMPTOM_LOGS}/mass-store`,
  'massStore',
  RAW,
);
const massAddUserBenefitLog = benefitLogApi.post<OfDraft & { data: NewBenefitLogs }, unknown>(
  `${ENDPOINTS.USER_BENEFIT_LOGS}/mass-store`,
  'massStore',
  RAW,
);

export const massAddUserSymptomLogMisc = symptomLogApi.misc(
  'massStore',
  async (flow: FlowTools<OfDraft & { data: NewSymptomLogs }>) => {
    await sendAndRefresh(massAddUserSymptomLog(flow.args), flow);
    inBackground(() => flow.dispatch(fetchInsights()));
    trackEvent('click_home_submitSymptoms');
  },
);

export const massAddUserBenefitLogMisc = benefitLogApi.misc(
  'massAddBenefitLog',
  async (flow: FlowTools<OfDraft & { data: NewBenefitLogs }>) => {
    await sendAndRefresh(massAddUserBenefitLog(flow.args), flow);
    trackEvent('click_home_submitBenefits');
  },
);

export const addUserMedicationLogMisc = medicationLogApi.misc(
  'addUserMedicationLogMisc',
  (flow: FlowTools<OfDraft & { data: NewMedicationLog }>) =>
    sendAndRefresh(addUserMedicationLog(flow.args), flow),
);
