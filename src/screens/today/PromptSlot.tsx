import { type NavigationProp, useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState, useSyncExternalStore } from 'react';
import type { TourStage } from '#/components/shared/tour/useHoles';
import { CHECK_IN, REFERRAL_GREETING } from '#/constants/notifications';
import { CHECK_IN_PUT_OFF, SHOW_NOTIFICATION_NO_METHOD_NFW } from '#/constants/storageKeys';
import { useChunk } from '#/hooks/useChunk';
import { useParams } from '#/hooks/useParams';
import { useToday } from '#/hooks/useToday';
import { liveChatScreen } from '#/platform/liveChat';
import { savedValues } from '#/platform/savedValues';
import { useAfterPaint } from '#/platform/scheduling';
import type { RouteParams } from '#/routing/routes';
import { useAppSelector } from '#/store';
import { attempt } from '#/store/attempt';
import { getCurrentUser } from '#/store/entities/users/auth';
import { getIsLogOpen } from '#/store/ui';
import { getDuePrompt, getPutOffMark, type PromptName } from './duePrompt';

const loadPrompts = () => import('./prompts/TodayPrompt');

type PromptSlotProps = Pick<TourStage, 'scrollRef'> & { hasStatus: boolean };

/** Shows at most one prompt or the tour, and only while Today is in front. */
export function PromptSlot({ scrollRef, hasStatus }: PromptSlotProps) {
  // The tour needs the zones of the page's lower part.
  const isRead = useAfterPaint(hasStatus);
  const navigation = useNavigation<NavigationProp<RouteParams, 'SCREEN_TODAY'>>();
  const mode = useParams<'SCREEN_TODAY'>()?.mode;
  const isFocused = useIsFocused();
  const { isOpen: isChatting } = useSyncExternalStore(liveChatScreen.subscribe, liveChatScreen.get);
  const isCovered = useAppSelector(
    (state) => isChatting || getIsLogOpen(state) || state.ui.isShowGuidelineOverlay,
  );
  const { hasBCQuestionnaire, userAnswer } = useAppSelector(getCurrentUser);
  const method = userAnswer?.data?.contraceptiveMethodKey;
  const putOffMark = getPutOffMark(useToday(), method);
  const [hasCheckIn, setHasCheckIn] = useState(hasBCQuestionnaire);
  const [hasNoMethodNotice, setHasNoMethodNotice] = useState(false);
  const [closed, setClosed] = useState<PromptName[]>([]);

  // Saving clears `hasBCQuestionnaire`, but the check-in stays for its last step.
  useEffect(() => {
    if (!hasBCQuestionnaire) return;
    setHasCheckIn(true);
    attempt('reading whether she has put it off', async () => {
      if ((await savedValues.get(CHECK_IN_PUT_OFF)) === putOffMark) setHasCheckIn(false);
    });
  }, [hasBCQuestionnaire, putOffMark]);
  useEffect(() => {
    attempt('reading the no-method flag', async () => {
      if (await savedValues.get(SHOW_NOTIFICATION_NO_METHOD_NFW)) setHasNoMethodNotice(true);
    });
  }, []);

  const name = useAppSelector((state) =>
    getDuePrompt(state, {
      hasGreeting: mode === REFERRAL_GREETING,
      hasCheckIn: hasCheckIn || mode === CHECK_IN,
      hasNoMethodNotice,
      isRead,
      closed,
    }),
  );
  const { code: prompts } = useChunk(loadPrompts, name !== undefined && isFocused && !isCovered);
  if (!name || !prompts) return null;

  const close = () => {
    if (name === 'greeting' || name === 'checkIn') navigation.setParams({ mode: undefined });
    else setClosed((names) => [...names, name]);
    if (name === 'checkIn') setHasCheckIn(false);
  };
  return <prompts.TodayPrompt name={name} scrollRef={scrollRef} onClose={close} />;
}
