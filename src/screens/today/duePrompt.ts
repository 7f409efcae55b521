import { COMMUNITY_TOPIC_FILTER_DOCTOR_TUTORIAL, HOME_TUTORIAL_TYPE } from '#/constants/tutorials';
import { selectTutorials } from '#/store/entities/app/tutorials';
import { selectJourneys } from '#/store/entities/journeys/journeys';
import { getCurrentUser, getIsEmployee, getTracksBoth } from '#/store/entities/users/auth';
import type { RootState } from '#/store/state';

/** In order of precedence. */
const PROMPTS = ['greeting', 'checkIn', 'topicFilter', 'country', 'noMethod', 'tour'] as const;

export type PromptName = (typeof PROMPTS)[number];

/** What Today knows besides the store. */
export type PromptFlags = {
  hasGreeting: boolean;
  hasCheckIn: boolean;
  hasNoMethodNotice: boolean;
  /** Everything that the tour points at is on screen. */
  isRead: boolean;
  /** Prompts closed since Today mounted; the server may still report them as due. */
  closed: readonly PromptName[];
};

/** Saved when she puts off a method's check-in, which then isn't shown again on that day. */
export const getPutOffMark = (day: string, method?: string) => `${method} ${day}`;

function canStartTour(state: RootState) {
  const { turtorials, userAnswer, forcedCountryUpdateFlag, hasBCQuestionnaire } =
    getCurrentUser(state);
  const { isShowing, isShowingNFW } = selectTutorials(state).todayTutorial;
  const method = userAnswer?.data?.contraceptiveMethodKey;
  const hasWeek = Object.keys(selectJourneys(state).weekDaysData.calendar?.dates ?? {}).length > 0;

  if (!turtorials[HOME_TUTORIAL_TYPE]?.active || forcedCountryUpdateFlag || !hasWeek) return false;
  if (method === 'NONE' && getIsEmployee(state)) return isShowing || isShowingNFW;
  return isShowing || !hasBCQuestionnaire;
}

/** The one prompt to show over Today, if any. */
export function getDuePrompt(state: RootState, flags: PromptFlags) {
  const { turtorials, userAnswer, forcedCountryUpdateFlag } = getCurrentUser(state);
  const tracksNothing =
    userAnswer?.data?.contraceptiveMethodKey === 'NONE' && !getTracksBoth(state);
  const isDue: Record<PromptName, boolean | undefined> = {
    greeting: flags.hasGreeting,
    checkIn: flags.hasCheckIn && !userAnswer?.data?.autofill,
    topicFilter: turtorials[COMMUNITY_TOPIC_FILTER_DOCTOR_TUTORIAL]?.active,
    country: forcedCountryUpdateFlag,
    noMethod: flags.hasNoMethodNotice && tracksNothing && getIsEmployee(state),
    tour: flags.isRead && canStartTour(state),
  };
  return PROMPTS.find((name) => isDue[name] && !flags.closed.includes(name));
}
