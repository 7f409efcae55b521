export const CARE_ASSOCIATE = { name: 'Hana Lim', avatar: 'care-associate' } as const;

export const CARE_TEAM_LISTS = [
  {
    id: 1,
    avatar: 'care-team-doctor-1',
    name: 'Dr Lena Koh',
    description: 'Family doctor, 12 years of experience',
  },
  {
    id: 2,
    avatar: 'care-team-doctor-2',
    name: 'Dr Arun Pillai',
    description: 'Gynaecologist, 15 years of experience',
  },
] as const;

export const BENEFIT_LISTS = [
  '10% discount on all services vs. public price.',
  'Unlimited access to specialists & support staff through video chat and messaging.',
  'Unlimited question responses by doctors and other medical professionals within the Nolu Community.',
  'Unlimited referrals (to specific treatments, in-person appointments. or in-network providers) via care team chat on demand.',
];

export const HOW_CAN_SUPPORT_LIST = [
  'Learn about your free, unlimited access to specialists & support staff through video chat and messaging',
  'Get help navigating your Nolu company benefits',
  'Discover our range of women’s health services, digital tools and community & education spaces ',
  'Request a referral or online doctor’s consultation. ',
];
