/** Options of the set-up questions; the values are stored by the server. */
export type AnswerOption = { label: string; value: string; description?: string };

export const PURPOSE_ANSWERS = {
  CONTRACEPTIVE: {
    label: 'Track Periods or Contraception',
    value: 'CONTRACEPTIVE',
    description: 'Manage contraceptive use & protection',
  },
  ORDER_N_APPOINTMENT: {
    label: 'Manage Orders & Appointments',
    value: 'ORDER_N_APPOINTMENT',
    description: 'Track orders, see a doctor and manage bookings',
  },
  REMINDER: {
    label: 'Get Reminders, Tips & Action Plans',
    value: 'REMINDER',
    description: 'Stay on top of your sexual & reproductive health',
  },
  COMMUNITY: {
    label: 'Connect with the Community',
    value: 'COMMUNITY',
    description: 'Share tips, ask questions & connect with experts',
  },
  SUPPORT: {
    label: 'Stay Supported on your Health Journey',
    value: 'SUPPORT',
    description: 'Access support networks for emotional support',
  },
  MEDIA_SERVICES: {
    label: 'Access Medical Services',
    value: 'MEDIA_SERVICES',
    description: 'Book tests, see a doctor, get advice & medication',
  },
  CONTRACEPTION: {
    label: 'Track Contraception',
    value: 'CONTRACEPTION',
    description: 'Manage contraceptive use & protection',
  },
  PERIOD_TRACKER: {
    label: 'Track Periods',
    value: 'PERIOD_TRACKER',
    description: 'Track your menstrual cycle and patterns',
  },
  INTRO_CONTRACEPTION: {
    label: 'Track Contraception',
    value: 'CONTRACEPTION',
    description: 'Manage contraceptive use & protection status',
  },
  INTRO_PERIOD_TRACKER: {
    label: 'Track Periods',
    value: 'PERIOD_TRACKER',
    description: 'Track your cycle & monitor patterns',
  },
} as const;

/** The options for employees. */
export const NFW_PURPOSES_ANSWERS = {
  MEDIA_SERVICES: PURPOSE_ANSWERS.MEDIA_SERVICES,
  GET_HELP: {
    label: 'Get help on navigating my health journey',
    value: 'GET_HELP',
    description: 'Personal healthcare concierge & support networks',
  },
  INSIGHTS: {
    label: 'Gain insights about my health',
    value: 'INSIGHTS',
    description: 'Personalized education content & health information',
  },
  COMMUNITY: PURPOSE_ANSWERS.COMMUNITY,
  HEALTH_TRACKING: {
    label: 'Health tracking',
    value: 'HEALTH_TRACKING',
    description: 'Track period cycles & contraceptive use',
  },
} as const;

export const INSIGHT_ANSWERS = {
  CONTRACEPTION: { label: 'Contraception', value: 'CONTRACEPTION' },
  MENSTRUATION: { label: 'Menstruation', value: 'MENSTRUATION' },
  UTIS: { label: 'UTIs', value: 'UTIS' },
  PCOS: { label: 'PCOS', value: 'PCOS' },
  ENDOMETRIOSIS: { label: 'Endometriosis', value: 'ENDOMETRIOSIS' },
  STIS: { label: 'STIs', value: 'STIS' },
  VAGINAL_HEALTH: { label: 'Vaginal Health', value: 'VAGINAL_HEALTH' },
  PMS: { label: 'PMS', value: 'PMS' },
  DISCHARGE: { label: 'Discharge', value: 'DISCHARGE' },
  OVULATION: { label: 'Ovulation', value: 'OVULATION' },
  MENOPAUSE: { label: 'Menopause', value: 'MENOPAUSE' },
  BONE_HEALTH: { label: 'Bone Health', value: 'BONE_HEALTH' },
  FERTILITY: { label: 'Fertility', value: 'FERTILITY' },
} as const;

/** Stored only as a boolean: whether the IUD is hormonal. */
export const IUD_ANSWERS = {
  HORMONAL: { label: 'Hormonal', value: 'hormonal' },
  NON_HORMONAL: { label: 'Non-hormonal', value: 'non_hormonal' },
} as const;
