import type { ActionType } from '#/constants/feedback';
import { ENDPOINTS } from '#/store/endpoints';
import { ThunkApi } from '#/store/ThunkApi';

export type CampaignAction = (typeof ActionType)[keyof typeof ActionType];

export const logStudentAdsCampaign = new ThunkApi('userNotification').post<
  { data: { batchName: string; actionType: CampaignAction } },
  unknown
>(ENDPOINTS.STUDENT_ADS_CAMPAIGN_LOGS, '', { withoutNormalize: true });
