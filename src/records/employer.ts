import type { APPOINTMENT_STATUSES, INSIGHT_TYPES } from '#/constants/employer';

export type InsightType = (typeof INSIGHT_TYPES)[number];

/** An article. Lists leave out the content and the reviewer. */
export type NfwInsight = {
  id: number;
  name?: string;
  image?: string;
  isLiked?: boolean;
  isSaved?: boolean;
  /** "HH:mm:ss" */
  readingTime?: string;
  /** An HTML fragment. */
  content?: string;
  reviewer?: { image?: string; description?: string; user?: { name?: string } };
};

export type NfwInsightSection = {
  id: number;
  name: string;
  image?: string;
  description?: string;
  isLiked?: boolean;
  items?: NfwInsight[];
};

export type InterestTopicGroup = { name: string; items: { key: string; name: string }[] };

/** Both levels of the care tree: a category holds health needs, and a health need holds services. */
export type GetCareCategory = {
  id: number;
  title: string;
  subTitle?: string;
  description?: string;
  /** Other words that find it in a search. */
  keywords?: string;
  image?: string;
  categories?: HealthNeed[];
  services?: GetCareService[];
};

export type HealthNeed = Omit<GetCareCategory, 'categories'>;

export type GetCareService = {
  id: number;
  /** The kind of provider; `providerName` is its plural. */
  title: string;
  providerName?: string;
  subTitle?: string;
  content?: string;
  /** The health needs that it belongs to. */
  category?: Pick<GetCareCategory, 'id' | 'title' | 'subTitle'>[];
};

export type AppointmentStatus = (typeof APPOINTMENT_STATUSES)[number];

export type Hospital = { name: string; address: string; lat: number; lng: number };

export type NfwAppointment = {
  id: number;
  startTime: string;
  categoryType?: { value: string };
  hospital?: Hospital;
  conversationId?: number;
};
