import {
  type GuestPagesProps,
  PageStack,
  type StackPages,
  withoutHeader,
} from '#/components/shared/stack/PageStack';
import { ChangePassword } from './account/ChangePassword';
import { PersonalSetting } from './account/PersonalSetting';
import { HelpCentreQuestionScreen } from './help/HelpCentreQuestionScreen';
import { HelpCentreScreen } from './help/HelpCentreScreen';
import { MyHealthProfileScreen } from './profile/MyHealthProfileScreen';
import { PaymentScreen } from './profile/PaymentScreen';
import { PersonalScreen } from './profile/PersonalScreen';
import { DetailsScreen, ProfileScreen } from './profile/profileMenus';
import { SettingsScreen } from './SettingsScreen';
import { BirthControlScreen } from './trackers/BirthControlScreen';
import { PeriodBCTrackScreen } from './trackers/PeriodBCTrackScreen';
import { TrackerScreen } from './trackers/TrackerScreen';

export { FAQScreen } from './help/FAQScreen';
export { ChangeMethodModal } from './trackers/ChangeMethodModal';
export { HelpCentreScreen };

const PAGES: StackPages = {
  SCREEN_SETTINGS: { component: SettingsScreen, options: { title: 'Profile' } },
  SCREEN_PROFILE: { component: ProfileScreen, options: { title: 'Profile' } },
  SCREEN_DETAILS: { component: DetailsScreen, options: { title: 'Profile' } },
  SCREEN_PERSONAL_INFO: { component: PersonalScreen, options: { title: 'Profile' } },
  SCREEN_MY_HEALTH_PROFILE: {
    component: MyHealthProfileScreen,
    options: { title: 'My Health Profile' },
  },
  SCREEN_PAYMENT: { component: PaymentScreen, options: { title: 'Addresses & Payment' } },
  SCREEN_PERSONAL_SETTING: { component: PersonalSetting, options: { title: 'Settings' } },
  SCREEN_CHANGE_PASSWORD: { component: ChangePassword, options: { title: 'Change Password' } },
  SCREEN_HELP_CENTRE: { component: HelpCentreScreen, options: { title: 'Help Centre' } },
  SCREEN_HELP_CENTRE_QUESTION: {
    component: HelpCentreQuestionScreen,
    options: { title: 'Question' },
  },
  SCREEN_BIRTH_CONTROL: { component: BirthControlScreen, options: { title: 'My Birth Control' } },
  SCREEN_TRACKER_SETTING: { component: TrackerScreen, options: { title: 'Tracker' } },
  SCREEN_PERIOD_BC_TRACK: { component: PeriodBCTrackScreen, options: withoutHeader },
};

export const SettingsNavigator = ({ guestPages }: GuestPagesProps) => (
  <PageStack pages={{ ...PAGES, ...guestPages }} />
);
