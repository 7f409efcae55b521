import type { FB_TYPE_FEEDBACK, FB_TYPE_REPORT } from '#/constants/feedback';
import { ENDPOINTS } from '#/store/endpoints';
import { createSchema, type RecordId } from '#/store/schema';
import { type OfDraft, ThunkApi } from '#/store/ThunkApi';

export type FeedbackType = typeof FB_TYPE_REPORT | typeof FB_TYPE_FEEDBACK;
export type Feedback = { content: string; type: FeedbackType; images: string[] };

const api = new ThunkApi('feedback', createSchema<Feedback & { id: RecordId }>('feedbacks'));

export const addFeedback = api.post<OfDraft & { data: Feedback }>(ENDPOINTS.FEEDBACKS);
