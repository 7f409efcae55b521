import { appConfig } from '../config';
import { ENDPOINTS } from '../endpoints';
import { idsFrom, type SampleSet } from './SampleSet';

const picture = (row: string) => `${appConfig.mediaHost}/drawn/wide/${row}.png`;
const portrait = `${appConfig.mediaHost}/portraits/1.png`;

const insight = (id: number) => ({
  id,
  name: 'Sleeping well through your cycle',
  isLiked: true,
  isSaved: false,
  image: picture('ph:moon,jade'),
  content:
    '<h4>Small habits help</h4><p>Sleep often changes before a period.\n\nKeep regular hours and a cool bedroom.\n\nSee a doctor if poor sleep lasts for weeks.</p>',
  readingTime: '00:01:00',
  reviewer: {
    id: 1,
    image: portrait,
    description: 'General practitioner, Sample Clinic, Singapore, 10 years of experience',
    user: { id: 1, name: 'Dr Sample', profilePictureUrl: portrait },
  },
});

const category = (id: number, name: string, description: string) => ({
  id,
  name,
  image: picture('ph:heart,warm'),
  isLiked: false,
  description,
});

const WELLBEING = category(1, 'Wellbeing', 'Sleep, stress and mood');
const PERIODS = category(2, 'Periods', 'What is usual, and when to ask');
const FERTILITY = category(3, 'Fertility', 'Planning a pregnancy');

const { NFW_INSIGHTS } = ENDPOINTS;
const NFW_INSIGHT_CATEGORIES = `${ENDPOINTS.INSIGHTS}/categories`;

export const nfwInsights: SampleSet = {
  [NFW_INSIGHTS]: {
    get: [
      { ...WELLBEING, items: idsFrom(1, 4).map(insight) },
      { ...PERIODS, items: idsFrom(1, 3).map(insight) },
    ],
  },
  [`${NFW_INSIGHTS}/1`]: { get: insight(1) },
  [`${NFW_INSIGHTS}/1/like`]: { post: insight(1) },
  [`${NFW_INSIGHTS}/1/save`]: { post: { ...insight(1), isSaved: true } },
};

export const nfwInsightCategories: SampleSet = {
  [NFW_INSIGHT_CATEGORIES]: { get: [WELLBEING, { ...PERIODS, isLiked: true }, FERTILITY] },
};
