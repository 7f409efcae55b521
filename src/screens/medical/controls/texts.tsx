import { QuestionnaireMainIcon } from '#/components/elements/icons/QuestionnaireMainIcon';
import { Col } from '#/components/elements/layout/Col';
import { CenterText } from '#/components/elements/text/CenterText';
import { Text } from '#/components/elements/text/Text';
import type { IconName } from '#/constants/IconName';
import { color, spacing } from '#/constants/theme';

type HeaderProps = { icon: IconName; title?: string; isLarge?: boolean };

export const QuestionHeader = ({ icon, title, isLarge }: HeaderProps) => (
  <Col.C>
    <QuestionnaireMainIcon name={icon} height={62} />
    {title ? (
      <Text variant={isLarge ? 'title' : 'subtitle'} textAlign="center" mt={4} text={title} />
    ) : null}
  </Col.C>
);

export const Subheading = ({ text }: { text?: string }) =>
  text ? <Text role="heading" variant="subheading" textAlign="center" text={text} /> : null;

export const Hint = ({ text }: { text?: string }) =>
  text ? <Text variant="small" color={color.textSecondary} textAlign="center" text={text} /> : null;

export const Paragraphs = ({ lines }: { lines?: readonly string[] }) =>
  lines?.length ? (
    <Col style={{ gap: spacing[3] }}>
      {lines.map((line) => (
        <CenterText key={line} color={color.textSecondary} text={line} />
      ))}
    </Col>
  ) : null;
