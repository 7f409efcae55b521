import { Tour } from '#/components/shared/tour/Tour';
import type { TourStage, TourStep } from '#/components/shared/tour/useHoles';
import { JOURNEY_TUTORIAL_TYPE } from '#/constants/tutorials';
import { useAppSelector } from '#/store';
import { getShowsPeriods } from '#/store/entities/journeys/journeys';

const TRACK_PERIODS = 'Track your periods and get information about your current and past cycles';
const TRACK_CONTRACEPTIVE = 'Track your contraceptive journey and get information on your progress';

const stepsWith = (text: string): TourStep[] => [
  { text, cutouts: [{ zone: 'calendar', shape: 'box' }] },
  { text: TRACK_CONTRACEPTIVE, cutouts: [{ zone: 'chart', shape: 'box' }] },
  { text, cutouts: [{ zone: 'journey', shape: 'box', padding: 10 }] },
];

const PERIOD_STEPS = stepsWith(TRACK_PERIODS);
const METHOD_STEPS = stepsWith(TRACK_CONTRACEPTIVE);

export function JourneyTour(props: Pick<TourStage, 'scrollRef'> & { onClose: () => void }) {
  const showsPeriods = useAppSelector(getShowsPeriods);
  return (
    <Tour
      {...props}
      label="Tour of Journey"
      type={JOURNEY_TUTORIAL_TYPE}
      steps={showsPeriods ? PERIOD_STEPS : METHOD_STEPS}
      topZone="journey top"
    />
  );
}
