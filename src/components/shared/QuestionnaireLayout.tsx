import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CloseIcon } from '#/components/elements/buttons/CloseIcon';
import { HeaderBackIcon } from '#/components/elements/buttons/HeaderBackIcon';
import { QuestionnaireMainIcon } from '#/components/elements/icons/QuestionnaireMainIcon';
import { LandscapePage } from '#/components/elements/layout/LandscapePage';
import type { IconName } from '#/constants/IconName';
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
  children,
  footer,
}: QuestionnaireLayoutProps) {
  const insets = useSafeAreaInsets();
  const isTall = useIsTallScreen();

  const header = (
    <View
      style={[
        styles.head,
        { minHeight: insets.top + headerHeight, paddingTop: insets.top + spacing[isTall ? 6 : 5] },
      ]}
    >
      {image && <QuestionnaireMainIcon name={image} height={isTall ? 80 : 52} />}
      <View style={[styles.navButtons, { top: insets.top }]}>
        {showBackButton && <HeaderBackIcon {...(onBack && { onPress: onBack })} />}
        {onClose && <CloseIcon onPress={onClose} containerStyle={styles.close} />}
      </View>
    </View>
  );
  return (
    <LandscapePage
      header={header}
      footer={footer && <View style={styles.footer}>{footer}</View>}
      isFooterPinned
      pt={isTall ? 6 : 3}
      pb={2}
      style={pageMotion}
    >
      {children}
    </LandscapePage>
  );
}

const styles = StyleSheet.create({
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
  footer: { gap: spacing[3], paddingTop: spacing[3] },
});
