import { useIsFocused } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { ButtonLink } from '#/components/elements/buttons/ButtonLink';
import { Col } from '#/components/elements/layout/Col';
import { Page } from '#/components/elements/layout/Page';
import { Row } from '#/components/elements/layout/Row';
import { CenterText } from '#/components/elements/text/CenterText';
import { HomeHeader } from '#/components/shared/HomeHeader';
import { ListStatus } from '#/components/shared/ListStatus';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { color } from '#/constants/theme';
import { DOCTOR_CHATS_TUTORIAL } from '#/constants/tutorials';
import { useConversationUpdates } from '#/hooks/useConversationUpdates';
import { useFetch } from '#/hooks/useFetch';
import { usePagedList } from '#/hooks/usePagedList';
import { trackEvent } from '#/platform/analytics';
import { navigate } from '#/routing/navigate';
import { useAppSelector } from '#/store';
import {
  fetchRecentConversations,
  get2RecentConversations,
  getRecentConversations,
} from '#/store/entities/doctorChats/conversations';
import { getMessageCount } from '#/store/entities/doctorChats/messageBalance';
import { checkCanStartSurvey } from '#/store/entities/doctorChats/survey';
import { getCurrentUser } from '#/store/entities/users/auth';
import { ConversationCard } from '../conversations/ConversationCard';
import { NoConversations } from '../conversations/NoConversations';
import { DoctorChatTutorial } from '../tutorial/DoctorChatTutorial';
import { BalanceCard } from './BalanceCard';
import { Flag } from './Flag';
import { ReturnedPayment } from './ReturnedPayment';

function RecentConversations() {
  const conversations = useAppSelector(get2RecentConversations);
  const { lastRequestAt } = useAppSelector(getRecentConversations);
  const list = usePagedList(fetchRecentConversations, {}, { lastRequestAt }, useIsFocused());
  useConversationUpdates(list.reload);

  if (conversations.length > 0) {
    return conversations.map((item) => <ConversationCard key={item.id} conversation={item} />);
  }
  return (
    <ListStatus
      isSection
      list={list}
      isEmpty
      empty={<NoConversations />}
      placeholder={lastRequestAt ? <NoConversations /> : undefined}
      failedText="We couldn't load your conversations."
    />
  );
}

function startNewConversation() {
  trackEvent('start_new_dc_conversation');
  navigate('SCREEN_CONVERSATION');
}

export function DoctorChatMain() {
  const { country = '', turtorials } = useAppSelector(getCurrentUser);
  const hasBalance = useAppSelector(getMessageCount) > 0;

  useFetch(checkCanStartSurvey, country && {}, country);

  return (
    <Col.X>
      <HomeHeader backgroundColor={color.secondaryBackground} />
      {turtorials[DOCTOR_CHATS_TUTORIAL]?.active && <DoctorChatTutorial />}
      <Page preset="scroll" py={2}>
        <ReturnedPayment />
        <BalanceCard />
        <CenterText my={5} color={color.textSecondary}>
          Chats are a great way to speak with doctors affordably and at your own time to ask a quick
          question and get help.
        </CenterText>
        <Button
          title="Start New Conversation"
          disabled={!hasBalance}
          onPress={startNewConversation}
          containerStyle={styles.start}
        />
        <Row.LR mt={5} style={styles.heading}>
          <SectionTitle isAutoWrap text="Recent Conversations" />
          <ButtonLink
            title="View more"
            fontSize={12}
            onPress={() => navigate('SCREEN_LIST_CONVERSATIONS')}
          />
        </Row.LR>
        <RecentConversations />
        <Col.C mt={2}>
          <Flag country={country} />
          <ButtonLink
            title="Help & FAQs"
            fontSize={12}
            onPress={() => navigate('SCREEN_FAQ_WEBVIEW')}
          />
        </Col.C>
      </Page>
    </Col.X>
  );
}

const styles = StyleSheet.create({
  heading: { flexWrap: 'wrap' },
  start: { width: '70%', alignSelf: 'center' },
});
