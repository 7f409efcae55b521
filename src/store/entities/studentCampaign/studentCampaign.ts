import type { CampaignAction } from '#/constants/feedback';
import { ENDPOINTS } from '#/store/endpoints';
import { ThunkApi } from '#/store/ThunkApi';

export const logStudentAdsCampaign = new ThunkApi('userNotification').post<
  { data: { batchName: string; actionType: CampaignAction } },
  unknown
>(ENDPOINTS.STUDENT_ADS_CAMPAIGN_LOGS, '', { withoutNormalize: true });
