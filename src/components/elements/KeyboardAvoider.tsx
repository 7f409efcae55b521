import { type PropsWithChildren, useRef, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';

/** Fills its parent, but for what the keyboard covers: no phone shrinks a window that reaches its edges. */
export function KeyboardAvoider({ children }: PropsWithChildren) {
  const room = useRef<View>(null);
  // The keyboard's place is told from the window's top, and a header may stand in between.
  const [top, setTop] = useState(0);
  const measure = () => room.current?.measure((_x, _y, _width, _height, _left, y) => setTop(y));

  return (
    <View ref={room} onLayout={measure} style={styles.fill}>
      <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={top} style={styles.fill}>
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, pointerEvents: 'box-none' } });
