import { RefreshControl, ScrollView } from 'react-native';
import { Card } from '#/components/elements/cards/Card';
import { BottomSafeAreaView } from '#/components/elements/layout/BottomSafeAreaView';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { ListStatus } from '#/components/shared/ListStatus';
import { SettingSwitch } from '#/components/shared/SettingSwitch';
import { color, spacing } from '#/constants/theme';
import { usePagedList } from '#/hooks/usePagedList';
import type { AppNotificationSetting } from '#/records/appNotifications';
import { useAppSelector } from '#/store';
import {
  fetchAppNotificationSettings,
  notificationSettingLists,
  type SettingsQuery,
  updateAppNotificationSetting,
} from '#/store/entities/appNotifications/settings';
import { CategoryHead } from '../CategoryHead';
import { cardListStyle } from '../cardListStyle';

type SettingCardProps = {
  setting: AppNotificationSetting;
  showsCategory: boolean;
  onFailure: () => unknown;
};

function SettingCard({ setting, showsCategory, onFailure }: SettingCardProps) {
  const { category, title, description } = setting;
  const heading = <Text weight="semiBold" text={title} />;
  return (
    <Card pa={5}>
      <Row.L mb={2} style={{ gap: spacing[2] }}>
        <Col.X>{showsCategory ? <CategoryHead category={category} /> : heading}</Col.X>
        <SettingSwitch
          setting={setting}
          request={updateAppNotificationSetting}
          onFailure={onFailure}
        />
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
          onFailure={list.update}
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
