import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { HeaderBackIcon } from '#/components/elements/buttons/HeaderBackIcon';
import { SearchBar } from '#/components/elements/fields/SearchBar';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Overlay } from '#/components/elements/overlays/Overlay';
import { PagedFlatList } from '#/components/shared/PagedFlatList';
import { MESSAGES } from '#/constants/messages';
import { spacing } from '#/constants/theme';
import { useDebounce } from '#/hooks/useDebounce';
import { usePagedList } from '#/hooks/usePagedList';
import type { CommunityGroup } from '#/records/community';
import { useAppSelector } from '#/store';
import { fetchAllGroups, groupLists } from '#/store/entities/community/groups';
import { GroupRow } from '../components/GroupRow';
import { GROUP_SEARCH_PLACEHOLDER, GROUPS_FAILED_TEXT } from '../constants';

const SEARCH_DELAY_MS = 100;

/** Opens after "g/". Once closed, it stays closed until it is mounted again. */
export function GroupPicker({ onPick }: { onPick: (group: CommunityGroup) => void }) {
  const [isVisible, setIsVisible] = useState(true);
  const [text, setText] = useState('');
  const q = useDebounce(text, SEARCH_DELAY_MS);
  const groups = useAppSelector(groupLists.PICKER);
  const list = usePagedList(fetchAllGroups, { source: 'PICKER', limit: 30, q }, groups);
  const close = () => setIsVisible(false);

  return (
    <Overlay
      label="Mention a group"
      isVisible={isVisible}
      onBackdropPress={close}
      overlayStyle={styles.box}
    >
      {/* The field is first in the tree, because a nested dialog focuses its first control. */}
      <Row style={styles.header}>
        <Col.X>
          <SearchBar
            autoFocus
            placeholder={GROUP_SEARCH_PLACEHOLDER}
            showLoading={list.isLoading}
            value={text}
            onChangeText={setText}
          />
        </Col.X>
        <HeaderBackIcon size={22} onPress={close} />
      </Row>
      <PagedFlatList
        list={list}
        data={groups.data}
        renderItem={({ item }) => <GroupRow group={item} onPress={() => onPick(item)} />}
        emptyText={MESSAGES.GroupsManage.noGroupMatchSearch}
        failedText={GROUPS_FAILED_TEXT}
        contentContainerStyle={styles.rows}
      />
    </Overlay>
  );
}

const styles = StyleSheet.create({
  box: { height: 420 },
  header: { flexDirection: 'row-reverse', alignItems: 'center' },
  rows: { padding: spacing[2] },
});
