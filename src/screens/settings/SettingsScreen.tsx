import { AppVersion } from '#/components/shared/AppVersion';
import { LogoutButton } from '#/components/shared/LogoutButton';
import { TRACK_VALUES } from '#/constants/trackers';
import { trackEvent } from '#/platform/analytics';
import { navigate, openLogHistory, type ResetRoute, resetMainStack } from '#/routing/navigate';
import { useAppSelector } from '#/store';
import { getCurrentUser, getIsEmployee } from '#/store/entities/users/auth';
import { Menu, type MenuItem } from './Menu';
import { SettingsPage } from './SettingsPage';
import { currentTrack } from './trackers/trackerChange';
import { UserHeader } from './UserHeader';

function openCommunitySettings() {
  const community = {
    name: 'STACK_COMMUNITY',
    state: { routes: [{ name: 'TOP_TAB_COMMUNITY' }, { name: 'SCREEN_COMMUNITY_SETTING' }] },
  } satisfies ResetRoute;
  resetMainStack([{ name: 'BOTTOM_TAB_MAIN', state: { routes: [community] } }]);
}

function openTrackerOptions() {
  trackEvent('press_tracker_options');
  navigate('SCREEN_TRACKER_SETTING');
}

const MENU: (MenuItem & { onlyIf?: 'isEmployee' | 'hasMethod' })[] = [
  { name: 'My Info', onPress: () => navigate('SCREEN_PERSONAL_INFO') },
  {
    name: 'My Birth Control',
    onlyIf: 'hasMethod',
    onPress: () => navigate('SCREEN_BIRTH_CONTROL'),
  },
  {
    name: 'My Health Profile',
    onlyIf: 'isEmployee',
    onPress: () => navigate('SCREEN_MY_HEALTH_PROFILE'),
  },
  { name: 'My Community Profile', onlyIf: 'isEmployee', onPress: openCommunitySettings },
  { name: 'Activity History', onPress: openLogHistory },
  { name: 'Help Centre', onPress: () => navigate('SCREEN_HELP_CENTRE') },
  { name: 'Notifications', onPress: () => navigate('SCREEN_NOTIFICATIONS_GENERAL') },
  { name: 'Tracker Options', onPress: openTrackerOptions },
  { name: 'Settings', onPress: () => navigate('SCREEN_PERSONAL_SETTING') },
];

export function SettingsScreen() {
  const { userAnswer } = useAppSelector(getCurrentUser);
  const facts = {
    isEmployee: useAppSelector(getIsEmployee),
    hasMethod: currentTrack(userAnswer?.data) === TRACK_VALUES.CONTRACEPTION,
  };

  return (
    <SettingsPage>
      <UserHeader />
      <Menu items={MENU.filter(({ onlyIf }) => !onlyIf || facts[onlyIf])} />
      <LogoutButton mt={7} />
      <AppVersion />
    </SettingsPage>
  );
}
