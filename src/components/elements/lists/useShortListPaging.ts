import { useEffect, useEffectEvent, useState } from 'react';
import type { FlatListProps, ListViewToken } from 'react-native';

type List = Pick<FlatListProps<unknown>, 'data' | 'onEndReached'>;

/** List props that call `onEndReached` when all rows are in view, since such a list can't be scrolled. */
export function useShortListPaging({ data, onEndReached }: List) {
  const [rowsInView, setRowsInView] = useState(0);
  // Lists throw if this handler changes.
  const [listProps] = useState(() => ({
    onViewableItemsChanged({ viewableItems }: { viewableItems: ListViewToken[] }) {
      setRowsInView(viewableItems[0]?.index === 0 ? viewableItems.length : 0);
    },
  }));

  const reachEnd = useEffectEvent(() => onEndReached?.({ distanceFromEnd: 0 }));
  const rowCount = data?.length;
  useEffect(() => {
    if (rowsInView > 0 && rowsInView === rowCount) reachEnd();
  }, [rowsInView, rowCount]);

  return listProps;
}
