import { StyleSheet } from 'react-native';
import { Card } from '#/components/elements/cards/Card';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Divider } from '#/components/elements/layout/Divider';
import { Page } from '#/components/elements/layout/Page';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';
import { today } from '#/utils/dates';
import { Badge } from './Badge';

// No API has achievements yet, so every user sees these examples.
const COUNTS = [
  { count: 12, label: 'Total Badges' },
  { count: 25, label: 'Days Tracking' },
  { count: 15, label: 'Total Badges' },
];
const SECTIONS = {
  'My Badges': [
    { icon: 'helping-hand', label: 'Helping Hand', description: '50 Community Posts' },
    { icon: 'kickstarter', label: 'Kickstarter', description: 'Set up profile' },
    { icon: 'consistency', label: 'Consistency', description: '1 Perfect Month' },
    { icon: 'check-in-champ', label: 'Check In Champ', description: '100 Logs' },
  ],
  'My Streaks': [
    { icon: 'streak', label: 'Pill Master', description: 'Persistent' },
    { icon: 'streak', label: 'Pill Master', description: '3 Weeks' },
  ],
} as const;

export const AchievementsScreen = () => (
  <Page preset="scroll" py={5}>
    <Card pt={7} containerStyle={styles.summary}>
      <Col.C>
        <Icon type="image" name="commitment" size={80} />
        <Text role="heading" variant="title" weight={600} my={2} text="Commitment" />
        <Text textAlign="center" style={styles.motto}>
          Building better habits one day at a time. You take the pill we celebrate and repeat.
        </Text>
      </Col.C>
      <Divider my={5} style={{ backgroundColor: color.unSelected }} />
      <Row>
        {COUNTS.map(({ count, label }) => (
          <Col.T.X key={count}>
            <Text role="none" variant="subtitle" color={color.textSecondary} text={count} />
            <Text variant="small" weight={600} textAlign="center" text={label} />
          </Col.T.X>
        ))}
      </Row>
    </Card>
    {Object.entries(SECTIONS).map(([title, badges]) => (
      <Col key={title} mt={6}>
        <Text variant="subheading" role="heading" mb={2} text={title} />
        <Card pa={0} containerStyle={styles.badges}>
          {badges.map((badge) => (
            <Badge key={badge.description} details={{ ...badge, date: today() }} />
          ))}
        </Card>
      </Col>
    ))}
  </Page>
);

const styles = StyleSheet.create({
  summary: { borderTopLeftRadius: 160, borderTopRightRadius: 160 },
  motto: { width: '80%' },
  badges: { flexDirection: 'row', flexWrap: 'wrap' },
});
