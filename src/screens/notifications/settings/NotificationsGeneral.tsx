import { MenuListCard } from '#/components/elements/cards/MenuListCard';
import { Page } from '#/components/elements/layout/Page';
import { navigate } from '#/routing/navigate';

const MENU = [
  {
    name: 'App Notifications',
    subtitle:
      'Notifications when your protection is at risk or it’s time to change / take birth control, plus delivery & order updates and more.',
    route: 'SCREEN_APP_NOTIFICATIONS',
  },
  {
    name: 'Email Notifications',
    subtitle:
      'Get the latest updates on new services, as well as developments in the women’s health space',
    route: 'SCREEN_EMAIL_NOTIFICATIONS',
  },
] as const;

export const NotificationsGeneral = () => (
  <Page preset="scroll" py={5}>
    <MenuListCard menuList={MENU} onPress={({ route }) => navigate(route)} />
  </Page>
);
