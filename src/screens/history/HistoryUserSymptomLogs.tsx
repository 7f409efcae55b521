import { useAppSelector } from '#/store';
import { fetchUserSymptomLogs, getUserSymptomLogs } from '#/store/entities/symptomLogs/symptomLogs';
import { deleteUserSymptomLogMisc } from '#/store/tracking/trackingChanges';
import { HistoryCard } from './HistoryCard';
import { HistoryLayout } from './HistoryLayout';
import { HistorySearch } from './HistorySearch';
import { useDeleteLog } from './useDeleteLog';
import { useHistoryPages } from './useHistoryPages';

type Search = { q?: string; startActivityAt?: string; endActivityAt?: string };

export function HistoryUserSymptomLogs({ isVisible }: { isVisible: boolean }) {
  const history = useAppSelector(getUserSymptomLogs);
  const { find, list } = useHistoryPages<Search>(fetchUserSymptomLogs, history, {});
  const deleteLog = useDeleteLog(deleteUserSymptomLogMisc);

  return (
    <HistoryLayout
      isVisible={isVisible}
      searchField={<HistorySearch onSearch={(q) => find({ q })} />}
      onRangeChange={(startActivityAt, endActivityAt) => find({ startActivityAt, endActivityAt })}
    >
      <HistoryCard
        contents={history.data}
        getSwipeAction={(log) => ({ title: 'Delete', onPress: () => deleteLog(log) })}
        {...list}
      />
    </HistoryLayout>
  );
}
