import { useState } from 'react';
import { MenuListCard } from '#/components/elements/cards/MenuListCard';
import { Page } from '#/components/elements/layout/Page';
import { Text } from '#/components/elements/text/Text';
import { COMMUNITY_NOTIFICATIONS_SETTING } from '#/constants/notifications';
import { color } from '#/constants/theme';
import { navigate } from '#/routing/navigate';
import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';
import { DEFAULT_COMMUNITY_DISPLAY_NAME } from '../constants';
import { CommunityTutorial } from '../tutorials/CommunityTutorial';

const LINKS = {
  'Change Community Display Name': () => navigate('SCREEN_COMMUNITY_CHANGE_DISPLAY_NAME'),
  'Notification Settings': () =>
    navigate('SCREEN_COMMUNITY_NOTIFICATIONS', {
      selectedCategory: COMMUNITY_NOTIFICATIONS_SETTING,
    }),
  'Language Settings': () => navigate('SCREEN_COMMUNITY_LANGUAGE_SETTING'),
  'Help Center': () => navigate('SCREEN_HELP_CENTRE'),
  Blocking: () => navigate('SCREEN_BLOCK_USER'),
};

export function CommunitySetting() {
  const { communityUserName } = useAppSelector(getCurrentUser);
  const [isTutorialOpen, setIsTutorialOpen] = useState(false);
  const menuList = Object.entries({ ...LINKS, Tutorials: () => setIsTutorialOpen(true) }).map(
    ([name, onPress]) => ({ name, onPress, open: true }),
  );

  return (
    <Page preset="scroll">
      <Text variant="subheading" mt={5} text="Posting as:" />
      <Text role="heading" variant="title" color={color.textLighter} mb={5}>
        {communityUserName || DEFAULT_COMMUNITY_DISPLAY_NAME}
      </Text>
      <MenuListCard menuList={menuList} onPress={(row) => row.onPress()} />
      {isTutorialOpen && <CommunityTutorial onClose={() => setIsTutorialOpen(false)} />}
    </Page>
  );
}
