import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CloseIcon } from '#/components/elements/buttons/CloseIcon';
import { HeaderBackIcon } from '#/components/elements/buttons/HeaderBackIcon';
import type { IconName } from '#/components/elements/icons/IconName';
import { QuestionnaireMainIcon } from '#/components/elements/icons/QuestionnaireMainIcon';
import { BottomSafeAreaView } from '#/components/elements/layout/BottomSafeAreaView';
import { Screen } from '#/components/elements/layout/Screen';
import type { SpacingProps } from '#/components/elements/layout/useSpacingStyle';
import { useLandscapeFoot } from '#/components/elements/pictures/useLandscapeFoot';
import { Wallpaper } from '#/components/elements/pictures/Wallpaper';
import { screenPadding, spacing } from '#/constants/theme';
import { useIsTallScreen } from '#/hooks/useIsTallScreen';
import { headerHeight } from '#/platform/device';
import { pageMotion } from '#/platform/pageMotion';

type QuestionnaireLayoutProps = {
  /** Shown at the top, beside the back button. */
  image?: IconName;
  showBackButton?: boolean;
  /** Replaces the back button's action. */
  onBack?: () => void;
  /** Adds a close button that leaves the questionnaire. */
  onClose?: () => void;
  /** The horizontal padding of the body. */
  px?: SpacingProps['px'];
  children: ReactNode;
  /** Pinned below the scrolling body. */
  footer: ReactNode;
};

/** The shared layout of a questionnaire step. */
export function QuestionnaireLayout({
  image,
  showBackButton = true,
  onBack,
  onClose,
  px = 'screen',
  children,
  footer,
}: QuestionnaireLayoutProps) {
  const insets = useSafeAreaInsets();
  const isTall = useIsTallScreen();
  const { landscape, measureRoom, measureFooter } = useLandscapeFoot({ height: 300 });

  return (
    <View style={styles.page}>
      <Wallpaper />
      {landscape}
      <View
        style={[
          styles.head,
          {
            minHeight: insets.top + headerHeight,
            paddingTop: insets.top + spacing[isTall ? 6 : 5],
          },
        ]}
      >
        {image && <QuestionnaireMainIcon name={image} height={isTall ? 80 : 52} />}
        <View style={[styles.navButtons, { top: insets.top }]}>
          {showBackButton && <HeaderBackIcon {...(onBack && { onPress: onBack })} />}
          {onClose && <CloseIcon onPress={onClose} containerStyle={styles.close} />}
        </View>
      </View>
      <Screen
        preset="scroll"
        unsafe
        hasFooter
        px={px}
        pt={isTall ? 6 : 3}
        pb={2}
        style={pageMotion}
      >
        {children}
        <View style={styles.rest} onLayout={measureRoom} />
      </Screen>
      {footer && (
        <BottomSafeAreaView>
          <View onLayout={measureFooter} style={styles.footer}>
            {footer}
          </View>
        </BottomSafeAreaView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  head: { alignItems: 'center' },
  /** Aligned with the header buttons of other screens. */
  navButtons: {
    position: 'absolute',
    left: 0,
    right: screenPadding,
    height: headerHeight,
    flexDirection: 'row',
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  close: { marginLeft: 'auto' },
  rest: { flexGrow: 1 },
  footer: { gap: spacing[3], paddingHorizontal: screenPadding, paddingTop: spacing[3] },
});
