import { COMMUNITY_ENDPOINTS } from '#/store/endpoints';
import { postApi } from './comments';
import { topicApi } from './topics';

const { TOPICS, COMMUNITY_POSTS, COMMUNITY_USERS } = COMMUNITY_ENDPOINTS;

type ContentReport = { id: number; data: { content: string | null; key: number } };
type UserReport = { userId: number; data: { reason: string; key: number } };

export const reportTopic = topicApi.post<ContentReport>(`${TOPICS}/:id/reports`, 'reportTopic');
export const reportPost = postApi.post<ContentReport>(
  `${COMMUNITY_POSTS}/:id/reports`,
  'reportPost',
);
export const reportUser = postApi.post<UserReport>(
  `${COMMUNITY_USERS}/:userId/reports`,
  'reportUser',
);
