import type {
  Authored,
  CommunityGroup,
  CommunityNotification,
  CommunityPost,
  Topic,
} from '#/records/community';
import { appConfig } from '../config';
import { COMMUNITY_ENDPOINTS } from '../endpoints';
import { cycle, idsFrom, type SampleSet } from './SampleSet';

const { MY_GROUPS, TOPICS, COMMUNITY_POSTS, COMMUNITY_USERS } = COMMUNITY_ENDPOINTS;

const CREATED_AT = '2026-03-01T02:00:00.000Z';
const LAST_JOINED_GROUP = 10;

const SUBJECTS = [
  { name: 'General', icon: 'category' },
  { name: 'Birth Control', icon: 'group-birth-control' },
  { name: 'Sex & Relationships', icon: 'group-sex-relationships' },
  { name: 'Menstrual Health', icon: 'menstrual-health' },
] as const;

function group(id: number): CommunityGroup {
  const { name, icon } = cycle(SUBJECTS, id);
  return { id, name: `${name} ${id}`, icon, largeIcon: icon, isJoined: id <= LAST_JOINED_GROUP };
}

const authored = (id: number): Authored => ({
  id,
  userId: 1,
  user: {
    id: 1,
    communityUserName: 'sunnydays',
    name: 'sunnydays',
    profilePictureUrl: `${appConfig.mediaHost}/portraits/2.png`,
    role: { name: 'User' },
  },
  images: [],
  createdAt: CREATED_AT,
  editedAt: null,
  isLiked: false,
  canReport: false,
});

const TITLES = ['How do you remember your pill?', 'What helps with cramps?'] as const;

const topic = (id: number, groupId = 1): Topic => ({
  ...authored(id),
  title: cycle(TITLES, id),
  description: 'I would love to hear what works for you.',
  images: [{ id, url: `${appConfig.mediaHost}/drawn/wide/ph:heart,warm.png` }],
  groupId,
  group: group(groupId),
  isPinned: false,
  commentedByDoctor: false,
  commentsByDoctor: 0,
  statistic: { likeCount: id % 7, commentCount: id === 1 ? 10 : 0 },
  canEdit: true,
  shareURL: `noluapp://topicDetail/${id}`,
  languageDetection: 'en',
});

const COMMENTS = ['A hot water bottle, every time.', 'A short walk helps me.'] as const;

const comments = idsFrom(1, 10).map(
  (id): CommunityPost => ({
    ...authored(id),
    topicId: 1,
    content: cycle(COMMENTS, id),
    canDelete: true,
    statistic: { likeCount: (id * 3) % 11 },
  }),
);

const settings = Object.entries({
  LIKE_COMMENT: 'Someone likes my comment',
  LIKE_TOPIC: 'Someone likes my topic',
  COMMENT_TOPIC: 'Someone comments on my topic',
  COMMENT_TOPIC_COMMENTED: 'Someone comments on a topic that I have commented on',
  POST_TOPIC: 'Someone posts a topic in a group that I follow',
}).map(([key, title], index) => ({ id: index + 1, title, key, isActivated: true }));

const POST_TOPIC = { id: 5, key: 'POST_TOPIC' };

const notification = (id: number): CommunityNotification => ({
  id,
  content: [
    { type: 'communityUserName', value: 'sunnydays' },
    { type: 'text', value: ' posted in ' },
    { type: 'groupName', value: group(1).name },
    { type: 'text', value: ': ' },
    { type: 'topicTitle', value: topic(99).title },
  ],
  topic: { id: 99 },
  notification: POST_TOPIC,
  readAt: null,
  lastSentAt: CREATED_AT,
});

const groupTopics = (groupId: number, firstId: number, count: number): SampleSet => ({
  [`${MY_GROUPS}/${groupId}/topics`]: {
    get: idsFrom(firstId, count).map((id) => topic(id, groupId)),
    post: [topic(10, groupId)],
  },
});

export const community: SampleSet = {
  [MY_GROUPS]: { get: idsFrom(1, LAST_JOINED_GROUP).map(group) },
  [`${MY_GROUPS}/explore`]: { get: idsFrom(LAST_JOINED_GROUP + 1, 20).map(group) },
  [`${TOPICS}/home`]: { get: [topic(1), topic(2)] },
  [`${TOPICS}/explore`]: { get: [topic(3, 11), topic(4, 12)] },
  ...groupTopics(1, 100, 5),
  ...groupTopics(2, 200, 5),
  ...groupTopics(11, 110, 5),
  ...groupTopics(12, 120, 3),
  [COMMUNITY_POSTS]: { get: comments },
  [`${TOPICS}/1/comments`]: { get: comments },
  [`${COMMUNITY_USERS}/notification-histories`]: { get: [1, 9].map(notification) },
  [`${COMMUNITY_USERS}/notification-settings`]: { get: settings },
};
