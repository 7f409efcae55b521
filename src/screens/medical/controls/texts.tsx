import { CenterText } from '#/components/elements/CenterText';
import { Col } from '#/components/elements/Col';
import { Icon } from '#/components/elements/Icon';
import type { IconName } from '#/components/elements/icon/IconName';
import { Text } from '#/components/elements/Text';
import { color, spacing } from '#/constants/theme';

export const QuestionHeader = ({ icon, title }: { icon: IconName; title?: string }) => (
  <Col.C>
    <Icon type="image" name={icon} width={100} height={62} />
    {title ? <Text variant="subtitle" textAlign="center" mt={4} text={title} /> : null}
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
