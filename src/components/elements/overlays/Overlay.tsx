import type { PropsWithChildren } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { cardRadius, palette, spacing } from '#/constants/theme';
import { KeyboardAvoider } from '../layout/KeyboardAvoider';
import { Layer } from './Layer';
import { ModalBackdrop } from './ModalBackdrop';
import { SecondPressFilter } from './SecondPressFilter';
import { useOpenAnimation } from './useOpenAnimation';

type OverlayProps = PropsWithChildren<{
  /** Accessibility label. */
  label: string;
  isVisible: boolean;
  /** Called on a backdrop press, Escape or the Back button; omit it to require an answer. */
  onBackdropPress?: () => void;
  /** Called on Escape or the Back button instead, such as to leave the page that needs an answer. */
  onBack?: () => void;
  overlayStyle?: StyleProp<ViewStyle>;
}>;

/** A centred dialog box above everything else. */
export function Overlay({
  label,
  isVisible,
  onBackdropPress,
  onBack = onBackdropPress,
  overlayStyle,
  children,
}: OverlayProps) {
  const { progress, isMounted } = useOpenAnimation(isVisible);
  if (!isMounted) return null;
  const scale = progress.interpolate({ inputRange: [0, 1], outputRange: [0.95, 1] });

  return (
    <Layer label={label} isOpen={isVisible} onRequestClose={() => onBack?.()}>
      <ModalBackdrop progress={progress} onPress={onBackdropPress} />
      <KeyboardAvoider>
        <Room>
          <Animated.View
            style={[styles.box, overlayStyle, { opacity: progress, transform: [{ scale }] }]}
          >
            {children}
          </Animated.View>
        </Room>
      </KeyboardAvoider>
    </Layer>
  );
}

/** The window without the system's bars. Inside `KeyboardAvoider`, which changes the inset. */
function Room({ children }: PropsWithChildren) {
  const { top, bottom } = useSafeAreaInsets();
  const padding = { paddingTop: top + spacing[5], paddingBottom: bottom + spacing[5] };
  return <SecondPressFilter style={[styles.room, padding]}>{children}</SecondPressFilter>;
}

const styles = StyleSheet.create({
  room: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing[5],
    pointerEvents: 'box-none',
  },
  box: {
    width: 400,
    maxWidth: '100%',
    flexShrink: 1,
    padding: spacing[5],
    borderRadius: cardRadius,
    backgroundColor: palette.white,
  },
});
