import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Icon } from '#/components/elements/icons/Icon';
import { Text } from '#/components/elements/text/Text';
import { AL_ADD_NOTE, AL_DELETE_PERMISSION, AL_EDIT_PERMISSION } from '#/constants/activityLogs';
import { color, palette, spacing } from '#/constants/theme';
import type { ActivityLog } from '#/records/activityLogs';
import type { RecordId } from '#/records/RecordId';
import type { ActivityIcon } from '#/records/users';
import { useAppSelector } from '#/store';
import {
  fetchUserActivityLogs,
  getActivityLogsHistories,
  selectUserActivityLogById,
} from '#/store/entities/activityLogs/activityLogs';
import { deleteUserActivityLogMisc } from '#/store/tracking/trackingChanges';
import { EditLogModal } from './EditLogModal';
import { HistoryCard } from './HistoryCard';
import { HistoryLayout } from './HistoryLayout';
import { NoteDetailModal } from './NoteDetailModal';
import { SearchLogModal } from './SearchLogModal';
import type { SwipeAction } from './SwipeRow';
import { useDeleteLog } from './useDeleteLog';
import { useHistoryPages } from './useHistoryPages';

type Search = {
  q: string;
  values: readonly string[];
  startDateTime?: string;
  endDateTime?: string;
};

/** The method, period and health logs. */
export function HistoryUserActivityLog({ isVisible }: { isVisible: boolean }) {
  const history = useAppSelector(getActivityLogsHistories);
  const { find, list } = useHistoryPages<Search>(fetchUserActivityLogs, history, {
    q: '',
    values: [],
  });
  const deleteLog = useDeleteLog(deleteUserActivityLogMisc);
  const [isFiltering, setIsFiltering] = useState(false);
  const [kinds, setKinds] = useState<readonly ActivityIcon[]>([]);
  const [logId, setLogId] = useState<RecordId>('');
  const [sheet, setSheet] = useState<'note' | 'start'>();
  const log = useAppSelector((state) => selectUserActivityLogById(state, logId));

  const open = (kind: 'note' | 'start', { id }: ActivityLog) => {
    setLogId(id);
    setSheet(kind);
  };
  const close = () => setSheet(undefined);

  const getSwipeAction = (row: ActivityLog): SwipeAction | undefined => {
    const { isNewPack, notAllowedPermissions: forbidden = [] } = row;
    if (isNewPack && !forbidden.includes(AL_EDIT_PERMISSION)) {
      return { title: 'Edit', onPress: () => open('start', row) };
    }
    if (forbidden.includes(AL_DELETE_PERMISSION)) return undefined;
    return {
      title: 'Delete',
      backgroundColor: palette.danger,
      onPress: () => deleteLog(row),
    };
  };
  const filter = kinds.map(({ label }) => label).join(',');

  return (
    <>
      <HistoryLayout
        isVisible={isVisible}
        searchField={
          <Touchable
            aria-label={filter ? `Search, ${filter}` : 'Search'}
            onPress={() => setIsFiltering(true)}
            style={styles.search}
          >
            <Text
              numberOfLines={1}
              color={filter ? color.text : color.textSecondary}
              style={styles.filter}
            >
              {filter || 'Search...'}
            </Text>
            <Icon type="image" name="search" />
          </Touchable>
        }
        onRangeChange={(startDateTime, endDateTime) => find({ startDateTime, endDateTime })}
      >
        <HistoryCard
          contents={history.data}
          histVariant="logs"
          onPress={(note) => open('note', note)}
          canPress={({ value }) => value === AL_ADD_NOTE}
          getSwipeAction={getSwipeAction}
          {...list}
        />
      </HistoryLayout>
      {log && (
        <>
          <NoteDetailModal log={log} isOpen={sheet === 'note'} onClose={close} />
          <EditLogModal
            log={log}
            isOpen={sheet === 'start'}
            onClose={close}
            onMoved={list.onRefresh}
            onDelete={deleteLog}
          />
        </>
      )}
      <SearchLogModal
        isVisible={isFiltering}
        onClose={() => setIsFiltering(false)}
        onPressSearchOption={(chosen) => {
          setIsFiltering(false);
          setKinds(chosen);
          find({ values: chosen.map(({ value }) => value) });
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing[2],
    minHeight: 48,
    paddingHorizontal: spacing[6],
    borderWidth: 1,
    borderRadius: 24,
    borderColor: color.shadow,
    backgroundColor: palette.white,
  },
  filter: { flex: 1 },
});
