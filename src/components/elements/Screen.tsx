import { type ReactNode, type Ref, useDeferredValue } from 'react';
import {
  ScrollView,
  type ScrollViewProps,
  StatusBar,
  type StatusBarStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardAvoider } from './KeyboardAvoider';
import { type SpacingProps, useSpacingStyle } from './useSpacingStyle';

type ScreenProps = SpacingProps & {
  preset?: 'fixed' | 'scroll';
  /** The content starts at the very top of the window, under the status bar. */
  unsafe?: boolean;
  statusBar?: StatusBarStyle;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  keyboardShouldPersistTaps?: ScrollViewProps['keyboardShouldPersistTaps'];
  /** Short content fills the screen's height, so that what stands last in it sits at the bottom. */
  hasFooter?: boolean;
  scrollRef?: Ref<ScrollView>;
  scrollEnabled?: boolean;
  pointerEventEnabled?: ViewStyle['pointerEvents'];
};

/** What every screen draws its content in. */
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
  // The way here comes first: a screen slides in at once and its content follows.
  const isReady = useDeferredValue(true, false);
  // Until then it keeps its room, so that what stands below it stands still.
  if (!isReady) return <View style={styles.fill} />;

  const paddingTop = unsafe ? 0 : insets.top;
  const background = backgroundColor !== undefined && { backgroundColor };

  return (
    <View style={[styles.fill, background]}>
      <StatusBar barStyle={statusBar} />
      <KeyboardAvoider>
        {preset === 'scroll' ? (
          <View style={[styles.fill, { paddingTop, pointerEvents: pointerEventEnabled }]}>
            <ScrollView
              ref={scrollRef}
              style={styles.fill}
              contentContainerStyle={[hasFooter && styles.grow, style, spacingStyle]}
              scrollEnabled={scrollEnabled}
              keyboardShouldPersistTaps={keyboardShouldPersistTaps}
            >
              {children}
            </ScrollView>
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
