import { View } from 'react-native';
import { CycleProgress } from '#/components/shared/CycleProgress';
import { RetryLoad } from '#/components/shared/RetryLoad';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { CONTRACEPTIVE_METHOD_INFO, isPill } from '#/constants/methods';
import { useContMethodKey } from '#/hooks/useContMethodKey';
import { useAppSelector } from '#/store';
import { getShowsPeriods, selectJourneys } from '#/store/entities/journeys/journeys';
import { loadProgress } from '#/store/tracking/trackerRequests';

/** Progress through the current pack or cycle, for methods that have one. */
export function CurrentCycle() {
  const showsPeriods = useAppSelector(getShowsPeriods);
  const method = useContMethodKey();
  const { current, total } = useAppSelector((state) => selectJourneys(state).progress);

  const ownTitle = isPill(method) ? 'Current Pill Cycle' : 'Current Cycle';
  const hasPack = method && !CONTRACEPTIVE_METHOD_INFO[method]?.progressBarInvisible;
  if (!showsPeriods && !hasPack) return null;
  return (
    <View>
      <SectionTitle>{showsPeriods ? 'Current Period Cycle' : ownTitle}</SectionTitle>
      <CycleProgress day={current} total={total} isAboutPeriods={showsPeriods} />
      <RetryLoad load={loadProgress} what="your progress" />
    </View>
  );
}
