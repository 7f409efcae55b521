import { StyleSheet, View } from 'react-native';
import { color, spacing } from '#/constants/theme';
import { ButtonLink } from './ButtonLink';
import { Text } from './Text';

type TryAgainProps = {
  /** What could not be read. */
  text: string;
  onPress: () => void;
};

/** Stands where something would stand that could not be read. */
export const TryAgain = ({ text, onPress }: TryAgainProps) => (
  <View style={styles.place}>
    <Text textAlign="center" color={color.textSecondary}>
      {text}
    </Text>
    <ButtonLink title="Try again" onPress={onPress} />
  </View>
);

const styles = StyleSheet.create({
  place: { alignItems: 'center', padding: spacing[5] },
});
