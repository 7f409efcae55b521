import { type PropsWithChildren, useRef, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';

/** Fills its parent minus the keyboard; edge-to-edge windows are not resized by the system. */
export function KeyboardAvoider({ children }: PropsWithChildren) {
  const container = useRef<View>(null);
  // The keyboard position is relative to the window, so offset it by any header above.
  const [top, setTop] = useState(0);
  const measure = () =>
    container.current?.measure((_x, _y, _width, _height, _left, y) => setTop(y));

  return (
    <View ref={container} onLayout={measure} style={styles.fill}>
      <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={top} style={styles.fill}>
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, pointerEvents: 'box-none' } });
