import type { CommunityProduct } from '#/records/community';

const sgPage = (key: string) =>
  ({ productKey: key, countryCode: 'SG', productKeys: { SG: { key, type: 'page' } } }) as const;

/** The products and services that a comment can mention. */
export const productsAt = (origin: string): CommunityProduct[] => [
  {
    productKey: 'doctor-chat',
    name: 'Chat with a Doctor',
    icon: 'sg-doctor-chat',
    shortDescription: 'Ask your question in private',
    countryCode: 'SG',
    productKeys: { SG: { key: 'doctor-chat' }, PH: { key: 'doctor-chat' } },
  },
  {
    ...sgPage('sg-birth-control-pills'),
    name: 'Birth Control Pills',
    icon: 'birth-control',
    shortDescription: 'Prescribed online, sent to you',
    categories: ['Birth Control'],
  },
  {
    ...sgPage('sg-emergency-contraception'),
    name: 'Emergency Contraception',
    icon: 'plan-b',
    shortDescription: 'See a doctor online today',
  },
  {
    ...sgPage('sg-at-home-sti-test'),
    name: 'At-home STI Test',
    icon: 'std-teleconsultation',
    shortDescription: 'Test for common STIs at home',
  },
  {
    productKey: 'sg-uti-treatment',
    name: 'UTI Treatment',
    icon: 'uti',
    shortDescription: 'A consultation and treatment',
    countryCode: 'SG',
  },
  {
    productKey: 'sg-consultations',
    name: 'Doctor Consultations',
    icon: 'insight-doctor',
    shortDescription: 'Book a video call with a doctor',
    categories: ['Consultation'],
    countryCode: 'SG',
    productKeys: { SG: { key: 'Consultation', type: 'category' } },
  },
  {
    productKey: 'sg-help',
    name: 'Delivery and Refills',
    icon: 'we-deliver',
    shortDescription: 'Answers on our web site',
    countryCode: 'SG',
    productKeys: { SG: { key: 'sg-help', type: 'web-view' } },
    webViewLink: `${origin}/site/nolu-app-guide-faq`,
  },
  {
    productKey: 'ph-birth-control-pills',
    name: 'Contraceptive Pills',
    icon: 'ph-althea',
    shortDescription: 'Delivered to your door',
    categories: ['Birth Control'],
    countryCode: 'PH',
    productKeys: { PH: { key: 'ph-birth-control-pills', type: 'page' } },
  },
  {
    productKey: 'ph-consultations',
    name: 'Online Consultations',
    icon: 'insight-doctor',
    shortDescription: 'Talk to a doctor from home',
    categories: ['Consultations'],
    countryCode: 'PH',
    productKeys: { PH: { key: 'Consultations', type: 'category' } },
  },
];
