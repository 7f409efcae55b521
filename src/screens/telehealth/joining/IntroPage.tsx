import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { HeaderBackIcon } from '#/components/elements/buttons/HeaderBackIcon';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { LandscapePage } from '#/components/elements/layout/LandscapePage';
import { Text } from '#/components/elements/text/Text';
import type { IconName } from '#/constants/IconName';
import { color, screenPadding, spacing } from '#/constants/theme';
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
    <LandscapePage unsafe={false} pt={5} footer={<Col style={styles.footer}>{footer}</Col>}>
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
      {children}
    </LandscapePage>
  );
}

const styles = StyleSheet.create({
  back: { position: 'absolute', top: 0, left: -screenPadding },
  footer: { gap: spacing[4] },
});
