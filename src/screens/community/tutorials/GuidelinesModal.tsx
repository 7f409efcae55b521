import { StyleSheet } from 'react-native';
import { CloseRow } from '#/components/elements/buttons/CloseRow';
import { BottomSafeAreaView } from '#/components/elements/layout/BottomSafeAreaView';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { ScrollArea } from '#/components/elements/layout/ScrollArea';
import { BottomSheet } from '#/components/elements/overlays/BottomSheet';
import { Text } from '#/components/elements/text/Text';
import { useJustifiedAlign } from '#/components/elements/text/useJustifiedAlign';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { color, screenPadding, spacing } from '#/constants/theme';
import { GUIDELINES, type GuidelineSection } from './guidelines';

export const GUIDELINES_TITLE = 'Nolu Community Guidelines & Terms of Use';

function Section({ heading, paragraphs = [], numbered, dotted }: GuidelineSection) {
  const textAlign = useJustifiedAlign();
  return (
    <Col mt={5}>
      <SectionTitle text={heading} />
      {paragraphs.map((text) => (
        <Text key={text} mt={2} textAlign={textAlign} text={text} style={styles.text} />
      ))}
      {(numbered ?? dotted)?.map((text, index) => (
        <Row key={text} mt={2}>
          <Text text={numbered ? `${index + 1}.` : '•'} style={[styles.text, styles.marker]} />
          <Text isAutoWrap textAlign={textAlign} text={text} style={styles.text} />
        </Row>
      ))}
    </Col>
  );
}

type GuidelinesModalProps = { isVisible: boolean; onClose: () => void };

export const GuidelinesModal = ({ isVisible, onClose }: GuidelinesModalProps) => (
  <BottomSheet
    label={GUIDELINES_TITLE}
    header={<CloseRow px="screen" onPress={onClose} />}
    height="90%"
    isScrollable={false}
    isOpen={isVisible}
    onClose={onClose}
  >
    <ScrollArea contentContainerStyle={styles.content}>
      <Text variant="subtitle" textAlign="center" text={GUIDELINES_TITLE} />
      <Text
        textAlign="center"
        color={color.textSecondary}
        mt={2}
        text="Last modified 31 March 2022"
      />
      {GUIDELINES.map((section) => (
        <Section key={section.heading} {...section} />
      ))}
      <BottomSafeAreaView />
    </ScrollArea>
  </BottomSheet>
);

const styles = StyleSheet.create({
  content: { paddingHorizontal: screenPadding, paddingBottom: spacing[5] },
  text: { lineHeight: 22, color: color.textSecondary },
  marker: { minWidth: 28, paddingRight: spacing[1], flexShrink: 0 },
});
