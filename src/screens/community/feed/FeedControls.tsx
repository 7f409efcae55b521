import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Loading } from '#/components/elements/status/Loading';
import { Text } from '#/components/elements/text/Text';
import { TitledDialog } from '#/components/shared/TitledDialog';
import { TOPIC_SORTS } from '#/constants/community';
import { TOPIC_SORT_BY } from '#/constants/storageKeys';
import { color, spacing } from '#/constants/theme';
import { trackEvent } from '#/platform/analytics';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  selectTopics,
  setTopicFilters,
  setTopicSortBy,
  type TopicFilters,
} from '#/store/entities/community/topics';
import { getIsEmployee } from '#/store/entities/users/auth';
import { sleep } from '#/utils/sleep';
import { SectionHeader } from '../components/SectionHeader';
import { SortBySelector } from '../components/SortBySelector';
import { useSavedSort } from '../components/useSavedSort';

const FILTER_DELAY_MS = 1000;

type FilterProps = { filter: keyof TopicFilters };

/** The doctor filter: an icon, or a text for employees. */
function FilterSwitch({ filter, isEmployee }: FilterProps & { isEmployee: boolean }) {
  const dispatch = useAppDispatch();
  const isOn = useAppSelector((state) => selectTopics(state).topicFilters[filter] === true);
  const [isToggling, setIsToggling] = useState(false);

  async function toggle() {
    setIsToggling(true);
    await sleep(FILTER_DELAY_MS);
    dispatch(setTopicFilters({ [filter]: isOn ? undefined : true }));
    setIsToggling(false);
    if (!isOn) trackEvent('filter_doctor_responses');
  }

  const state = isEmployee ? (
    <Text weight={500} color={color.textLighter} text={isOn ? 'Provider replies only' : 'None'} />
  ) : (
    <Icon type="image" name={isOn ? 'green-doctor-symbol' : 'doctor-symbol'} />
  );

  return (
    <Touchable
      role="switch"
      aria-label={isEmployee ? 'Provider replies only' : 'Doctor replies only'}
      aria-checked={isOn}
      aria-busy={isToggling}
      onPress={isToggling ? undefined : toggle}
      style={styles.filter}
    >
      <Text weight={500} text="Filter:" />
      {isToggling ? <Loading /> : state}
    </Touchable>
  );
}

function FilterHelp() {
  const [isVisible, setIsVisible] = useState(false);
  return (
    <>
      <Touchable aria-label="About filters" onPress={() => setIsVisible(true)} style={styles.help}>
        <Icon type="image" name="did-you-know" size={16} />
      </Touchable>
      <TitledDialog title="Filter posts" isVisible={isVisible} onClose={() => setIsVisible(false)}>
        <Text textAlign="center">
          You can filter posts by tapping on each filter icon to turn each filter on and off
        </Text>
        <Row.C>
          <Icon type="image" name="green-doctor-symbol" size={25} />
        </Row.C>
        <Text textAlign="center" mb={2}>
          Show only topics which have received responses from doctors
        </Text>
      </TitledDialog>
    </>
  );
}

type FeedControlsProps = FilterProps & { title: string; onRefresh?: () => void };

/** The heading of a topic list with its filter and sort. */
export function FeedControls({ title, filter, onRefresh }: FeedControlsProps) {
  const isEmployee = useAppSelector(getIsEmployee);
  const sort = useAppSelector((state) => selectTopics(state).topicSortBy);
  const setSort = useSavedSort(TOPIC_SORT_BY, TOPIC_SORTS, setTopicSortBy);

  return (
    <Col px="screen">
      <SectionHeader title={title} onRefresh={onRefresh}>
        <Row.LR style={[styles.controls, isEmployee && styles.ownRow]}>
          <Row.L style={styles.shrinking}>
            {!isEmployee && <FilterHelp />}
            <FilterSwitch filter={filter} isEmployee={isEmployee} />
          </Row.L>
          <SortBySelector value={sort} values={TOPIC_SORTS} onValueChange={setSort} />
        </Row.LR>
      </SectionHeader>
    </Col>
  );
}

const styles = StyleSheet.create({
  controls: { flexShrink: 1, flexWrap: 'wrap', columnGap: spacing[4] },
  shrinking: { flexShrink: 1 },
  ownRow: { width: '100%' },
  help: { justifyContent: 'center', minHeight: 44, paddingHorizontal: spacing[1] },
  filter: {
    flexShrink: 1,
    flexWrap: 'wrap',
    alignContent: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing[1],
    minHeight: 44,
  },
});
