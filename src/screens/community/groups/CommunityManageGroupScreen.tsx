import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Switch } from '#/components/elements/fields/Switch';
import { Col } from '#/components/elements/layout/Col';
import { Page } from '#/components/elements/layout/Page';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { ListStatus } from '#/components/shared/ListStatus';
import { GROUP_SORTS } from '#/constants/community';
import { MESSAGES } from '#/constants/messages';
import { GROUP_SORT_BY } from '#/constants/storageKeys';
import { color } from '#/constants/theme';
import { useBusy } from '#/hooks/useBusy';
import { usePagedList } from '#/hooks/usePagedList';
import type { CommunityGroup, GroupSort } from '#/records/community';
import { useAppDispatch, useAppSelector } from '#/store';
import { clearGroupSearch, toggleMembership } from '#/store/entities/community/groupFlows';
import {
  fetchExploreGroups,
  fetchMyGroups,
  groupLists,
  selectCommunityGroups,
  setCommunityGroupsSortBy,
} from '#/store/entities/community/groups';
import { AddRemoveMark } from '../components/CardRow';
import { GroupRow } from '../components/GroupRow';
import { openGroup } from '../components/openGroup';
import { SectionHeader } from '../components/SectionHeader';
import { SortBySelector } from '../components/SortBySelector';
import { useSavedSort } from '../components/useSavedSort';
import { GROUPS_FAILED_TEXT } from '../constants';

const { noGroupMatchSearch, leftAllGroups, joinedAllGroups } = MESSAGES.GroupsManage;

const SECTIONS = {
  MY_GROUPS: { title: 'My Groups', request: fetchMyGroups, emptyText: leftAllGroups },
  EXPLORE_GROUPS: {
    title: 'Explore Groups',
    request: fetchExploreGroups,
    emptyText: joinedAllGroups,
  },
};

function GroupListItem({ group, isEditing }: { group: CommunityGroup; isEditing: boolean }) {
  const dispatch = useAppDispatch();
  const { isBusy, run } = useBusy();

  if (!isEditing) return <GroupRow group={group} onPress={() => openGroup(group)} />;
  return (
    <GroupRow
      group={group}
      right={
        <Touchable
          aria-label={`${group.isJoined ? 'Leave' : 'Join'} ${group.name}`}
          onPress={() => run(() => dispatch(toggleMembership(group)))}
          style={styles.mark}
        >
          <AddRemoveMark isAdded={group.isJoined} isBusy={isBusy} />
        </Touchable>
      }
    />
  );
}

type GroupSectionProps = {
  source: keyof typeof SECTIONS;
  orderBy?: GroupSort;
  isEditing: boolean;
  control: ReactNode;
};

function GroupSection({ source, orderBy, isEditing, control }: GroupSectionProps) {
  const { title, request, emptyText } = SECTIONS[source];
  const q = useAppSelector((state) => selectCommunityGroups(state).search);
  const groups = useAppSelector(groupLists[source]);
  const list = usePagedList(request, { source, q, orderBy, limit: 500 }, groups);

  return (
    // All rows are laid out at once, so each layout has reached the end of the list.
    <Col role="region" aria-label={title} mt={1} mb={4} onLayout={list.loadMore}>
      <SectionHeader title={title} level={source === 'MY_GROUPS' ? 1 : 2}>
        {control}
      </SectionHeader>
      {groups.data.map((group) => (
        <GroupListItem key={group.id} group={group} isEditing={isEditing} />
      ))}
      <ListStatus
        isSection
        list={list}
        isEmpty={groups.data.length === 0}
        emptyText={q ? noGroupMatchSearch : emptyText}
        failedText={GROUPS_FAILED_TEXT}
      />
    </Col>
  );
}

export function CommunityManageGroupScreen() {
  const dispatch = useAppDispatch();
  const [isEditing, setIsEditing] = useState(false);
  const sort = useAppSelector((state) => selectCommunityGroups(state).communityGroupsSortBy);
  const setSort = useSavedSort(GROUP_SORT_BY, GROUP_SORTS, setCommunityGroupsSortBy);

  useEffect(() => () => dispatch(clearGroupSearch()), [dispatch]);

  return (
    <Page preset="scroll">
      <GroupSection
        source="MY_GROUPS"
        isEditing={isEditing}
        control={
          <Row.R>
            <Text variant="small" color={color.textSecondary} mr={2} aria-hidden text="Edit mode" />
            <Switch aria-label="Edit mode" value={isEditing} onValueChange={setIsEditing} />
          </Row.R>
        }
      />
      <GroupSection
        source="EXPLORE_GROUPS"
        orderBy={sort}
        isEditing={isEditing}
        control={<SortBySelector value={sort} values={GROUP_SORTS} onValueChange={setSort} />}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  mark: { alignItems: 'center', justifyContent: 'center', minWidth: 44, minHeight: 44 },
});
