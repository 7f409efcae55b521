import { useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { HeaderBackIcon } from '#/components/elements/buttons/HeaderBackIcon';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Divider } from '#/components/elements/layout/Divider';
import { LandscapePage } from '#/components/elements/layout/LandscapePage';
import { Row } from '#/components/elements/layout/Row';
import { CheckedLines } from '#/components/elements/lists/CheckedLines';
import { Text } from '#/components/elements/text/Text';
import { CARE_TEAM_LEADER } from '#/constants/doctorChat';
import { color, screenPadding } from '#/constants/theme';
import { headerHeight } from '#/platform/device';
import { useAppDispatch } from '#/store';
import { setIsNfwIntroduction } from '#/store/entities/questionnaires/questionnaires';
import { sleep } from '#/utils/sleep';
import { ConciergeButton } from '../chat/ConciergeButton';
import { openConciergeChat } from '../chat/openChat';

const NOLU_CONCIERGE_SUPPORT_LIST = [
  'Help you navigate your company benefits for women’s health',
  'Provide personalized guidance on the various women’s health & wellness services available ',
  'Arrange referrals or online doctor’s consultation.',
  'Provide assistance with booking appointments, managing records and submitting claims.',
];

/** After the introduction she sees her home for a moment, before the chat covers it. */
const HOME_SHOWN_MS = 1_000;

/** The last step of the onboarding, and a page that the home opens. */
export function NFWCareTeamScreen() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isIntroduction = useRoute().name === 'SCREEN_NFW_CARE_TEAM';

  function leave() {
    if (isIntroduction) dispatch(setIsNfwIntroduction({ value: false }));
    else navigation.goBack();
  }

  async function startChat() {
    if (isIntroduction) {
      leave();
      await sleep(HOME_SHOWN_MS);
    }
    openConciergeChat();
  }

  return (
    <LandscapePage
      unsafe={false}
      footer={
        <>
          <ConciergeButton onPress={startChat} />
          <Button mt={3} title="Maybe later" buttonStyle={styles.later} onPress={leave} />
        </>
      }
    >
      <Row.C style={styles.header}>
        <Col style={styles.back}>
          <HeaderBackIcon onPress={leave} />
        </Col>
        <Icon type="image" name="nolu-logo-v2" width={90} height={40} />
      </Row.C>
      <Text variant="subtitle" textAlign="center">
        How your Nolu concierge team can support you
      </Text>
      <Row.C my={4}>
        <Icon type="image" name="concierge-lead" size={100} mr={5} />
        <Col style={styles.leader}>
          <Text role="heading" variant="heading" weight={700} text={CARE_TEAM_LEADER} />
          <Text text="Nolu Care Team Leader" />
        </Col>
      </Row.C>
      <Divider mb={5} />
      <CheckedLines px={2} lines={NOLU_CONCIERGE_SUPPORT_LIST} />
    </LandscapePage>
  );
}

const styles = StyleSheet.create({
  header: { height: headerHeight },
  back: { position: 'absolute', left: -screenPadding },
  leader: { flexShrink: 1 },
  later: { backgroundColor: color.primaryBackground },
});
