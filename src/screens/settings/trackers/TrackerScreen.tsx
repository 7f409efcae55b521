import { TRACK_LABEL, TRACK_LIST } from '#/constants/trackers';
import { navigate } from '#/routing/navigate';
import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';
import { Menu } from '../Menu';
import { SettingsPage } from '../SettingsPage';
import { activeTracks, type Track } from './trackerChange';

function labelOf([track, second]: Track[]) {
  if (second) return TRACK_LABEL.COMBINATION;
  return Object.values(TRACK_LIST).find(({ value }) => value === track)?.label ?? 'None';
}

export function TrackerScreen() {
  const { userAnswer } = useAppSelector(getCurrentUser);
  const value = labelOf(activeTracks(userAnswer?.data));

  return (
    <SettingsPage>
      <Menu
        items={[
          { name: 'Tracker', value, open: true, onPress: () => navigate('SCREEN_PERIOD_BC_TRACK') },
        ]}
      />
    </SettingsPage>
  );
}
