import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Icon } from '#/components/elements/icons/Icon';
import { StatusNote } from '#/components/elements/status/StatusNote';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { FetchStatus } from '#/components/shared/FetchStatus';
import { spacing } from '#/constants/theme';
import { useBookConsultation } from '#/hooks/useBookConsultation';
import { useBusy } from '#/hooks/useBusy';
import { useFetch } from '#/hooks/useFetch';
import { useIsShortScreen } from '#/hooks/useIsShortScreen';
import { useParams } from '#/hooks/useParams';
import { trackEvent } from '#/platform/analytics';
import { showChatDialog } from '#/platform/liveChat';
import { goBack, rememberPage } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { type ActionHandlers, getButtonFilter, runAction } from '#/store/actionButtons';
import { inBackground } from '#/store/background';
import { getActionPlans, saveActionPlans } from '#/store/entities/actionPlans/actionPlans';
import { startMethodChange } from '#/store/tracking/setUp';
import { loadActionPlans, loadMonth } from '#/store/tracking/trackerRequests';
import { showLogModal } from '#/store/ui';
import { CarouselScreen } from '../CarouselScreen';
import { Tag } from '../Tag';
import { useChatWithDoctor } from '../useChatWithDoctor';
import { followRoute } from './followRoute';

/** The first step is large unless it is longer. */
const MAX_LARGE_TEXT = 100;

const GRADIENT = ['rgba(231, 236, 231, 0.6)', 'rgba(231, 236, 231, 1)'] as const;

/** One action plan: a question on each page, with the server's buttons. */
export function ActionPlanScreen() {
  const dispatch = useAppDispatch();
  const value = useParams<'SCREEN_ACTION_PLAN'>()?.value ?? '';
  const plan = useAppSelector(getActionPlans).find((candidate) => candidate.value === value);
  const isOffered = useAppSelector(getButtonFilter);
  const bookConsultation = useBookConsultation();
  const chatWithDoctor = useChatWithDoctor();
  // A plan about her method depends on the time of day.
  const fetch = useFetch(loadActionPlans, {});
  const { isBusy, run } = useBusy();
  const { questionnaire = [], endsAt = Number.POSITIVE_INFINITY } = plan ?? {};
  const [turnedTo, setIndex] = useState(0);
  // A new log may have shortened the plan.
  const index = Math.max(0, Math.min(turnedTo, questionnaire.length - 1));
  const pages = index > endsAt ? questionnaire : questionnaire.slice(0, endsAt + 1);
  const isEnlarged = useFontScale(2) > 1.1;
  const isShort = useIsShortScreen();

  const handlers: ActionHandlers = {
    SHOW_CHAT: showChatDialog,
    SHOW_LOG: ({ params }) =>
      dispatch(showLogModal({ activeTabKey: params === 'symptoms' ? 'symptoms' : 'log' })),
    CHANGE_METHOD: () => dispatch(startMethodChange()),
    NEXT({ params }) {
      const last = questionnaire.length - 1;
      if (index < last) setIndex(Math.min(Number(params) || index + 1, last));
    },
    NAVIGATE_TO: (action) => dispatch(followRoute(action, value)),
    async FORM_SUBMIT_AND_EXIT(_, { params }) {
      const isPageOpen = rememberPage();
      await dispatch(saveActionPlans({ data: { params: { type: params?.type } } }));
      // Not awaited: a slow response must not hold the screen open.
      inBackground(() => dispatch(loadMonth()));
      if (isPageOpen()) goBack();
    },
    CHAT_WITH_DOCTOR: chatWithDoctor,
    BOOK_CONSULTATION: () => bookConsultation() && trackEvent('book_consultant'),
    SET_ALARM: goBack,
    EXIT: goBack,
    otherwise: goBack,
  };

  return (
    <CarouselScreen
      label={plan?.label ?? 'Action Plan'}
      gradientColors={GRADIENT}
      index={index}
      onIndexChange={setIndex}
      status={
        <FetchStatus fetch={fetch} failedText="We couldn't load this plan.">
          <StatusNote picture="plant" text="This plan is no longer available." />
        </FetchStatus>
      }
      pages={pages.map(({ icon, question, actions }, position) => {
        const isLarge = (text: string) => text.length <= MAX_LARGE_TEXT && !isEnlarged;
        const steps = question.split('\n');
        // Where room is short, more text takes that of the pictures: the buttons stay in sight.
        const isBrief = steps.length === 1 && isLarge(question);
        const hasPictures = position === 0 && !isEnlarged && (isBrief || !isShort);
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a browser would scroll along with a page that moves after a log
          <View key={position} style={styles.page}>
            <View style={[styles.text, position > 0 && styles.centred]}>
              {hasPictures && (
                <>
                  <Icon type="image" name="logo-black" width={90} height={20} />
                  <Tag text="Action Plan" />
                </>
              )}
              {position === 0 && <Text variant="title" textAlign="center" text={plan?.label} />}
              {hasPictures && <Icon type="image" name={icon} size={60} />}
              {steps.map((step, line) => (
                <Text
                  key={step}
                  role={position === 0 || line > 0 ? 'none' : undefined}
                  variant={line === 0 && isLarge(step) ? 'title' : 'heading'}
                  weight={400}
                  textAlign="center"
                  text={step}
                />
              ))}
            </View>
            <View style={styles.buttons}>
              {actions.filter(isOffered).map((button) => (
                <Button
                  key={button.label}
                  {...(button.isSecondary
                    ? { type: 'clear' }
                    : { variant: 'primary', border: true })}
                  title={button.label}
                  loading={isBusy && button.userAction?.value === 'FORM_SUBMIT_AND_EXIT'}
                  onPress={() => run(async () => runAction(button, handlers))}
                />
              ))}
            </View>
          </View>
        );
      })}
    />
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: spacing[6] },
  text: { flexGrow: 1, alignItems: 'center', gap: spacing[5] },
  centred: { justifyContent: 'center' },
  buttons: { gap: spacing[2] },
});
