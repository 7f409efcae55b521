import type { PropsWithChildren } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Col } from './Col';

/** Ends its content above the system's bar, under which its last button could not be pressed. */
export function AboveBar({ children }: PropsWithChildren) {
  const { bottom } = useSafeAreaInsets();
  return <Col.X style={{ paddingBottom: bottom }}>{children}</Col.X>;
}
