import { TRACK_VALUES } from '#/constants/trackers';
import type { SetupAnswers, SetupRecord } from '#/records/questionnaires';
import type { TrackingAnswers } from '#/records/users';

const { PERIOD, CONTRACEPTION } = TRACK_VALUES;

export type Track = typeof PERIOD | typeof CONTRACEPTION;

type Questions = {
  firstQuestion: 'SCREEN_QUESTIONNAIRE_3' | 'SCREEN_LAST_PERIOD_QUESTIONNAIRE';
  isCombinationTracking: boolean;
  answers: SetupAnswers;
};

/** Her saved answers are enough for a record, or she is asked for what is missing. */
type TrackerChange = { record: SetupRecord } | Questions;

export function currentTrack({ contraceptiveMethodKey }: TrackingAnswers = {}) {
  if (!contraceptiveMethodKey) return undefined;
  return contraceptiveMethodKey === PERIOD ? PERIOD : CONTRACEPTION;
}

export function activeTracks(saved: TrackingAnswers = {}): Track[] {
  const track = currentTrack(saved);
  if (saved.hasPeriodTracker) return [PERIOD, CONTRACEPTION];
  return track ? [track] : [];
}

const saveAtOnce = (data: SetupAnswers): TrackerChange => ({
  record: {
    contraceptiveMethodKey: data.contraceptiveMethodKey ?? '',
    isChangedMethod: false,
    data: { answers: {}, autofill: false, ...data },
  },
});

const askMethod = (answers: SetupAnswers, isCombinationTracking = false): Questions => ({
  firstQuestion: 'SCREEN_QUESTIONNAIRE_3',
  isCombinationTracking,
  answers,
});

const askPeriods = (answers: SetupAnswers, isCombinationTracking = false): Questions => ({
  firstQuestion: 'SCREEN_LAST_PERIOD_QUESTIONNAIRE',
  isCombinationTracking,
  answers: { ...answers, periodTracker: { contraceptiveMethodKey: PERIOD } },
});

/** Works out how to get from what she tracks now to the one or two tracks that she chose. */
export function planTrackerChange(chosen: Track[], saved: TrackingAnswers = {}): TrackerChange {
  const { hasPeriodTracker: tracksBoth, periodTracker: history = {}, ...method } = saved;
  const hasHistory = Object.keys(history).length > 0;
  const periodTracker = { ...history, contraceptiveMethodKey: PERIOD };

  if (!chosen.includes(CONTRACEPTION)) {
    if (!tracksBoth && !hasHistory) return askPeriods({ contraceptiveMethodKey: PERIOD });
    const { duration, startDate } = history;
    return saveAtOnce({ contraceptiveMethodKey: PERIOD, duration, startDate, periodTracker });
  }
  if (!chosen.includes(PERIOD)) {
    return tracksBoth ? saveAtOnce({ ...method, autofill: false }) : askMethod({});
  }
  if (currentTrack(saved) !== CONTRACEPTION) return askMethod({ keepBoth: true }, !hasHistory);
  return hasHistory
    ? saveAtOnce({ ...method, periodTracker, keepBoth: true })
    : askPeriods({ ...method, keepBoth: true }, true);
}
