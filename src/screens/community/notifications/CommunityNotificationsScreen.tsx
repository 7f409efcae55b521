import { type PropsWithChildren, useState } from 'react';
import { Animated, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { Col } from '#/components/elements/Col';
import { HorizontalOptions } from '#/components/elements/HorizontalOptions';
import { Page } from '#/components/elements/Page';
import { Row } from '#/components/elements/Row';
import {
  COMMUNITY_NOTIFICATIONS_HISTORY,
  COMMUNITY_NOTIFICATIONS_SETTING,
} from '#/constants/notifications';
import { useOpenAnimation } from '#/hooks/useOpenAnimation';
import { useParams } from '#/hooks/useParams';
import type { CommunityNotification } from '#/store/entities/community/types';
import { useSelection } from '../components/useSelection';
import { CommNotificationsHistory } from './CommNotificationsHistory';
import { CommNotificationsSettings } from './CommNotificationsSettings';
import { OptionsModal } from './OptionsModal';

const SLIDE_MS = 500;

const PANES = [
  { value: COMMUNITY_NOTIFICATIONS_HISTORY, label: 'History' },
  { value: COMMUNITY_NOTIFICATIONS_SETTING, label: 'Settings' },
];

type PaneProps = PropsWithChildren<{ isSelected: boolean; side: -1 | 1 }>;

/** Slides out to its side when it is not selected, and keeps its children mounted. */
function Pane({ isSelected, side, children }: PaneProps) {
  const { width } = useWindowDimensions();
  const { progress, isMounted: isShown } = useOpenAnimation(isSelected, undefined, SLIDE_MS);
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [side * width, 0] });

  return (
    <Animated.View
      aria-hidden={!isSelected}
      style={[
        StyleSheet.absoluteFill,
        { opacity: progress, transform: [{ translateX }] },
        !isShown && styles.hidden,
      ]}
    >
      {children}
    </Animated.View>
  );
}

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
        <Pane isSelected={isHistory} side={-1}>
          <CommNotificationsHistory onPressThreeDots={options.open} />
        </Pane>
        <Pane isSelected={!isHistory} side={1}>
          <ScrollView>
            <Col px="screen" pb={5}>
              <CommNotificationsSettings />
            </Col>
          </ScrollView>
        </Pane>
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
  hidden: { display: 'none' },
});
