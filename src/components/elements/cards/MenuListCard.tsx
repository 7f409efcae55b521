import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { color, palette } from '#/constants/theme';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../icons/Icon';
import { Text } from '../text/Text';
import { useFontScale } from '../text/useFontScale';
import { Card } from './Card';

export type MenuRow = {
  name: string;
  subtitle?: string;
  value?: string | number;
  /** Rendered before the value. */
  rightElement?: ReactNode;
  /** Shows a chevron. */
  open?: boolean;
  /** It takes no presses. */
  isStatic?: boolean;
};

type MenuListCardProps<Row extends MenuRow> = {
  menuList?: readonly Row[];
  onPress?: (row: Row) => void;
};

/** A card of menu rows, as in the settings. */
export function MenuListCard<Row extends MenuRow>({
  menuList = [],
  onPress,
}: MenuListCardProps<Row>) {
  // With large text a value has no room beside its name.
  const isStacked = useFontScale(2) > 1.3;
  return (
    <Card py={0} mb={5}>
      {menuList.map((row, index) => {
        const { name, subtitle, value, open, rightElement } = row;
        const end = <End value={isStacked ? undefined : value} open={open} />;
        const content = (
          <>
            <View style={styles.name}>
              <Text weight="semiBold">{name}</Text>
              {subtitle ? (
                <Text variant="small" color={palette.faded} pt={1}>
                  {subtitle}
                </Text>
              ) : null}
              {isStacked && value ? (
                <Text variant="small" color={color.textSecondary} text={value} />
              ) : null}
            </View>
            {!rightElement && end}
          </>
        );
        return (
          <View key={name} style={[styles.row, index < menuList.length - 1 && styles.divided]}>
            {onPress && !row.isStatic ? (
              <Touchable onPress={() => onPress(row)} style={styles.content}>
                {content}
              </Touchable>
            ) : (
              <View style={styles.content}>{content}</View>
            )}
            {/* Outside the row's button: it may be pressable, and buttons can't be nested. */}
            {rightElement}
            {rightElement && end}
          </View>
        );
      })}
    </Card>
  );
}

const End = ({ value, open }: Pick<MenuRow, 'value' | 'open'>) => (
  <>
    {value ? (
      <Text
        variant="small"
        color={color.textSecondary}
        textAlign="right"
        mr={1}
        style={styles.value}
      >
        {value}
      </Text>
    ) : null}
    {open && <Icon name="right" size={20} />}
  </>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  divided: { borderBottomWidth: 1, borderColor: color.line },
  content: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 52,
    paddingVertical: 10,
  },
  name: { flex: 1 },
  value: { maxWidth: 150 },
});
