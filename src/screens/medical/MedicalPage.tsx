import { useNavigation } from '@react-navigation/native';
import { type ReactNode, type RefObject, useRef } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeaderBackIcon } from '#/components/elements/buttons/HeaderBackIcon';
import { Icon } from '#/components/elements/icons/Icon';
import { LandscapePage } from '#/components/elements/layout/LandscapePage';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { color, spacing } from '#/constants/theme';
import { headerHeight } from '#/platform/device';
import { pageMotion } from '#/platform/pageMotion';
import { ScrollRefContext } from './controls/ScrollRefContext';

const PROGRESS_DATA = ['Evaluation', 'Selection', 'Checkout'];

export type MedicalPageProps = {
  checkoutStep?: number;
  /** Called after the header's back button has gone back. */
  handleGoBack?: () => void;
  /** For a screen that scrolls the body itself. */
  scrollRef?: RefObject<ScrollViewInstance | null>;
  children: ReactNode;
  footer?: ReactNode;
  /** Otherwise the footer follows the content, so that she passes every option on her way to it. */
  isFooterPinned?: boolean;
};

/** The header, scrolling body and footer of the questionnaire and booking screens. */
export function MedicalPage({
  checkoutStep,
  handleGoBack,
  scrollRef: givenScrollRef,
  children,
  footer,
  isFooterPinned = false,
}: MedicalPageProps) {
  const navigation = useNavigation();
  const insets = useSafeAreaInsets();
  const ownScrollRef = useRef<ScrollViewInstance>(null);
  const scrollRef = givenScrollRef ?? ownScrollRef;

  const goBack = () => {
    if (!navigation.canGoBack()) return;
    navigation.goBack();
    handleGoBack?.();
  };

  const header = (
    <View style={{ paddingTop: insets.top }}>
      <Row.C style={{ height: headerHeight }}>
        <View style={styles.back}>
          <HeaderBackIcon onPress={goBack} />
        </View>
        <Icon type="image" name="nolu-logo-v2" width={90} height={40} />
      </Row.C>
      {checkoutStep ? <Progress checkoutStep={checkoutStep} /> : null}
    </View>
  );
  return (
    <LandscapePage
      header={header}
      footer={
        <View style={[styles.footer, { paddingTop: spacing[isFooterPinned ? 3 : 6] }]}>
          {footer}
        </View>
      }
      isFooterPinned={isFooterPinned}
      scrollRef={scrollRef}
      pt={5}
      style={pageMotion}
    >
      <View style={styles.body}>
        <ScrollRefContext value={scrollRef}>{children}</ScrollRefContext>
      </View>
    </LandscapePage>
  );
}

const Progress = ({ checkoutStep }: { checkoutStep: number }) => (
  <Row.LR
    accessible
    role="group"
    aria-label={`${PROGRESS_DATA[checkoutStep - 1]}, step ${checkoutStep} of ${PROGRESS_DATA.length}`}
    style={styles.progress}
  >
    {PROGRESS_DATA.map((label, index) => (
      <View key={label} style={[styles.stage, index + 1 === checkoutStep && styles.currentStage]}>
        <Text variant="small" weight="bold" maxFontSizeMultiplier={1.3} text={label} />
      </View>
    ))}
  </Row.LR>
);

const styles = StyleSheet.create({
  back: { position: 'absolute', left: 0 },
  progress: { width: '80%', alignSelf: 'center', paddingBottom: spacing[2] },
  stage: { paddingBottom: spacing[1], borderBottomWidth: 2, borderColor: color.transparent },
  currentStage: { borderColor: color.primaryBackground },
  body: { gap: spacing[6] },
  footer: { gap: spacing[3] },
});
