/** The API's feedback types. */
export const FB_TYPE_REPORT = 1;
export const FB_TYPE_FEEDBACK = 2;
export type FeedbackType = typeof FB_TYPE_REPORT | typeof FB_TYPE_FEEDBACK;

/** The confirmation message for each type. */
export const FEEDBACK_MESSAGE_MAP = {
  [FB_TYPE_REPORT]: {
    title: 'Thank you for your report',
    content:
      'Our tech support team will look into this issue right away and reach out to you, if necessary, to obtain further information.',
  },
  [FB_TYPE_FEEDBACK]: {
    title: 'Thank you for feedback',
    content:
      'We take user feedback very seriously and your input will go a long way in allowing us to make this app better for the thousands of women in the Nolu community.',
  },
} as const;

/** Actions on a student programme page. */
export const ActionType = {
  OPENED: 'opened',
  CLICKED_NEXT: 'clicked_next',
  CLICKED_SIGNUP: 'clicked_signup',
  CLICKED_NOT_IN_SG: 'clicked_not_in_sg',
} as const;
export type CampaignAction = (typeof ActionType)[keyof typeof ActionType];
