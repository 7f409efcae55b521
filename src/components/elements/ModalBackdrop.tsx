import { Animated, StyleSheet } from 'react-native';
import { palette } from '#/constants/theme';

type ModalBackdropProps = {
  /** How far what stands on it has opened, from 0 to 1. */
  progress: Animated.Value;
  onPress?: () => void;
};

/** Dims what lies beneath an overlay; a press on it closes the overlay. */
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
