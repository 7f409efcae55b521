import { MEDIA_FILE_BASE_URL, MEDIA_STORAGE_URL } from '#/store/media';

/** An introduction page, which she can swipe past. */
export type IntroPage = { title: string } & (
  | { type: 'WELCOME' }
  | { type: 'IMAGE'; media: string }
  | { type: 'VIDEO'; media: string; thumbnail: string }
);

export type CommunityTutorialPage =
  IntroPage | { type: 'DISPLAY_NAME' | 'GROUP' | 'NOTIFICATION' | 'GET_STARTED'; title: string };

const thumbnail = `${MEDIA_FILE_BASE_URL}/telehealth/community-tutorial-thumbnail.png`;

const INTRODUCTION: IntroPage[] = [
  { type: 'WELCOME', title: 'Welcome to the Nolu Community' },
  {
    type: 'VIDEO',
    title: 'See trending topics and join groups that interest you',
    media: `${MEDIA_STORAGE_URL}/turtorials/community-join-group.mp4`,
    thumbnail,
  },
  {
    type: 'VIDEO',
    title: 'Interact with the community. Create a topic or participate in one',
    media: `${MEDIA_STORAGE_URL}/turtorials/community-like-comment.mp4`,
    thumbnail,
  },
];

const DEMO_PAGE: IntroPage = {
  type: 'IMAGE',
  title: 'As an employee-sponsored user, get  questions answered by our doctors',
  media: `${MEDIA_FILE_BASE_URL}/telehealth/community-tutorial-doctor-responses.png`,
};

const STEPS = (['DISPLAY_NAME', 'GROUP', 'NOTIFICATION', 'GET_STARTED'] as const).map((type) => ({
  type,
  title: 'Let’s get started',
}));

/** The set-up steps are only for a member who has not finished the tutorial. */
export const getTutorialPages = (isDemo: boolean, isActive: boolean): CommunityTutorialPage[] => [
  ...INTRODUCTION,
  ...(isDemo ? [DEMO_PAGE] : []),
  ...(isActive ? STEPS : []),
];

export const isIntroPage = (page: CommunityTutorialPage): page is IntroPage =>
  page.type === 'WELCOME' || page.type === 'VIDEO' || page.type === 'IMAGE';
