import { type PropsWithChildren, useEffect, useRef, useState } from 'react';
import { Keyboard, KeyboardAvoidingView, StyleSheet, View, type ViewInstance } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { isIos } from '#/platform/device';

function useIsKeyboardOpen() {
  const [isOpen, setIsOpen] = useState(false);
  useEffect(() => {
    // The events that KeyboardAvoidingView uses, so that both change in one render.
    const subscriptions = [
      Keyboard.addListener(isIos ? 'keyboardWillShow' : 'keyboardDidShow', () => setIsOpen(true)),
      Keyboard.addListener(isIos ? 'keyboardWillHide' : 'keyboardDidHide', () => setIsOpen(false)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  return isOpen;
}

/**
 * Fills its parent minus the keyboard; edge-to-edge windows are not resized by the system.
 * The keyboard covers the device's bottom edge, so its content needs no bottom inset meanwhile.
 */
export function KeyboardAvoider({ children }: PropsWithChildren) {
  const container = useRef<ViewInstance>(null);
  const insets = useSafeAreaInsets();
  const isKeyboardOpen = useIsKeyboardOpen();
  // The keyboard position is relative to the window, so offset it by any header above.
  const [top, setTop] = useState(0);
  const measure = () =>
    container.current?.measure((_x, _y, _width, _height, _left, y) => setTop(y));

  return (
    <View ref={container} onLayout={measure} style={styles.fill}>
      <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={top} style={styles.fill}>
        <SafeAreaInsetsContext value={isKeyboardOpen ? { ...insets, bottom: 0 } : insets}>
          {children}
        </SafeAreaInsetsContext>
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, pointerEvents: 'box-none' } });
