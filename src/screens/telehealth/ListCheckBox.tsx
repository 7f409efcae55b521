import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Touchable, type TouchableProps } from '#/components/elements/buttons/Touchable';
import { useControlState } from '#/components/elements/fields/useControlState';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import type { SpacingProps } from '#/components/elements/layout/useSpacingStyle';
import { Text } from '#/components/elements/text/Text';

type ListCheckBoxProps<Item> = SpacingProps & {
  data: readonly Item[];
  /** The item field used as its title. */
  renderKey?: keyof Item;
  /** The item field used as its identity. */
  valueKey?: keyof Item;
  checkBoxProps?: TouchableProps;
  isRow?: boolean;
  defaultSelected?: Item;
  onSelect?: (item: Item) => void;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A radio list. */
export function ListCheckBox<Item extends { id?: unknown; name?: unknown }>({
  data,
  renderKey = 'name',
  valueKey = 'id',
  checkBoxProps,
  isRow = false,
  defaultSelected,
  onSelect,
  containerStyle,
  ...spacing
}: ListCheckBoxProps<Item>) {
  const [selected, setSelected] = useControlState<Item | undefined>(undefined, defaultSelected);
  const Box = isRow ? Row : Col;

  const select = (item: Item) => {
    setSelected(item);
    onSelect?.(item);
  };

  return (
    <Box role="radiogroup" {...spacing} style={[styles.list, containerStyle]}>
      {data.map((item) => {
        const isChecked = selected !== undefined && item[valueKey] === selected[valueKey];
        return (
          <Touchable
            key={String(item[valueKey])}
            role="radio"
            aria-checked={isChecked}
            onPress={() => select(item)}
            style={styles.item}
            {...checkBoxProps}
          >
            <Icon name={isChecked ? 'check-circle' : 'checkbox-blank-circle-outline'} size={24} />
            <Text isAutoWrap>{String(item[renderKey])}</Text>
          </Touchable>
        );
      })}
    </Box>
  );
}

const styles = StyleSheet.create({
  list: { flexWrap: 'wrap' },
  item: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, paddingRight: 16 },
});
