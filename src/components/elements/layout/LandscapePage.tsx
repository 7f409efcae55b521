import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLandscapeFoot } from '../pictures/useLandscapeFoot';
import { Wallpaper } from '../pictures/Wallpaper';
import { BottomSafeAreaView } from './BottomSafeAreaView';
import { Col } from './Col';
import { Screen } from './Screen';

type LandscapePageProps = ComponentProps<typeof Screen> & {
  /** The buttons at the foot of the page. */
  footer?: ReactNode;
  /** Centres the content in the free space. */
  isCentred?: boolean;
};

/** A scrolling page with a landscape at its foot, if the content leaves room. */
export function LandscapePage({ children, footer, isCentred, ...screen }: LandscapePageProps) {
  const { landscape, measureRoom, measureFooter } = useLandscapeFoot({ height: 300 });
  return (
    <Col.X>
      <Wallpaper />
      {landscape}
      <Screen preset="scroll" unsafe hasFooter px="screen" {...screen}>
        {isCentred && <View style={styles.room} />}
        {children}
        <View style={styles.room} onLayout={measureRoom} />
        <View onLayout={measureFooter}>
          <BottomSafeAreaView>{footer}</BottomSafeAreaView>
        </View>
      </Screen>
    </Col.X>
  );
}

const styles = StyleSheet.create({ room: { flexGrow: 1 } });
