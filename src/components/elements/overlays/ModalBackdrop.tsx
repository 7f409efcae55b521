import { Animated, StyleSheet } from 'react-native';
import { palette } from '#/constants/theme';

type ModalBackdropProps = {
  /** The overlay's open progress, from 0 to 1. */
  progress: Animated.Value;
  onPress?: () => void;
};

/** Dims the screen behind an overlay, and closes the overlay on press. */
export const ModalBackdrop = ({ progress, onPress }: ModalBackdropProps) => (
  <Animated.View
    aria-hidden
    onStartShouldSetResponder={() => true}
    onResponderRelease={onPress}
    style={[styles.backdrop, { opacity: progress }]}
  />
);

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: palette.outerSpaceA04 },
});
