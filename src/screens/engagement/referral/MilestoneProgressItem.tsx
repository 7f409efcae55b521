import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { RemoteImage } from '#/components/elements/pictures/RemoteImage';
import { Text } from '#/components/elements/text/Text';
import { cardRadius, color, palette } from '#/constants/theme';
import type { ReferralMilestone } from '#/records/referrals';
import { getLineFills } from './milestoneLine';

const VerticalProgressBar = ({ fill, style }: { fill: number; style: StyleProp<ViewStyle> }) => (
  <View style={[styles.track, style]}>
    <View style={[styles.fill, { height: `${fill * 100}%` }]} />
  </View>
);

type Props = { milestone: ReferralMilestone; previousPoint?: number; nextPoint?: number };

export function MilestoneProgressItem({ milestone, previousPoint, nextPoint }: Props) {
  const { point, totalRefer, name, image, isActive } = milestone;
  const { upper, lower } = getLineFills(milestone, previousPoint, nextPoint);
  const progress = isActive ? 'reached' : `${totalRefer} of ${point} friends`;

  return (
    <Row role="group" accessible aria-label={`${name}: ${progress}`}>
      <Col.T style={styles.pointColumn}>
        <Col.C style={[styles.circle, isActive && styles.fill]}>
          <Text
            variant="heading"
            role="none"
            maxFontSizeMultiplier={1.2}
            color={isActive ? palette.white : palette.fadedJade}
            text={point}
          />
        </Col.C>
      </Col.T>
      <View>
        <VerticalProgressBar fill={upper} style={styles.upper} />
        {lower !== undefined && <VerticalProgressBar fill={lower} style={styles.lower} />}
      </View>
      <Col.T py={5} style={styles.rewardColumn}>
        <View style={styles.frame}>
          <RemoteImage uri={image} alt="" style={styles.picture} />
        </View>
        <Text
          textAlign="center"
          mt={2}
          weight={isActive ? 'bold' : 'normal'}
          color={isActive ? palette.fadedJade : color.text}
          text={name}
        />
      </Col.T>
    </Row>
  );
}

const styles = StyleSheet.create({
  pointColumn: { flex: 3.8 },
  rewardColumn: { flex: 6 },
  circle: {
    width: 38,
    height: 38,
    marginTop: 56,
    borderWidth: 1,
    borderRadius: 19,
    borderColor: palette.fadedJade,
  },
  track: { width: 8, backgroundColor: color.disabledBackground },
  fill: { backgroundColor: color.primaryBackground },
  upper: { height: 76 },
  lower: { flex: 1 },
  frame: {
    padding: 12,
    borderWidth: 1,
    borderRadius: cardRadius,
    borderColor: color.line,
    backgroundColor: palette.white,
  },
  picture: { width: 120, height: 94 },
});
