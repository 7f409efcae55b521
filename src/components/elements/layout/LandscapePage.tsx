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
  const foot = useLandscapeFoot({ height: 300 });
  const buttons = (
    <Col px={isFooterPinned && px} {...foot.footer}>
      <BottomSafeAreaView>{footer}</BottomSafeAreaView>
    </Col>
  );
  return (
    <Col.X>
      <Wallpaper />
      {foot.landscape}
      {header}
      <Screen preset="scroll" unsafe hasFooter px={px} {...screen}>
        {isCentred && <View style={styles.room} />}
        {children}
        <View style={styles.room} {...foot.room} />
        {!isFooterPinned && buttons}
      </Screen>
      {isFooterPinned && buttons}
    </Col.X>
  );
}

const styles = StyleSheet.create({ room: { flexGrow: 1 } });
