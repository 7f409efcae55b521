import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/elements/text/Text';
import { cardRadius, palette, spacing } from '#/constants/theme';
import type { SkipLinkProps } from './SkipLink';
import { Touchable } from './Touchable';

/** Takes the keyboard past a long list. It shows only while it has the focus, and takes no space. */
export function SkipLink({ title, onPress }: SkipLinkProps) {
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={styles.place}>
      <Touchable
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        onPress={onPress}
        style={[styles.link, !isFocused && styles.hidden]}
      >
        <Text weight="semiBold" text={title} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { zIndex: 1 },
  link: {
    position: 'absolute',
    padding: spacing[3],
    borderRadius: cardRadius,
    backgroundColor: palette.white,
  },
  hidden: { opacity: 0, pointerEvents: 'none' },
});
