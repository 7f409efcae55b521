import { StyleSheet, View } from 'react-native';
import { color, spacing } from '#/constants/theme';
import { ButtonLink } from '../buttons/ButtonLink';
import { Text } from '../text/Text';

type TryAgainProps = {
  /** The failure message. */
  text: string;
  onPress: () => void;
};

/** A failed-to-load state with a retry button. */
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
