import type { ComponentProps } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { useShortListPaging } from '#/components/elements/lists/useShortListPaging';
import { ListStatus } from './ListStatus';

type PagedFlatListProps<Item> = FlatListProps<Item> &
  Omit<ComponentProps<typeof ListStatus>, 'isEmpty' | 'placeholder'>;

/** The rows of a `usePagedList`, with pull to refresh, paging and the list's status. */
export function PagedFlatList<Item>({
  list,
  emptyText,
  empty,
  failedText,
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
        <ListStatus {...{ list, emptyText, empty, failedText }} isEmpty={!props.data?.length} />
      }
      {...shortListProps}
      {...props}
    />
  );
}
