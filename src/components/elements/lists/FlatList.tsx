import type { Ref } from 'react';
import { type FlatListProps, FlatList as NativeFlatList } from 'react-native';
import { isIos } from '#/platform/device';
import { BottomSafeAreaView } from '../layout/BottomSafeAreaView';
import { useShortListPaging } from './useShortListPaging';

type Props<Item> = FlatListProps<Item> & { ref?: Ref<NativeFlatList<Item>> };

/** A list that renders in small batches, for expensive rows. */
export function FlatList<Item>(props: Props<Item>) {
  const paging = useShortListPaging(props);
  return (
    <NativeFlatList
      onEndReachedThreshold={isIos ? 0 : 1}
      removeClippedSubviews={false}
      initialNumToRender={4}
      maxToRenderPerBatch={1}
      updateCellsBatchingPeriod={100}
      windowSize={4}
      ListFooterComponent={BottomSafeAreaView}
      {...paging}
      {...props}
    />
  );
}
