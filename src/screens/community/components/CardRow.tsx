import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable, type TouchableProps } from '#/components/elements/buttons/Touchable';
import { Card } from '#/components/elements/cards/Card';
import { Icon } from '#/components/elements/icons/Icon';
import { Loading } from '#/components/elements/status/Loading';
import { Text } from '#/components/elements/text/Text';
import { componentPadding, spacing } from '#/constants/theme';

type CardRowProps = Omit<TouchableProps, 'children'> & {
  title: string;
  left?: ReactNode;
  right?: ReactNode;
};

/** A one-line card for a group, language, setting or member. With `onPress` it is one control. */
export function CardRow({ title, left, right, ...control }: CardRowProps) {
  const content = (
    <>
      {left}
      <Text weight={600} text={title} style={styles.title} />
      {right}
    </>
  );
  return (
    <Card pa={0} my={1}>
      {control.onPress ? (
        <Touchable {...control} style={styles.row}>
          {content}
        </Touchable>
      ) : (
        <View style={styles.row}>{content}</View>
      )}
    </Card>
  );
}

/** The plus or minus at the end of a row, or a spinner while its request runs. */
export const AddRemoveMark = ({ isAdded, isBusy }: { isAdded: boolean; isBusy?: boolean }) =>
  isBusy ? (
    <Loading />
  ) : (
    <Icon type="image" name={isAdded ? 'edit-mode-remove' : 'edit-mode-add'} size={22} />
  );

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing[4],
    minHeight: 56,
    paddingHorizontal: componentPadding,
    paddingVertical: spacing[2],
  },
  title: { flex: 1 },
});
