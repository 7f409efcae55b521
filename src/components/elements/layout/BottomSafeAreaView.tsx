import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Pads its content by the bottom safe-area inset. */
export function BottomSafeAreaView({ children }: PropsWithChildren) {
  const { left, right, bottom } = useSafeAreaInsets();
  return (
    <View
      style={{
        marginBottom: 10,
        paddingLeft: left,
        paddingRight: right,
        paddingBottom: bottom,
      }}
    >
      {children}
    </View>
  );
}
