import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { LandscapePage } from '#/components/elements/layout/LandscapePage';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import type { IconName } from '#/constants/IconName';
import { color, spacing } from '#/constants/theme';
import { useIsTallScreen } from '#/hooks/useIsTallScreen';

type DemoPageProps = PropsWithChildren<{ title: string; footer: ReactNode }>;

export function DemoPage({ title, footer, children }: DemoPageProps) {
  const isTall = useIsTallScreen();
  return (
    <LandscapePage
      unsafe={false}
      pt={5}
      footer={
        <Col mt={3} mb={2} style={styles.footer}>
          {footer}
        </Col>
      }
    >
      <Col.C mb={4}>
        <Icon type="image" name="nolu-logo-v2" width={90} height={36} aria-label="Nolu" />
        <Text variant={isTall ? 'title' : 'subtitle'} textAlign="center" mt={3} text={title} />
      </Col.C>
      <Col style={styles.content}>{children}</Col>
    </LandscapePage>
  );
}

type PersonProps = { avatar: IconName; size: number; name: string; lines: string[] };

export const Person = ({ avatar, size, name, lines }: PersonProps) => (
  <Row.L>
    <Icon type="image" name={avatar} size={size} mr={5} />
    <Col.X>
      <Text role="heading" variant="heading" weight="bold" text={name} />
      {lines.map((line) => (
        <Text key={line} color={color.textSecondary} text={line} />
      ))}
    </Col.X>
  </Row.L>
);

const styles = StyleSheet.create({
  content: { gap: spacing[4] },
  footer: { gap: spacing[4] },
});
