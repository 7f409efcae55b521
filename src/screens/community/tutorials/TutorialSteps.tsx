import { type PropsWithChildren, useState } from 'react';
import { LayoutAnimation, RefreshControl, ScrollView, StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { CheckRow } from '#/components/elements/fields/CheckRow';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Text } from '#/components/elements/text/Text';
import { TextLink } from '#/components/elements/text/TextLink';
import { ListStatus } from '#/components/shared/ListStatus';
import { color, spacing } from '#/constants/theme';
import { useBusy } from '#/hooks/useBusy';
import { usePagedList } from '#/hooks/usePagedList';
import { isIos } from '#/platform/device';
import { isMotionReduced } from '#/platform/motion';
import { useAppSelector } from '#/store';
import { fetchAllGroups, fetchExploreGroups, groupLists } from '#/store/entities/community/groups';
import { toggleItem } from '#/utils/lists';
import { GroupRow } from '../components/GroupRow';
import { GROUPS_FAILED_TEXT } from '../constants';
import { CommNotificationsSettings } from '../notifications/CommNotificationsSettings';
import { DisplayNameForm, NAME_PRIVACY_TEXT } from '../settings/ChangeDisplayName';
import { GUIDELINES_TITLE, GuidelinesModal } from './GuidelinesModal';

const MIN_GROUPS = 3;
const COLLAPSE_MS = 500;

const Subheading = ({ text }: { text: string }) => (
  <Text variant="subheading" textAlign="center" my={3} text={text} />
);

const Scrolling = ({ children }: PropsWithChildren) => (
  <ScrollView
    keyboardShouldPersistTaps="handled"
    contentContainerStyle={[styles.padded, styles.growing]}
  >
    {children}
  </ScrollView>
);

export function DisplayNameTutorial({ onSaved }: { onSaved: () => void }) {
  const [isCollapsed, setIsCollapsed] = useState(false);

  // The iOS keyboard would cover the field, so the texts make room while she types.
  function collapse(isTyping: boolean) {
    if (!isMotionReduced()) {
      LayoutAnimation.configureNext(LayoutAnimation.create(COLLAPSE_MS, 'easeIn', 'opacity'));
    }
    setIsCollapsed(isTyping);
  }

  return (
    <Scrolling>
      <Subheading text="Community Display Name" />
      {!isCollapsed && (
        <Col.X mb={4}>
          <Text textAlign="center">
            This is visible to others in the Nolu community. Use your real name, choose a nickname,
            or type in “Anonymous” to remain anonymous. You can change display name anytime.
          </Text>
          <Text textAlign="center" mt={4} text={NAME_PRIVACY_TEXT} />
        </Col.X>
      )}
      <DisplayNameForm onSaved={onSaved} onFocusChange={isIos ? collapse : undefined} />
    </Scrolling>
  );
}

type GroupTutorialProps = {
  chosenIds: number[];
  onChange: (ids: number[]) => void;
  onPressNext: () => void;
};

export function GroupTutorial({ chosenIds, onChange, onPressNext }: GroupTutorialProps) {
  const groups = useAppSelector(groupLists.TUTORIAL);
  // After a join whose finish failed, too few groups could be left to choose from.
  const hasJoined = useAppSelector((state) => groupLists.MY_GROUPS(state).data.length > 0);
  const query = { source: 'TUTORIAL', orderBy: 'popular', limit: 4 } as const;
  const list = usePagedList(hasJoined ? fetchAllGroups : fetchExploreGroups, query, groups);

  const toggle = (id: number) => onChange(toggleItem(chosenIds, id));

  return (
    <>
      <Subheading text="Select 3 or more groups that interest you" />
      <ScrollView
        refreshControl={
          <RefreshControl refreshing={list.isRefreshing} onRefresh={() => list.refresh()} />
        }
      >
        {/* One page may be too short to scroll, so each layout requests the next. */}
        <Col style={styles.padded} onLayout={list.loadMore}>
          {groups.data.map((group) => {
            const isChosen = chosenIds.includes(group.id);
            return (
              <GroupRow
                key={group.id}
                group={group}
                role="checkbox"
                aria-checked={isChosen}
                right={
                  <Icon type="image" name={isChosen ? 'checked-circle' : 'circle'} size={22} />
                }
                onPress={() => toggle(group.id)}
              />
            );
          })}
          <ListStatus
            list={list}
            isEmpty={groups.data.length === 0}
            failedText={GROUPS_FAILED_TEXT}
          />
        </Col>
      </ScrollView>
      <Text variant="small" color={color.textSecondary} textAlign="center" my={2}>
        Scroll down to see more groups
      </Text>
      <Button title="Submit" disabled={chosenIds.length < MIN_GROUPS} onPress={onPressNext} />
    </>
  );
}

export const NotificationTutorial = ({ onPressNext }: { onPressNext: () => void }) => (
  <>
    <Subheading text="Choose which notifications you would like to receive" />
    <CommNotificationsSettings sidePadding={spacing[1]} switchStyle={styles.smallSwitch} />
    <Button title="Submit" mt={3} onPress={onPressNext} />
  </>
);

const AGREEMENT_START = 'I agree that I will abide with the ';
const AGREEMENT_END =
  ' and that any failure to do so may result in my removal from the Nolu Community';

export function GetStarted({ onSubmit }: { onSubmit: () => Promise<void> }) {
  const [isAgreed, setIsAgreed] = useState(false);
  const [isReading, setIsReading] = useState(false);
  const { isBusy, run } = useBusy();

  return (
    <Scrolling>
      <Subheading text="Community Guidelines & Terms of Use" />
      <Col.C.X my={4}>
        <Icon type="image" name="nolu-logo-v2" width={180} height={90} />
      </Col.C.X>
      <CheckRow
        label={AGREEMENT_START + GUIDELINES_TITLE + AGREEMENT_END}
        isChecked={isAgreed}
        onToggle={() => setIsAgreed(!isAgreed)}
      >
        <Text color={color.textSecondary}>
          {AGREEMENT_START}
          <TextLink
            color={color.textLighter}
            text={GUIDELINES_TITLE}
            onPress={() => setIsReading(true)}
          />
          {AGREEMENT_END}
        </Text>
      </CheckRow>
      <Button
        title="Get Started"
        disabled={!isAgreed}
        loading={isBusy}
        onPress={() => run(onSubmit)}
      />
      <GuidelinesModal isVisible={isReading} onClose={() => setIsReading(false)} />
    </Scrolling>
  );
}

const styles = StyleSheet.create({
  // Keeps shadows and focus outlines inside the scroll area.
  padded: { padding: spacing[1] },
  smallSwitch: { marginHorizontal: -spacing[2], transform: [{ scale: 0.7 }] },
  growing: { flexGrow: 1 },
});
