import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { HeaderBackIcon } from '#/components/elements/buttons/HeaderBackIcon';
import { Icon } from '#/components/elements/icons/Icon';
import type { IconName } from '#/components/elements/icons/IconName';
import { Col } from '#/components/elements/layout/Col';
import { Page } from '#/components/elements/layout/Page';
import { Text } from '#/components/elements/text/Text';
import { color, spacing } from '#/constants/theme';
import { useIsTallScreen } from '#/hooks/useIsTallScreen';

type Props = PropsWithChildren<{
  picture: IconName;
  title: string;
  paragraphs: string[];
  footer: ReactNode;
}>;

/** The layout of the joining forms: a picture, a title, some text, the fields and the buttons. */
export function IntroPage({ picture, title, paragraphs, footer, children }: Props) {
  const isTall = useIsTallScreen();
  return (
    <Page preset="scroll" unsafe={false} hasFooter py={5}>
      <Col.C mb={isTall ? 6 : 4}>
        <Icon type="image" name={picture} size={isTall ? 120 : 64} />
        <Text variant="title" textAlign="center" mt={4} text={title} />
        {paragraphs.map((text) => (
          <Text key={text} textAlign="center" color={color.textSecondary} mt={2} text={text} />
        ))}
        <Col style={styles.back}>
          <HeaderBackIcon />
        </Col>
      </Col.C>
      <Col style={styles.fields}>{children}</Col>
      <Col style={styles.footer}>{footer}</Col>
    </Page>
  );
}

const styles = StyleSheet.create({
  back: { position: 'absolute', top: 0, left: -spacing[2] },
  fields: { flexGrow: 1 },
  footer: { gap: spacing[4] },
});
