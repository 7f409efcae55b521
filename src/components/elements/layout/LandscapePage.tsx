import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLandscapeFoot } from '../pictures/useLandscapeFoot';
import { Wallpaper } from '../pictures/Wallpaper';
import { BottomSafeAreaView } from './BottomSafeAreaView';
import { Col } from './Col';
import { Screen } from './Screen';

type LandscapePageProps = ComponentProps<typeof Screen> & {
  /** Stays above the scrolling content. */
  header?: ReactNode;
  /** The buttons at the foot of the page. */
  footer?: ReactNode;
  /** Keeps the footer below the scrolling content. */
  isFooterPinned?: boolean;
  /** Centres the content in the free space. */
  isCentred?: boolean;
};

/** A scrolling page with a landscape at its foot, if the content leaves room. */
export function LandscapePage({
  children,
  header,
  footer,
  isFooterPinned,
  isCentred,
  px = 'screen',
  ...screen
}: LandscapePageProps) {
  const { landscape, measureRoom, measureFooter } = useLandscapeFoot({ height: 300 });
  const foot = (
    <Col px={isFooterPinned && px} onLayout={measureFooter}>
      <BottomSafeAreaView>{footer}</BottomSafeAreaView>
    </Col>
  );
  return (
    <Col.X>
      <Wallpaper />
      {landscape}
      {header}
      <Screen preset="scroll" unsafe hasFooter px={px} {...screen}>
        {isCentred && <View style={styles.room} />}
        {children}
        <View style={styles.room} onLayout={measureRoom} />
        {!isFooterPinned && foot}
      </Screen>
      {isFooterPinned && foot}
    </Col.X>
  );
}

const styles = StyleSheet.create({ room: { flexGrow: 1 } });
