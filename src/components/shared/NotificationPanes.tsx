import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Col } from '#/components/elements/layout/Col';
import { Page } from '#/components/elements/layout/Page';
import { Row } from '#/components/elements/layout/Row';
import { SlidingPane } from '#/components/elements/lists/SlidingPane';
import { HorizontalOptions } from '#/components/elements/pickers/HorizontalOptions';
import { NOTIFICATION_HISTORY, NOTIFICATION_SETTING } from '#/constants/notifications';

const TABS = [NOTIFICATION_HISTORY, NOTIFICATION_SETTING].map((value) => ({ value, label: value }));

type NotificationPanesProps = {
  isHistory: boolean;
  onChange: (isHistory: boolean) => void;
  history: ReactNode;
  settings: ReactNode;
};

/** The page of a notification centre. Both panes stay mounted. */
export const NotificationPanes = ({
  isHistory,
  onChange,
  history,
  settings,
}: NotificationPanesProps) => (
  <Page px={0}>
    <Row px={4} pt={2}>
      <HorizontalOptions
        categories={TABS}
        selectedCategory={isHistory ? NOTIFICATION_HISTORY : NOTIFICATION_SETTING}
        onPress={(tab) => onChange(tab === NOTIFICATION_HISTORY)}
        paddingHorizontal={30}
      />
    </Row>
    <Col.X mt={2} style={styles.panes}>
      <SlidingPane isSelected={isHistory} side={-1}>
        {history}
      </SlidingPane>
      <SlidingPane isSelected={!isHistory} side={1}>
        {settings}
      </SlidingPane>
    </Col.X>
  </Page>
);

const styles = StyleSheet.create({ panes: { overflow: 'hidden' } });
