import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Page } from '#/components/elements/layout/Page';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { FetchStatus } from '#/components/shared/FetchStatus';
import { MESSAGES } from '#/constants/messages';
import { palette } from '#/constants/theme';
import { useFetch } from '#/hooks/useFetch';
import { useNotification } from '#/hooks/useNotification';
import { trackEvent } from '#/platform/analytics';
import { trackCustomAttributesDateTimeMoE, trackSimpleEvent } from '#/platform/marketing';
import { shareLink } from '#/platform/shareLink';
import { useAppSelector } from '#/store';
import { fetchUserReferrals, selectUserReferrals } from '#/store/entities/referrals/userReferrals';
import { report } from '#/store/report';
import { MilestoneProgressItem } from './MilestoneProgressItem';
import { ReferralCard } from './ReferralCard';

const ColumnHeader = ({ text, flex }: { text: string; flex: number }) => (
  <Text weight={500} textAlign="center" color={palette.fadedJade} style={{ flex }} text={text} />
);

export function ReferralScreen() {
  const { addMessage } = useNotification();
  const { data: referral } = useAppSelector(selectUserReferrals);
  const { linkRefer, description = '', milestonesProgress: milestones } = referral;
  const fetch = useFetch(fetchUserReferrals, {});

  async function invite(link: string) {
    try {
      const outcome = await shareLink(link, description + link);
      if (outcome === 'copied') addMessage('Your invitation has been copied', { type: 'success' });
      trackEvent('invite_friend');
      trackSimpleEvent('User_Invite Friends_Clicked');
      trackCustomAttributesDateTimeMoE('INVITE_FRIENDS');
    } catch (failure) {
      report(failure, 'Sharing the referral link failed');
      addMessage(MESSAGES.Common.error);
    }
  }

  return (
    <Page preset="scroll" py={5}>
      <ReferralCard
        title="Refer friends & earn rewards"
        description="Help your friends take control of their health!"
      />
      <Button
        title="Invite Friends"
        my={6}
        containerStyle={styles.invite}
        buttonStyle={Boolean(linkRefer) && styles.jade}
        disabled={!linkRefer}
        onPress={() => linkRefer && invite(linkRefer)}
      />
      <Row.C mb={4}>
        <ColumnHeader flex={4} text="Friends who joined our app" />
        <ColumnHeader flex={6} text="Your rewards" />
      </Row.C>
      {milestones?.map((milestone, index) => (
        <MilestoneProgressItem
          key={milestone.id}
          milestone={milestone}
          previousPoint={milestones[index - 1]?.point}
          nextPoint={milestones[index + 1]?.point}
        />
      ))}
      {!milestones && <FetchStatus fetch={fetch} failedText="We couldn't load your rewards." />}
    </Page>
  );
}

const styles = StyleSheet.create({
  invite: { minWidth: '50%', alignSelf: 'center' },
  jade: { backgroundColor: palette.fadedJade },
});
