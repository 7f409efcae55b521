import {
  type GuestPagesProps,
  PageStack,
  type StackPages,
} from '#/components/shared/stack/PageStack';
import { SettingsScreen } from './SettingsScreen';

const PAGES: StackPages = {
  SCREEN_SETTINGS: { component: SettingsScreen, options: { title: 'Profile' } },
};

export const SettingsNavigator = ({ guestPages }: GuestPagesProps) => (
  <PageStack pages={{ ...PAGES, ...guestPages }} />
);
