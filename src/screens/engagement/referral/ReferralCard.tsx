import { useState } from 'react';
import { LayoutAnimation, StyleSheet } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Card, type CardProps } from '#/components/elements/cards/Card';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { palette } from '#/constants/theme';
import { isMotionReduced } from '#/platform/motion';
import { PictureBubble } from '../PictureBubble';

type Texts = { title: string; description: string };

const STEPS = [
  ['share', 'Click the button below to share your unique referral link with a friend'],
  [
    'nolu',
    'When your friend downloads the app and logs in for the first time, you get 1 step closer to earning a reward',
  ],
] as const;

const Collapsed = ({ title, description }: Texts) => (
  <Row.L>
    <PictureBubble name="nolu-flag" size={35} />
    <Col.X mx={4}>
      <Text weight="semiBold" text={title} />
      <Text variant="small" text={description} />
    </Col.X>
    <Icon name="down" size={20} />
  </Row.L>
);

const Expanded = ({ title, description }: Texts) => (
  <Col.C pb={2}>
    <PictureBubble name="nolu-flag" size={35} />
    <Icon name="up" size={20} containerStyle={styles.corner} />
    <Text variant="subtitle" textAlign="center" mt={3} text={title} />
    <Text variant="small" weight={500} textAlign="center" text={description} />
    {STEPS.map(([icon, text]) => (
      <Row.L key={icon} mt={5} style={styles.step}>
        <Icon type="image" name={icon} mr={4} />
        <Text variant="small" weight={500} isAutoWrap text={text} />
      </Row.L>
    ))}
  </Col.C>
);

type Props = Texts & CardProps & { bgColor?: string };

/** Explains the referrals; a press shows or hides the steps. */
export function ReferralCard({
  title,
  description,
  bgColor = palette.white,
  containerStyle,
  ...card
}: Props) {
  const [isExpanded, setIsExpanded] = useState(false);
  const Content = isExpanded ? Expanded : Collapsed;

  function toggle() {
    if (!isMotionReduced()) {
      LayoutAnimation.configureNext({
        duration: 300,
        create: { type: 'easeOut', property: 'scaleXY' },
        update: { type: 'easeOut', duration: 200 },
      });
    }
    setIsExpanded(!isExpanded);
  }

  return (
    <Touchable aria-expanded={isExpanded} onPress={toggle}>
      <Card {...card} containerStyle={[{ backgroundColor: bgColor }, containerStyle]}>
        <Content title={title} description={description} />
      </Card>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: 16, right: 0 },
  step: { width: '75%' },
});
