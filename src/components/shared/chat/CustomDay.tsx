import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/elements/text/Text';
import { palette, spacing } from '#/constants/theme';
import { formatLongDate } from '#/utils/dates';

/** The label above a day's first message. */
export const CustomDay = ({ date }: { date: string }) => (
  <View style={styles.pill}>
    <Text variant="small" weight="500" text={formatLongDate(date)} />
  </View>
);

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'center',
    marginVertical: spacing[5],
    paddingHorizontal: spacing[7],
    paddingVertical: spacing[2],
    borderRadius: 20,
    backgroundColor: palette.outerSpaceA01,
  },
});
