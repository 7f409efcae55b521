import { type ReactNode, useRef, useState } from 'react';
import {
  FlatList,
  type FlatListProps,
  type ScrollViewInstance,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useShortListPaging } from '#/components/elements/lists/useShortListPaging';
import { color, palette } from '#/constants/theme';
import { type SwipeAction, SwipeRow, slideRow } from './SwipeRow';

type SwipeListProps<Item> = Omit<FlatListProps<Item>, 'data' | 'renderItem'> & {
  data: readonly Item[];
  renderRow: (item: Item) => ReactNode;
  /** A row's accessibility label. */
  labelOf: (item: Item) => string;
  /** The actions revealed by swiping a row, if any. */
  getActions?: (item: Item) => readonly SwipeAction[];
};

/** Swipeable rows with dividers on one white, rounded background. */
export function SwipeList<Item>({
  data,
  renderRow,
  labelOf,
  getActions,
  ...props
}: SwipeListProps<Item>) {
  const [width, setWidth] = useState(useWindowDimensions().width);
  const paging = useShortListPaging({ data, onEndReached: props.onEndReached });
  const openRowRef = useRef<ScrollViewInstance>(null);

  return (
    <FlatList
      data={data}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      initialNumToRender={15}
      maxToRenderPerBatch={30}
      ItemSeparatorComponent={Line}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onScrollBeginDrag={() => slideRow(openRowRef.current)}
      {...paging}
      {...props}
      renderItem={({ item, index }) => {
        const actions = getActions?.(item) ?? [];
        const corners = [index === 0 && styles.first, index === data.length - 1 && styles.last];
        return (
          <View style={[styles.row, corners]}>
            {actions.length > 0 ? (
              <SwipeRow
                actions={actions}
                label={labelOf(item)}
                width={width}
                openRowRef={openRowRef}
              >
                {renderRow(item)}
              </SwipeRow>
            ) : (
              renderRow(item)
            )}
          </View>
        );
      }}
    />
  );
}

const Line = () => <View style={styles.line} />;

const styles = StyleSheet.create({
  row: { overflow: 'hidden', backgroundColor: palette.white },
  first: { borderTopLeftRadius: 10, borderTopRightRadius: 10 },
  last: { borderBottomLeftRadius: 10, borderBottomRightRadius: 10 },
  line: { height: 1, backgroundColor: color.shadow },
});
