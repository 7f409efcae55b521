import { useRef, useState } from 'react';
import { RefreshControl, ScrollView } from 'react-native';
import { Card } from '#/components/elements/cards/Card';
import { Switch } from '#/components/elements/fields/Switch';
import { BottomSafeAreaView } from '#/components/elements/layout/BottomSafeAreaView';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { ListStatus } from '#/components/shared/ListStatus';
import { color } from '#/constants/theme';
import { usePagedList } from '#/hooks/usePagedList';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  fetchAppNotificationSettings,
  notificationSettingLists,
  type SettingsQuery,
  updateAppNotificationSetting,
} from '#/store/entities/appNotifications/settings';
import type { AppNotificationSetting } from '#/store/entities/appNotifications/types';
import { CategoryHead } from '../CategoryHead';
import { cardListStyle } from '../cardListStyle';

type SettingCardProps = { setting: AppNotificationSetting; showsCategory: boolean };

function SettingCard({ setting, showsCategory }: SettingCardProps) {
  const { id, category, title, description, isActivated } = setting;
  const dispatch = useAppDispatch();
  /** The position being saved. Afterwards the stored one shows, so a failure puts the switch back. */
  const [pending, setPending] = useState<boolean>();
  const lastSave = useRef<Promise<unknown>>(undefined);
  const isOn = pending ?? isActivated;
  const heading = <Text weight="semiBold" text={title} />;

  /** Quick taps are sent one after the other, so that the server ends with the last. */
  async function save(value: boolean) {
    setPending(value);
    const send = () => dispatch(updateAppNotificationSetting({ id, data: { isActivated: value } }));
    const saving = Promise.resolve(lastSave.current).then(send);
    lastSave.current = saving;
    await saving;
    if (lastSave.current === saving) setPending(undefined);
  }

  return (
    <Card pa={5}>
      <Row.L mb={2}>
        <Col.X>{showsCategory ? <CategoryHead category={category} /> : heading}</Col.X>
        <Text variant="small" color={color.textSecondary} mx={2} aria-hidden>
          {isOn ? 'On' : 'Off'}
        </Text>
        <Switch aria-label={title} value={isOn} onValueChange={save} />
      </Row.L>
      {showsCategory && heading}
      <Text color={color.textSecondary} text={description} />
    </Card>
  );
}

/** One switch for each kind of app notification or of e-mail. */
export function SettingsList(query: SettingsQuery) {
  const settings = useAppSelector(notificationSettingLists[query.source]);
  const list = usePagedList(fetchAppNotificationSettings, query, settings);

  return (
    <ScrollView
      contentContainerStyle={cardListStyle}
      showsVerticalScrollIndicator={false}
      refreshControl={
        <RefreshControl refreshing={list.isRefreshing} onRefresh={() => list.refresh()} />
      }
    >
      {settings.data.map((setting) => (
        <SettingCard
          key={setting.id}
          setting={setting}
          showsCategory={query.source === 'SETTING_PAGE'}
        />
      ))}
      <ListStatus
        list={list}
        isEmpty={settings.data.length === 0}
        emptyText="There is nothing to set here yet."
        failedText="We couldn't load your notification settings."
      />
      <BottomSafeAreaView />
    </ScrollView>
  );
}
