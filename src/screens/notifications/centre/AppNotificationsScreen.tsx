import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Col } from '#/components/elements/Col';
import { HorizontalOptions } from '#/components/elements/HorizontalOptions';
import { Page } from '#/components/elements/Page';
import { Row } from '#/components/elements/Row';
import { SlidingPane } from '#/components/elements/SlidingPane';
import {
  NOTIFICATION_HISTORY,
  NOTIFICATION_SETTING,
  NOTIFICATION_SETTING_TYPE,
} from '#/constants/notifications';
import { useParams } from '#/hooks/useParams';
import { SettingsList } from '../settings/SettingsList';
import { AppNotificationsHistory } from './AppNotificationsHistory';

const TABS = [NOTIFICATION_HISTORY, NOTIFICATION_SETTING].map((value) => ({ value, label: value }));

export function AppNotificationsScreen() {
  const params = useParams<'SCREEN_APP_NOTIFICATIONS'>();
  const [tab, setTab] = useState<string>(params?.selectedCategory || NOTIFICATION_SETTING);
  const isHistory = tab === NOTIFICATION_HISTORY;

  return (
    <Page px={0}>
      <Row px={4} pt={2}>
        <HorizontalOptions
          categories={TABS}
          selectedCategory={tab}
          onPress={setTab}
          paddingHorizontal={30}
        />
      </Row>
      <Col.X mt={2} style={styles.panes}>
        <SlidingPane isSelected={isHistory} side={-1}>
          <AppNotificationsHistory />
        </SlidingPane>
        <SlidingPane isSelected={!isHistory} side={1}>
          <SettingsList id={NOTIFICATION_SETTING_TYPE} source="SETTING_PAGE" />
        </SlidingPane>
      </Col.X>
    </Page>
  );
}

const styles = StyleSheet.create({ panes: { overflow: 'hidden' } });
