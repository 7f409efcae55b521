import { navigate } from '#/routing/navigate';
import { useAppSelector } from '#/store';
import { fetchWcOrders, getWcOrdersHistory } from '#/store/entities/orders/orders';
import { HistoryCard } from './HistoryCard';
import { HistoryLayout } from './HistoryLayout';
import { HistorySearch } from './HistorySearch';
import { useHistoryPages } from './useHistoryPages';

type Search = { q?: string; startDateTime?: string; endDateTime?: string };

/** The shop orders. */
export function HistoryOrders({ isVisible }: { isVisible: boolean }) {
  const history = useAppSelector(getWcOrdersHistory);
  const { find, list } = useHistoryPages<Search>(fetchWcOrders, history, {});

  return (
    <HistoryLayout
      isVisible={isVisible}
      searchField={<HistorySearch onSearch={(q) => find({ q })} />}
      onRangeChange={(startDateTime, endDateTime) => find({ startDateTime, endDateTime })}
    >
      <HistoryCard
        contents={history.data}
        histVariant="orders"
        onPress={({ id }) => navigate('SCREEN_TELEHEALTH_ORDER_STATUS', { orderNumber: id })}
        {...list}
      />
    </HistoryLayout>
  );
}
