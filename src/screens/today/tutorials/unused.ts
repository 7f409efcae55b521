// The video tutorial, which no screen shows yet.
import { MEDIA_FILE_BASE_URL } from '#/store/media';

/** Paths on the media host. */
export const FILES = {
  LOG_CONTRACEPTION: '/media-tutorial/2-log-your-contraception.mp4',
  LOG_SYMPTOMS: '/media-tutorial/3-log-symptoms-benefits.mp4',
  VIEW_ACTION_PLANS: '/media-tutorial/4-view-action-plans.mp4',
  SPEAK_TO_OUR_CARE_TEAM: '/media-tutorial/5-speak-to-our-care-team.mp4',
  TRACK_CONTRACEPTIVE_JOURNEY: '/media-tutorial/6-track-your-contraceptive-journey.mp4',
  MANAGE_NOTIFICATIONS: '/media-tutorial/7-manage-notifications.mp4',
  MANAGE_YOUR_PROFILE: '/media-tutorial/8-manage-your-profile.mp4',
  EXAMPLE: '/media-tutorial/example.png',
} as const;

export const TUTORIAL_TYPE = { WELCOME: 'WELCOME', VIDEO: 'VIDEO' } as const;

const VIDEOS = [
  [FILES.LOG_CONTRACEPTION, 'Log your contraception use & track your protection status'],
  [FILES.LOG_SYMPTOMS, 'Log symptoms & benefits to get personalized tips & insights'],
  [FILES.VIEW_ACTION_PLANS, 'View action plans that guide you through different scenarios'],
  [FILES.SPEAK_TO_OUR_CARE_TEAM, 'Speak to care team & access a range of healthcare services'],
  [FILES.TRACK_CONTRACEPTIVE_JOURNEY, 'Track your contraceptive journey & monitor your progress'],
  [FILES.MANAGE_NOTIFICATIONS, 'Manage notifications & reminders to stay on track'],
  [FILES.MANAGE_YOUR_PROFILE, 'Manage your profile, and check activity history'],
] as const;

/** The pages of the video tutorial. */
export const TUTORIALS = [
  {
    id: 1,
    type: TUTORIAL_TYPE.WELCOME,
    title: 'Let’s get started!',
    description: 'A quick introduction on how to use this app',
    media: require('./media/1-nolu-logo.png'),
  },
  ...VIDEOS.map(([path, title], index) => ({
    id: index + 2,
    type: TUTORIAL_TYPE.VIDEO,
    title,
    media: MEDIA_FILE_BASE_URL + path,
    thumbnail: MEDIA_FILE_BASE_URL + FILES.EXAMPLE,
  })),
] as const;
