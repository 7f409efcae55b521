import { Button } from '#/components/elements/buttons/Button';
import { Col } from '#/components/elements/layout/Col';
import { RetryLoad } from '#/components/shared/RetryLoad';
import { spacing } from '#/constants/theme';
import { navigate } from '#/routing/navigate';
import { useAppSelector } from '#/store';
import { getJourneyCycleHistorys } from '#/store/entities/cycles/cycles';
import { loadCycles } from '#/store/tracking/trackerRequests';
import { CycleLengthChart } from './CycleLengthChart';

/** The cycle chart and a link to all cycles, once one cycle is complete. */
export function CycleLengths() {
  const { data } = useAppSelector(getJourneyCycleHistorys);
  if (data.length === 0) {
    return <RetryLoad load={loadCycles} what="your cycles" />;
  }
  return (
    <Col style={{ gap: spacing[4] }}>
      <CycleLengthChart data={data} />
      <Button
        type="outline"
        title="View / edit cycle history"
        onPress={() => navigate('STACK_CYCLE_HISTORY')}
      />
    </Col>
  );
}
