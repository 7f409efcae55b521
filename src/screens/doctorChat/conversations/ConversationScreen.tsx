import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { buyMoreMessages } from '#/components/shared/chat/buyMoreMessages';
import { Chat } from '#/components/shared/chat/Chat';
import { useConversation } from '#/components/shared/chat/useConversation';
import { GET_MORE_MESSAGES, MEDICAL_TEAM_NAME } from '#/constants/doctorChat';
import { useFetch } from '#/hooks/useFetch';
import { useParams } from '#/hooks/useParams';
import { useRequestState } from '#/hooks/useRequestState';
import { useAppSelector } from '#/store';
import {
  fetchMessageBalance,
  getIsBalanceKnown,
  getMessageCount,
} from '#/store/entities/doctorChats/messageBalance';
import { addMessageMisc } from '#/store/entities/doctorChats/messages';
import { checkCanStartSurvey } from '#/store/entities/doctorChats/survey';
import { getCurrentUser } from '#/store/entities/users/auth';

const WELCOME =
  'Hi there! Submit your question here and one of our doctors will get back to you in 24 hours or less with an answer. Make sure to type your question in full below, as you will not be able to edit it once it has been submitted. ';
const START_LABEL = 'Start New Conversation: 1 Message';

export function ConversationScreen() {
  const navigation = useNavigation();
  const countryCode = useParams<'SCREEN_CONVERSATION'>()?.countryCode;
  const chat = useConversation(addMessageMisc);
  const { country } = useAppSelector(getCurrentUser);
  const isBalanceKnown = useAppSelector(getIsBalanceKnown);
  const hasNone = useAppSelector(getMessageCount) === 0 && isBalanceKnown;
  // A message whose response was lost may be the one that used up her balance.
  const mustBuy = hasNone && !chat.draft.unanswered;
  const balanceRequest = useRequestState(fetchMessageBalance);
  const surveyRequest = useRequestState(checkCanStartSurvey);
  const isOtherCountry = Boolean(countryCode) && countryCode !== country;

  const title = chat.conversation?.doctor?.name ?? MEDICAL_TEAM_NAME;
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);

  // A link or a notification leads here without passing the home, which loads the balance.
  const isDue = Boolean(countryCode) || !isBalanceKnown;
  const balance = useFetch(fetchMessageBalance, isDue && {}, countryCode);
  const survey = useFetch(checkCanStartSurvey, isDue && {}, countryCode);

  function getSendLabel() {
    if (isOtherCountry) return START_LABEL;
    if (mustBuy) return 'Buy More Messages';
    return chat.conversationId ? 'Submit Follow-up Qn: 1 Message' : START_LABEL;
  }

  const onSend = (text: string) =>
    mustBuy || text === GET_MORE_MESSAGES ? buyMoreMessages() : chat.send({ message: { text } });

  // She may well have messages left, so she is not sent to buy more.
  const hasBalanceFailed = !isBalanceKnown && balanceRequest.loading === false;
  const composer = hasBalanceFailed
    ? {
        sendLabel: 'Try again',
        onSend() {
          balance.retry();
          survey.retry();
        },
        lockedText: chat.draft.text || "We couldn't load your balance.",
      }
    : {
        sendLabel: getSendLabel(),
        onSend,
        lockedText: mustBuy ? chat.draft.text : undefined,
        isSendDisabled: isOtherCountry,
      };

  return (
    <Chat
      chat={chat}
      greeting={WELCOME}
      hasNamesInside
      toolbar={{
        ...composer,
        isLoading: balanceRequest.loading || surveyRequest.loading,
      }}
    />
  );
}
