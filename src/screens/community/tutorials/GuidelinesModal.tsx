import { StyleSheet } from 'react-native';
import { BottomSheet } from '#/components/elements/BottomSheet';
import { CloseIcon } from '#/components/elements/CloseIcon';
import { Col } from '#/components/elements/Col';
import { Row } from '#/components/elements/Row';
import { Text } from '#/components/elements/Text';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { color } from '#/constants/theme';
import { GUIDELINES, type GuidelineSection } from './guidelines';

export const GUIDELINES_TITLE = 'Nolu Community Guidelines & Terms of Use';

const Section = ({ heading, paragraphs = [], numbered, dotted }: GuidelineSection) => (
  <Col mt={5}>
    <SectionTitle text={heading} />
    {paragraphs.map((text) => (
      <Text key={text} mt={2} text={text} style={styles.text} />
    ))}
    {(numbered ?? dotted)?.map((text, index) => (
      <Row key={text} mt={2}>
        <Text text={numbered ? `${index + 1}.` : '•'} style={[styles.text, styles.marker]} />
        <Text isAutoWrap text={text} style={styles.text} />
      </Row>
    ))}
  </Col>
);

type GuidelinesModalProps = { isVisible: boolean; onClose: () => void };

export const GuidelinesModal = ({ isVisible, onClose }: GuidelinesModalProps) => (
  <BottomSheet label={GUIDELINES_TITLE} height="90%" isOpen={isVisible} onClose={onClose}>
    <Col px="screen" pt={2}>
      <Row.R>
        <CloseIcon onPress={onClose} />
      </Row.R>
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
    </Col>
  </BottomSheet>
);

const styles = StyleSheet.create({
  text: { lineHeight: 22, textAlign: 'justify', color: color.textSecondary },
  marker: { width: 28 },
});
