import { type ReactElement, useEffect, useRef } from 'react';
import { FlatList, type FlatListProps, type StyleProp, type ViewStyle } from 'react-native';
import { screenPadding } from '#/constants/theme';
import { isMotionReduced } from '#/platform/motion';
import { ToggleButton } from '../buttons/ToggleButton';

type Option<Value> = { key?: string | number; value: Value; label: string };

type HorizontalOptionsProps<Value, Item extends Option<Value>> = Omit<
  FlatListProps<Item>,
  'data' | 'renderItem' | 'horizontal'
> & {
  categories?: readonly Item[];
  selectedCategory?: Value;
  onPress?: (value: Value, label: string) => void;
  toggleButtonStyle?: StyleProp<ViewStyle>;
  paddingHorizontal?: number;
  /** Renders an option instead of the default button, and must handle presses. */
  itemComponent?: (option: Item) => ReactElement;
};

const MEASURE_MS = 500;

/** Leaves the page's margin before the option, so that the first one doesn't move to the edge. */
const scrollTo = (list: Pick<FlatList, 'scrollToIndex'> | null, index: number) =>
  list?.scrollToIndex({ index, viewOffset: screenPadding, animated: !isMotionReduced() });

/** A scrolling row of options that keeps the selected one in view. */
export function HorizontalOptions<Value, Item extends Option<Value>>({
  categories = [],
  selectedCategory,
  onPress,
  toggleButtonStyle,
  paddingHorizontal,
  itemComponent,
  ...props
}: HorizontalOptionsProps<Value, Item>) {
  const list = useRef<FlatList<Item>>(null);
  const retry = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    const chosen = categories.findIndex(({ value }) => value === selectedCategory);
    if (categories.length > 0) scrollTo(list.current, Math.max(chosen - 1, 0));
    return () => clearTimeout(retry.current);
  }, [categories, selectedCategory]);

  return (
    <FlatList
      ref={list}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      data={categories}
      keyExtractor={({ key }, index) => String(key ?? index)}
      onScrollToIndexFailed={({ index }) => {
        retry.current = setTimeout(() => scrollTo(list.current, index), MEASURE_MS);
      }}
      renderItem={({ item }) => {
        if (itemComponent) return itemComponent(item);
        const isSelected = item.value === selectedCategory;
        return (
          <ToggleButton
            mx={1}
            title={item.label}
            selected={isSelected}
            onPress={() => onPress?.(item.value, item.label)}
            buttonStyle={[
              toggleButtonStyle,
              paddingHorizontal !== undefined && { paddingHorizontal },
            ]}
          />
        );
      }}
      {...props}
    />
  );
}
