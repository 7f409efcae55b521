import { LegendList, type LegendListRef } from '@legendapp/list/react-native';
import { type ComponentProps, type ReactElement, type Ref, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Col } from '#/components/elements/layout/Col';
import { Loading } from '#/components/elements/status/Loading';
import { StatusNote } from '#/components/elements/status/StatusNote';
import { useIsSlow } from '#/components/elements/status/useIsSlow';
import { ListStatus } from '#/components/shared/ListStatus';
import { screenPadding } from '#/constants/theme';
import { useFirstCards } from '#/platform/scheduling';
import type { RecordId } from '#/records/RecordId';

/** A faster reload shows no spinner, which would only shake the rows. */
const SPINNER_DELAY_MS = 300;

type StatusProps = Omit<ComponentProps<typeof ListStatus>, 'isEmpty'>;

function ReloadStatus({ list, failedText }: StatusProps) {
  const isSlow = useIsSlow(list.isLoading, SPINNER_DELAY_MS);
  if (list.hasFailed) return <StatusNote text={failedText} onRetry={list.retry} />;
  return isSlow && <Loading mb={4} />;
}

/** Scrolled further than this above the first row, she reads the rows and not the header. */
const HEADER_REST = 150;

export type PagedRowsProps = StatusProps & {
  ref?: Ref<LegendListRef>;
  ids: RecordId[];
  header: ReactElement;
  renderRow: (id: RecordId) => ReactElement;
  onRefresh?: () => void;
  /** Room below the last row, for a floating button. */
  bottomSpace?: number;
};

/** Topics or comments. A first page that replaces the rows shows its state above them. */
export function PagedRows({
  ref,
  ids,
  header,
  renderRow,
  onRefresh,
  bottomSpace = screenPadding,
  ...status
}: PagedRowsProps) {
  const { list } = status;
  const shownIds = useFirstCards(ids, 3);
  const isReload = ids.length > 0 && list.isReplacing;
  const scrollOffset = useRef(0);
  const headerSize = useRef(0);
  const isReadingRows = () => scrollOffset.current > headerSize.current - HEADER_REST;

  return (
    <LegendList
      ref={ref}
      data={shownIds}
      keyExtractor={String}
      recycleItems={false}
      // An emptied list keeps room for one row of this size above its status.
      estimatedItemSize={ids.length > 0 ? 280 : 0}
      drawDistance={800}
      renderItem={({ item }) => <Col px="screen">{renderRow(item)}</Col>}
      ListHeaderComponent={
        <>
          {header}
          {isReload && <ReloadStatus {...status} />}
        </>
      }
      ListFooterComponent={
        <Col px="screen" style={{ paddingBottom: bottomSpace }}>
          {!isReload && <ListStatus {...status} isEmpty={ids.length === 0} />}
        </Col>
      }
      refreshing={list.isRefreshing}
      // New rows above leave those in place that she is reading.
      maintainVisibleContentPosition={{ data: true, shouldRestorePosition: isReadingRows }}
      onMetricsChange={(metrics) => {
        headerSize.current = metrics.headerSize;
      }}
      onScroll={({ nativeEvent }) => {
        scrollOffset.current = nativeEvent.contentOffset.y;
      }}
      onRefresh={onRefresh ?? (() => list.refresh())}
      onEndReached={shownIds.length === ids.length ? list.loadMore : undefined}
      onEndReachedThreshold={2}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
