import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLandscapeFoot } from '../pictures/useLandscapeFoot';
import { Wallpaper } from '../pictures/Wallpaper';
import { BottomSafeAreaView } from './BottomSafeAreaView';
import { Col } from './Col';
import { Screen } from './Screen';

/** A scrolling page with a landscape at its foot, if the content leaves room. */
export function LandscapePage({ children, ...screen }: ComponentProps<typeof Screen>) {
  const { landscape, measureRoom } = useLandscapeFoot({ height: 300, below: 0 });
  return (
    <Col.X>
      <Wallpaper />
      {landscape}
      <Screen preset="scroll" unsafe hasFooter px="screen" {...screen}>
        {children}
        <View style={styles.rest} onLayout={measureRoom} />
        <BottomSafeAreaView />
      </Screen>
    </Col.X>
  );
}

const styles = StyleSheet.create({ rest: { flexGrow: 1 } });
