import type { GROUP_SORTS, TOPIC_SORTS } from '#/constants/community';
import type { IconName } from '#/constants/IconName';

export type RoleName = 'Doctor' | 'Moderator' | 'User';

export type TopicSort = (typeof TOPIC_SORTS)[number];
export type GroupSort = (typeof GROUP_SORTS)[number];

/** A member as other members see her. */
export type CommunityUser = {
  id: number;
  communityUserName: string;
  /** A doctor's professional name; for everyone else the display name. */
  name: string;
  profilePictureUrl: string | null;
  role: { name: RoleName };
  /** Only doctors have one. */
  country?: string;
};

export type CommunityGroup = {
  id: number;
  name: string;
  icon: string;
  largeIcon: string;
  isJoined: boolean;
};

export type CommunityImage = { id: number; url: string };

/** What topics and comments have in common. */
export type Authored = {
  id: number;
  userId: number;
  user: CommunityUser;
  images: CommunityImage[];
  createdAt: string;
  editedAt: string | null;
  isLiked: boolean;
  canReport: boolean;
};

export type Topic = Authored & {
  title: string;
  /** May hold mentions. */
  description: string;
  groupId: number;
  group: Pick<CommunityGroup, 'name' | 'icon'>;
  isPinned: boolean;
  commentedByDoctor: boolean;
  commentsByDoctor: number;
  statistic: { likeCount: number; commentCount: number };
  canEdit: boolean;
  shareURL: string;
  /** A language code, or "und" when the server recognised none. */
  languageDetection: string;
};

/** A comment on a topic. */
export type CommunityPost = Authored & {
  topicId: number;
  /** May hold mentions. */
  content: string;
  canDelete: boolean;
  statistic: { likeCount: number };
};

/** Names the version that an edit starts from. Without it, the edit replaces any version. */
export type EditedVersion = { editedAt?: string | null };

/** `images` adds pictures and `deleteImages` removes them; the others stay. */
export type ImageChanges = { images: number[]; deleteImages?: number[] };

export const UserFeedbackType = { Topic: 1, Comment: 2, Block: 3 } as const;

export type UserFeedbackData =
  | { type: typeof UserFeedbackType.Topic; groupId: number; topicId: number }
  | ({ type: typeof UserFeedbackType.Block; userId: number } & (
      | { removeTopicIds: number[]; groupTopicId: number }
      | { topicDetailId: number; commentTopicId: number }
    ));

export type BlockedUserRecord = {
  /** The id of the block, not of the user. */
  id: number;
  blockUser: Pick<CommunityUser, 'id' | 'communityUserName'>;
};

/** What a product stands for in one country. */
type ProductEntry = { key: string; type?: 'page' | 'category' | 'web-view' };

export type CommunityProduct = {
  productKey: string;
  name: string;
  icon: IconName;
  shortDescription?: string;
  categories?: string[];
  countryCode: string;
  productKeys?: { SG?: ProductEntry; PH?: ProductEntry };
  webViewLink?: string;
};

export type Language = { code: string; name: string };

/** An empty `current` means all languages. */
export type LanguageSettings = { all: Language[]; current: Language[]; popular: Language[] };

export type NotificationContent = {
  type: 'communityUserName' | 'groupName' | 'topicTitle' | 'text';
  value: string;
}[];

export type CommunityNotification = {
  id: number;
  content: NotificationContent;
  topic: { id: number };
  /** The setting for this kind of notification. */
  notification: { id: number };
  readAt: string | null;
  lastSentAt: string;
};

export type CommunityNotificationSetting = { id: number; title: string; isActivated: boolean };
