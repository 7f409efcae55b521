import type { IconName } from '#/constants/IconName';
import type { ContraceptiveMethodKey } from '#/constants/methods';
import type { RecordId } from './RecordId';

/** The user's answers about her method; days are local, times are instants. "Not sure" is null. */
export type TrackingAnswers = {
  contraceptiveMethodKey?: string;
  selectedCalendarPattern?: string;
  isHormonal?: boolean;
  startDate?: string | null;
  dailyAt?: string;
  /** How long an IUD, implant or injection lasts, in months. */
  duration?: number | null;
  periodTracker?: PeriodAnswers;
  hasPeriodTracker?: boolean;
  purpose?: string[];
  insight?: string[];
  /** An employee's topics, which order her insights. */
  topicsInterested?: string[];
  /** The user tracks nothing, and the server filled in defaults. */
  autofill?: boolean;
};

/** The user's answers about her periods. "Not sure" is null. */
export type PeriodAnswers = {
  contraceptiveMethodKey?: string;
  /** First day of the last period. */
  startDate?: string | null;
  /** Days from one period to the next. */
  averageCycle?: number | null;
  /** Days that a period lasts. */
  duration?: number | null;
};

/** A button of the log sheet, and the code that its logs carry. */
export type ActivityIcon = { label: string; value: string; icon: IconName };
type ActivityIcons = Record<string, ActivityIcon>;

/** The current method and its log buttons. */
export type MethodRecord = {
  value: ContraceptiveMethodKey;
  label: string;
  calendarPatterns?: Record<string, { label: string }>;
  activities?: ActivityIcons;
  logPeriod?: ActivityIcons;
  logWeight?: ActivityIcons;
  logSleep?: ActivityIcons;
  logWater?: ActivityIcons;
  /** The filters of the history search. */
  searchActivities?: ActivityIcons;
};

export type UserAnswer = { data?: TrackingAnswers; contraceptiveMethod?: MethodRecord };

/** The user record. */
export type User = {
  id: RecordId;
  email: string;
  name?: string;
  firstName?: string;
  lastName?: string;
  fullName?: string;
  preferredName?: string;
  phoneNumber?: string;
  profilePictureUrl?: string;
  sex?: string;
  /** In centimetres. */
  height?: number | null;
  /** In kilograms. */
  weight?: number | null;
  bloodType?: string | null;
  drugAllergies?: string | null;
  photoIDType?: string | null;
  photoIDNumber?: string | null;
  /** The stored name of her ID photo, and the address at which it can be fetched. */
  photoIDImage?: string | null;
  photoIDUrl?: string | null;
  isStudent?: boolean;
  /** An employee's employer. */
  company?: { name: string; logo?: string };
  country?: string;
  billingCountry?: string;
  shippingCountry?: string;
  birthDate?: string;
  roles: string[];
  isActive: boolean;
  isConsentAccepted: boolean;
  /** A temporary password must be replaced first. */
  needChangeNewPassword: boolean;
  needUpdateProfile: boolean;
  showOnboarding: boolean;
  showPeriodOnboarding: boolean;
  hasBCQuestionnaire: boolean;
  /** She is asked to confirm her country on Today. */
  forcedCountryUpdateFlag?: boolean;
  userAnswer?: UserAnswer;
  /** Tours by their type; an active one is still to be shown. */
  turtorials: Record<string, { active: boolean }>;
  notifications?: { unread: number };
  didAwareNotification?: boolean;
  didAwareCommunityNotification?: boolean;
  communityUserName?: string;
  /** Only in the community API's user record. */
  setting?: { languagesFilterDefault?: string[] };
  /** Topics or comments. Only in the community API's user record. */
  hasWritten?: boolean;
  isSyncedMoengage: boolean;
  /** Days until the sign-in ends. */
  expiredIn?: number;
  /** Sent with the record at sign-in, and never stored with it. */
  token?: string;
  wpToken?: string;
  refreshToken?: string;
  $avatarPlaceholder: string;
  $displayName: string;
};
