import type { FeedbackType } from '#/constants/feedback';
import type { RecordId } from '#/records/RecordId';
import { ENDPOINTS } from '#/store/endpoints';
import { createSchema } from '#/store/schema';
import { type OfDraft, ThunkApi } from '#/store/ThunkApi';

export type Feedback = { content: string; type: FeedbackType; images: string[] };

const api = new ThunkApi('feedback', createSchema<Feedback & { id: RecordId }>('feedbacks'));

export const addFeedback = api.post<OfDraft & { data: Feedback }>(ENDPOINTS.FEEDBACKS);
