import { useState } from 'react';
import { RefreshControl, ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { Switch } from '#/components/elements/fields/Switch';
import { Text } from '#/components/elements/text/Text';
import { ListStatus } from '#/components/shared/ListStatus';
import { color, spacing } from '#/constants/theme';
import { usePagedList } from '#/hooks/usePagedList';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  fetchCommunityNotifsSettings,
  getCommunityNotifsSettings,
  updateCommunityNotifsSetting,
} from '#/store/entities/community/notifications';
import type { CommunityNotificationSetting } from '#/store/entities/community/types';
import { CardRow } from '../components/CardRow';

type SwitchStyle = { switchStyle?: StyleProp<ViewStyle> };

function CommNotificationsSettingsCard({
  id,
  title,
  isActivated,
  switchStyle,
}: CommunityNotificationSetting & SwitchStyle) {
  const dispatch = useAppDispatch();
  /** The position being saved. Afterwards the stored one shows, so a failure puts the switch back. */
  const [pending, setPending] = useState<boolean>();
  const isOn = pending ?? isActivated;

  async function save(value: boolean) {
    if (pending !== undefined) return;
    setPending(value);
    await dispatch(updateCommunityNotifsSetting({ id, data: { isActivated: value } }));
    setPending(undefined);
  }

  return (
    <CardRow
      title={title}
      right={
        <>
          <Text
            variant="small"
            color={color.textSecondary}
            aria-hidden
            text={isOn ? 'On' : 'Off'}
          />
          <View style={switchStyle}>
            <Switch aria-label={title} value={isOn} onValueChange={save} />
          </View>
        </>
      }
    />
  );
}

/** One switch for each kind of notification. */
export function CommNotificationsSettings({
  sidePadding,
  switchStyle,
}: { sidePadding: number } & SwitchStyle) {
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
        <CommNotificationsSettingsCard key={setting.id} {...setting} switchStyle={switchStyle} />
      ))}
      <ListStatus
        list={list}
        isEmpty={settings.data.length === 0}
        failedText="We couldn't load your notification settings."
      />
    </ScrollView>
  );
}
