import { type PropsWithChildren, type ReactNode, useState } from 'react';
import { Animated, PanResponder, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { palette, spacing } from '#/constants/theme';
import { hasMouseAndKeyboard } from '#/platform/device';
import { animateTo } from '#/platform/motion';
import { KeyboardAvoider } from '../layout/KeyboardAvoider';
import { ScrollArea } from '../layout/ScrollArea';
import { Layer } from './Layer';
import { ModalBackdrop } from './ModalBackdrop';
import { SecondPressFilter } from './SecondPressFilter';
import { SlidingView } from './SlidingView';
import { useOpenAnimation } from './useOpenAnimation';

type BottomSheetProps = PropsWithChildren<{
  /** Accessibility label. */
  label: string;
  /** The title row: it stays above the scrolling content, and drags the sheet. */
  header?: ReactNode;
  /** Stays below the scrolling content. */
  footer?: ReactNode;
  isOpen: boolean;
  /** Called on a backdrop press, Escape, the Back button or a downward drag. */
  onClose: () => void;
  /** Called after the closing animation. */
  onClosed?: () => void;
  /** Share of the screen height; defaults to the content height. */
  height?: `${number}%`;
  /** Set to false where dragging down would lose input. */
  isDraggable?: boolean;
  /** Set to false if the content scrolls itself; it must then handle the bottom inset too. */
  isScrollable?: boolean;
}>;

const DRAG_START = 8;
const FLICK = 0.5;
/** Short, so that opening feels instant. */
const OPEN_MS = 90;

/** Slides up from the bottom, above everything else including other sheets. */
export function BottomSheet({ onClosed, ...sheet }: BottomSheetProps) {
  const { progress, isMounted } = useOpenAnimation(sheet.isOpen, onClosed, OPEN_MS);
  return isMounted ? <Sheet progress={progress} {...sheet} /> : null;
}

type SheetProps = Omit<BottomSheetProps, 'onClosed'> & { progress: Animated.Value };

function Sheet({
  label,
  header,
  footer,
  progress,
  isOpen,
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
  // On phones only the top is draggable, or gestures in a nested sheet would drag this one too.
  const handlers = isDraggable && pan.panHandlers;

  return (
    <Layer label={label} isOpen={isOpen} onRequestClose={onClose}>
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
              <View style={styles.grip}>{isDraggable ? <View style={styles.handle} /> : null}</View>
              {header}
            </View>
            {isScrollable ? (
              <ScrollArea
                alwaysBounceVertical={false}
                keyboardShouldPersistTaps="handled"
                style={[height ? styles.filling : styles.fitting, footer ? styles.edge : undefined]}
                contentContainerStyle={styles.content}
              >
                <SecondPressFilter style={styles.content}>
                  {children}
                  {footer ? <View style={styles.end} /> : <BottomRoom />}
                </SecondPressFilter>
              </ScrollArea>
            ) : (
              <View style={height ? styles.filling : styles.fitting}>{children}</View>
            )}
            {footer}
            {footer && <BottomRoom />}
          </SlidingView>
        </View>
      </KeyboardAvoider>
    </Layer>
  );
}

/** Inside `KeyboardAvoider`, which changes the inset. */
function BottomRoom() {
  const { bottom } = useSafeAreaInsets();
  return <View style={{ height: Math.max(bottom, spacing[5]) }} />;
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
  /** A mouse drag here moves the sheet instead of selecting text. */
  top: { userSelect: 'none' },
  grip: { height: spacing[6], alignItems: 'center', justifyContent: 'center' },
  handle: { width: 40, height: 4, borderRadius: 2, backgroundColor: palette.lighterGrey },
  filling: { flex: 1 },
  fitting: { flexShrink: 1, flexGrow: 0 },
  content: { flexGrow: 1 },
  /** Above a footer, this shadow shows that the content goes on, until its end covers it. */
  edge: { boxShadow: `inset 0 -8px 8px -8px ${palette.outerSpaceA06}` },
  end: { height: spacing[2], backgroundColor: palette.white },
});
