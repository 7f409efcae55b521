import { RefreshControl, ScrollView, type StyleProp, type ViewStyle } from 'react-native';
import { ListStatus } from '#/components/shared/ListStatus';
import { SettingSwitch } from '#/components/shared/SettingSwitch';
import { spacing } from '#/constants/theme';
import { usePagedList } from '#/hooks/usePagedList';
import { useAppSelector } from '#/store';
import {
  fetchCommunityNotifsSettings,
  getCommunityNotifsSettings,
  updateCommunityNotifsSetting,
} from '#/store/entities/community/notifications';
import { CardRow } from '../components/CardRow';

/** One switch for each kind of notification. */
export function CommNotificationsSettings({
  sidePadding,
  switchStyle,
}: {
  sidePadding: number;
  switchStyle?: StyleProp<ViewStyle>;
}) {
  const settings = useAppSelector(getCommunityNotifsSettings);
  const list = usePagedList(fetchCommunityNotifsSettings, {}, settings);

  return (
    <ScrollView
      contentContainerStyle={{ paddingHorizontal: sidePadding, paddingVertical: spacing[1] }}
      refreshControl={
        <RefreshControl refreshing={list.isRefreshing} onRefresh={() => list.refresh()} />
      }
    >
      {settings.data.map((setting) => (
        <CardRow
          key={setting.id}
          title={setting.title}
          right={
            <SettingSwitch
              setting={setting}
              request={updateCommunityNotifsSetting}
              onFailure={list.update}
              style={switchStyle}
            />
          }
        />
      ))}
      <ListStatus
        list={list}
        isEmpty={settings.data.length === 0}
        failedText="We couldn't load your notification settings."
      />
    </ScrollView>
  );
}
