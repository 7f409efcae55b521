import { type PropsWithChildren, useState } from 'react';
import {
  Animated,
  PanResponder,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { palette, spacing } from '#/constants/theme';
import { useOpenAnimation } from '#/hooks/useOpenAnimation';
import { hasMouseAndKeyboard } from '#/platform/device';
import { animateTo } from '#/platform/motion';
import { KeyboardAvoider } from './KeyboardAvoider';
import { Layer } from './Layer';
import { ModalBackdrop } from './ModalBackdrop';
import { SlidingView } from './SlidingView';

type BottomSheetProps = PropsWithChildren<{
  /** What a screen reader calls the sheet. */
  label: string;
  isOpen: boolean;
  /** She asks to close it: by a press beside it, Escape, the Back button or by dragging it down. */
  onClose: () => void;
  /** It is gone from the screen. */
  onClosed?: () => void;
  /** The share of the screen it takes; without one it is as high as its content. */
  height?: `${number}%`;
  /** False where dragging down would lose what she picks or types. */
  isDraggable?: boolean;
  /** False where the content scrolls itself, as lists do; it also ends clear of the screen's edge itself. */
  isScrollable?: boolean;
}>;

const DRAG_START = 8;
const FLICK = 0.5;
/** What she asked for stands at once. */
const RISE_MS = 110;

/** Rises from the bottom of the screen over everything that is open, other sheets included. */
export function BottomSheet({ isOpen, onClosed, ...sheet }: BottomSheetProps) {
  const { progress, isMounted } = useOpenAnimation(isOpen, onClosed, RISE_MS);
  return isMounted ? <Sheet progress={progress} {...sheet} /> : null;
}

type SheetProps = Omit<BottomSheetProps, 'isOpen' | 'onClosed'> & { progress: Animated.Value };

function Sheet({
  label,
  progress,
  onClose,
  height,
  isDraggable = true,
  isScrollable = true,
  children,
}: SheetProps) {
  const screen = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const share = height && Math.round((screen.height * Number.parseFloat(height)) / 100);
  const [ownHeight, setOwnHeight] = useState(share || screen.height);
  const [drag] = useState(() => new Animated.Value(0));

  const settle = () => animateTo(drag, 0).start();
  const pan = PanResponder.create({
    onStartShouldSetPanResponder: () => !hasMouseAndKeyboard,
    onMoveShouldSetPanResponder: (_, { dx, dy }) => dy > DRAG_START && dy > Math.abs(dx),
    onPanResponderMove: (_, { dy }) => drag.setValue(Math.max(dy, 0)),
    onPanResponderRelease: (_, { dy, vy }) => {
      if (vy > FLICK || dy > ownHeight / 3) onClose();
      settle();
    },
    onPanResponderTerminate: settle,
  });
  // On a phone only its top is held: what a finger does in a sheet above would reach all the rest of it too.
  const handlers = isDraggable && pan.panHandlers;

  const padding = { paddingBottom: Math.max(insets.bottom, spacing[5]) };

  return (
    <Layer label={label} onRequestClose={onClose}>
      <ModalBackdrop progress={progress} onPress={onClose} />
      <KeyboardAvoider>
        <View style={[styles.room, { paddingTop: insets.top + spacing[5] }]}>
          <SlidingView
            {...(hasMouseAndKeyboard && handlers)}
            progress={progress}
            distance={ownHeight}
            drag={drag}
            onLayout={({ nativeEvent }) => setOwnHeight(nativeEvent.layout.height)}
            style={[styles.sheet, share ? { height: share } : undefined]}
          >
            <View {...(!hasMouseAndKeyboard && handlers)} style={styles.top}>
              {isDraggable ? <View style={styles.handle} /> : null}
            </View>
            {isScrollable ? (
              <ScrollView
                alwaysBounceVertical={false}
                keyboardShouldPersistTaps="handled"
                style={height ? styles.filling : styles.fitting}
                contentContainerStyle={[styles.content, padding]}
              >
                {children}
              </ScrollView>
            ) : (
              <View style={height ? styles.filling : styles.fitting}>{children}</View>
            )}
          </SlidingView>
        </View>
      </KeyboardAvoider>
    </Layer>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  sheet: {
    flexShrink: 1,
    overflow: 'hidden',
    borderTopLeftRadius: spacing[7],
    borderTopRightRadius: spacing[7],
    backgroundColor: palette.white,
  },
  /** A mouse that starts here drags the sheet instead of selecting its texts. */
  top: {
    height: spacing[6],
    alignItems: 'center',
    justifyContent: 'center',
    userSelect: 'none',
  },
  handle: { width: 40, height: 4, borderRadius: 2, backgroundColor: palette.lighterGrey },
  filling: { flex: 1 },
  fitting: { flexShrink: 1, flexGrow: 0 },
  content: { flexGrow: 1 },
});
