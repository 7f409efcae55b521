import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { color, spacing } from '#/constants/theme';
import { showChatDialog } from '#/platform/liveChat';
import { useAppSelector } from '#/store';
import { getIsSingaporeUser } from '#/store/entities/users/users';
import { SectionTitle } from './SectionTitle';
import { CustomTourGuideZone } from './tour/CustomTourGuideZone';

/** Opens the live chat with the care team, in countries that have one. */
export function CareTeam({ tourZone }: { tourZone?: string }) {
  if (!useAppSelector(getIsSingaporeUser)) return null;
  return (
    <Col>
      <SectionTitle>Nolu Care Team</SectionTitle>
      <Row.BL style={styles.message}>
        <Icon type="image" name="chat-icon" size={40} />
        <Text style={styles.bubble}>
          In need of support? Let’s discuss your logs, symptoms and questions.
        </Text>
      </Row.BL>
      <CustomTourGuideZone name={tourZone} style={styles.button}>
        <Button title="Let's chat" onPress={showChatDialog} />
      </CustomTourGuideZone>
    </Col>
  );
}

const styles = StyleSheet.create({
  message: { gap: 8 },
  bubble: {
    flexShrink: 1,
    padding: 12,
    borderRadius: 16,
    borderBottomLeftRadius: 0,
    backgroundColor: color.secondaryBackground,
  },
  button: { minWidth: '50%', alignSelf: 'center', marginTop: spacing[5] },
});
