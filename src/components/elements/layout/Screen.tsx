import type { ReactNode, Ref } from 'react';
import {
  type ScrollViewInstance,
  type ScrollViewProps,
  StatusBar,
  type StatusBarStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useIsMounted } from '#/platform/scheduling';
import { KeyboardAvoider } from './KeyboardAvoider';
import { ScrollArea } from './ScrollArea';
import { type SpacingProps, useSpacingStyle } from './useSpacingStyle';

type ScreenProps = SpacingProps & {
  preset?: 'fixed' | 'scroll';
  /** Ignores the top safe-area inset, so that content extends under the status bar. */
  unsafe?: boolean;
  statusBar?: StatusBarStyle;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  keyboardShouldPersistTaps?: ScrollViewProps['keyboardShouldPersistTaps'];
  /** Stretches short content to the screen height, so that its last child sits at the bottom. */
  hasFooter?: boolean;
  scrollRef?: Ref<ScrollViewInstance>;
  scrollEnabled?: boolean;
  pointerEventEnabled?: ViewStyle['pointerEvents'];
};

/** The base container of every screen. */
export function Screen({
  preset = 'fixed',
  unsafe = false,
  statusBar = 'dark-content',
  backgroundColor,
  style,
  children,
  keyboardShouldPersistTaps = 'handled',
  hasFooter = false,
  scrollRef,
  scrollEnabled = true,
  pointerEventEnabled,
  ...props
}: ScreenProps) {
  const [spacingStyle] = useSpacingStyle(props);
  const insets = useSafeAreaInsets();
  // Defer the content, so that the screen transition starts immediately.
  // Not `useDeferredValue`: every response and animation frame would restart that render.
  const isMounted = useIsMounted();
  // Reserve the space meanwhile, to avoid a layout shift.
  if (!isMounted) return <View style={styles.fill} />;

  const paddingTop = unsafe ? 0 : insets.top;
  const background = backgroundColor !== undefined && { backgroundColor };

  return (
    <View style={[styles.fill, background]}>
      <StatusBar barStyle={statusBar} />
      <KeyboardAvoider>
        {preset === 'scroll' ? (
          <View style={[styles.fill, { paddingTop, pointerEvents: pointerEventEnabled }]}>
            <ScrollArea
              ref={scrollRef}
              style={styles.fill}
              contentContainerStyle={[hasFooter && styles.grow, style, spacingStyle]}
              scrollEnabled={scrollEnabled}
              keyboardShouldPersistTaps={keyboardShouldPersistTaps}
            >
              {children}
            </ScrollArea>
          </View>
        ) : (
          <View style={[styles.fill, style, { paddingTop }, spacingStyle]}>{children}</View>
        )}
      </KeyboardAvoider>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  grow: { flexGrow: 1 },
});
