import type { Format, PictureRow } from './picturePath';

/** The pictures that the app requests by a fixed path, below `/media`. */
export const NAMED_PICTURES: Record<string, [Format, PictureRow]> = {
  // Telehealth
  'mobile/telehealth/birth-control-pills-transbg.png': ['product', ['blister', 'warm']],
  'mobile/telehealth/birth-control-patch.png': ['product', ['patch', 'warm']],
  'mobile/telehealth/emergency-contraception.png': ['product', ['hearts', 'rose', 'pill']],
  'mobile/telehealth/sexual-health-teleconsultation.png': ['product', ['hearts', 'rose', 'talk']],
  'mobile/telehealth/sti-test.png': ['product', ['ph:test-tube', 'jade', 'done']],
  'mobile/telehealth/bc-consult.png': ['product', ['blister', 'jade', 'talk']],
  'mobile/telehealth/acne-consult.png': ['product', ['acne', 'warm', 'talk']],
  'mobile/telehealth/hair-loss-consult.png': ['product', ['comb', 'sand', 'talk']],
  'mobile/telehealth/menstrual-health-consult.png': ['product', ['drop', 'rose', 'talk']],
  'mobile/telehealth/std-teleconsultation-request.png': [
    'product',
    ['ph:shield-plus', 'jade', 'talk'],
  ],
  'mobile/wallpaper/telehealth-bg2.png': [
    'banner',
    ['ph:stethoscope', 'jade', ['blister', 'ph:package']],
  ],
  'mobile/wallpaper/telehealth-bg3.png': [
    'banner',
    ['ph:stethoscope', 'warm', ['ph:video-camera', 'ph:heartbeat']],
  ],

  // Community
  'mobile/wallpaper/community-welcome.png': [
    'wide',
    ['ph:users-three', 'warm', ['ph:chat-circle-dots', 'ph:heart']],
  ],
  'mobile/wallpaper/community-welcome-v2.png': [
    'wide',
    ['ph:users-three', 'jade', ['ph:stethoscope', 'ph:heart']],
  ],
  'mobile/telehealth/community-tutorial-thumbnail.png': ['tall', ['ph:chats-circle', 'jade']],
  'mobile/telehealth/community-tutorial-doctor-responses.png': [
    'tall',
    ['ph:stethoscope', 'jade', ['ph:question', 'ph:chat-circle-text']],
  ],
  'storage/turtorials/doctor-responses-1.png': [
    'wide',
    ['ph:chat-circle-text', 'warm', ['ph:question', 'ph:stethoscope']],
  ],
  'storage/turtorials/doctor-responses-2.png': [
    'wide',
    ['ph:seal-check', 'jade', ['ph:funnel', 'ph:stethoscope']],
  ],

  // Doctor chat
  'storage/turtorials/doctor_chat_1.png': [
    'cutout',
    ['ph:stethoscope', 'jade', ['ph:chat-circle-dots', 'ph:heart']],
  ],
  'storage/turtorials/doctor_chat_2.png': [
    'cutout',
    ['ph:chats-circle', 'warm', ['ph:question', 'ph:lightbulb']],
  ],
  'storage/turtorials/doctor_chat_3.png': [
    'cutout',
    ['ph:piggy-bank', 'warm', ['ph:chat-circle-dots', 'ph:seal-check']],
  ],
  'storage/turtorials/doctor_chat_4_1.png': [
    'cutout',
    ['ph:wallet', 'jade', ['ph:chat-circle-dots', 'ph:clock']],
  ],

  // Employer edition and tours
  'storage/company_logos/default.png': ['cutout', ['ph:buildings', 'jade', 'disc']],
  'mobile/media-tutorial/example.png': [
    'tall',
    ['ph:device-mobile', 'jade', ['blister', 'ph:calendar-check']],
  ],
};
