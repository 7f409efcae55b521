import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Col } from '#/components/elements/Col';
import { HorizontalOptions } from '#/components/elements/HorizontalOptions';
import { Page } from '#/components/elements/Page';
import { Row } from '#/components/elements/Row';
import { SlidingPane } from '#/components/elements/SlidingPane';
import {
  COMMUNITY_NOTIFICATIONS_HISTORY,
  COMMUNITY_NOTIFICATIONS_SETTING,
} from '#/constants/notifications';
import { useParams } from '#/hooks/useParams';
import type { CommunityNotification } from '#/store/entities/community/types';
import { useSelection } from '../components/useSelection';
import { CommNotificationsHistory } from './CommNotificationsHistory';
import { CommNotificationsSettings } from './CommNotificationsSettings';
import { OptionsModal } from './OptionsModal';

const PANES = [
  { value: COMMUNITY_NOTIFICATIONS_HISTORY, label: 'History' },
  { value: COMMUNITY_NOTIFICATIONS_SETTING, label: 'Settings' },
];

export function CommunityNotificationsScreen() {
  const params = useParams<'SCREEN_COMMUNITY_NOTIFICATIONS'>();
  const [pane, setPane] = useState<string>(
    params?.selectedCategory ?? COMMUNITY_NOTIFICATIONS_SETTING,
  );
  const options = useSelection<CommunityNotification>();
  const isHistory = pane === COMMUNITY_NOTIFICATIONS_HISTORY;

  return (
    <Page px={0}>
      <Row px={4}>
        <HorizontalOptions categories={PANES} selectedCategory={pane} onPress={setPane} />
      </Row>
      <Col.X mt={2} style={styles.panes}>
        <SlidingPane isSelected={isHistory} side={-1}>
          <CommNotificationsHistory onPressThreeDots={options.open} />
        </SlidingPane>
        <SlidingPane isSelected={!isHistory} side={1}>
          <ScrollView>
            <Col px="screen" pb={5}>
              <CommNotificationsSettings />
            </Col>
          </ScrollView>
        </SlidingPane>
      </Col.X>
      {options.item && (
        <OptionsModal
          item={options.item}
          isOpen={options.isOpen}
          onClose={options.close}
          onOpenSettings={() => setPane(COMMUNITY_NOTIFICATIONS_SETTING)}
        />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  panes: { overflow: 'hidden' },
});
