import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/elements/icons/Icon';
import type { IconName } from '#/constants/IconName';
import { color } from '#/constants/theme';

/** A picture on a light disc. */
export const PictureBubble = ({ name, size }: { name: IconName; size: number }) => (
  <View style={[styles.bubble, { padding: size / 4 }]}>
    <Icon type="image" name={name} size={size} />
  </View>
);

const styles = StyleSheet.create({
  bubble: { alignSelf: 'center', borderRadius: 100, backgroundColor: color.unSelected },
});
