import type { ComponentProps } from 'react';
import { FlatList, type FlatListProps, StyleSheet } from 'react-native';
import { useShortListPaging } from '#/components/elements/lists/useShortListPaging';
import { ListStatus } from './ListStatus';

type PagedFlatListProps<Item> = FlatListProps<Item> &
  Omit<ComponentProps<typeof ListStatus>, 'isEmpty'>;

/** The rows of a `usePagedList`, with pull to refresh, paging and the list's status. */
export function PagedFlatList<Item>({
  list,
  emptyText,
  empty,
  failedText,
  placeholder,
  contentContainerStyle,
  ...props
}: PagedFlatListProps<Item>) {
  const shortListProps = useShortListPaging({ data: props.data, onEndReached: list.loadMore });
  return (
    <FlatList
      keyboardShouldPersistTaps="handled"
      refreshing={list.isRefreshing}
      onRefresh={() => list.refresh()}
      onEndReached={list.loadMore}
      onEndReachedThreshold={1}
      ListFooterComponent={
        <ListStatus
          {...{ list, emptyText, empty, failedText, placeholder }}
          isEmpty={!props.data?.length}
        />
      }
      ListFooterComponentStyle={styles.growing}
      contentContainerStyle={[styles.growing, contentContainerStyle]}
      {...shortListProps}
      {...props}
    />
  );
}

/** An empty list's status is centred in the free space. */
const styles = StyleSheet.create({
  growing: { flexGrow: 1 },
});
