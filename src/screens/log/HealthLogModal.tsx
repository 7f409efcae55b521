import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Input } from '#/components/elements/fields/Input';
import { Col } from '#/components/elements/layout/Col';
import { DateTimeSelector } from '#/components/elements/pickers/DateTimeSelector';
import { Text } from '#/components/elements/text/Text';
import { AL_SLEEP, AL_WATER, AL_WEIGHT } from '#/constants/activityLogs';
import { color, spacing } from '#/constants/theme';
import { useBusy } from '#/hooks/useBusy';
import { useDraftId } from '#/hooks/useDraftId';
import { useAppSelector } from '#/store';
import { getViewMethodKey } from '#/store/entities/journeys/journeys';
import { addUserActivityLogMisc } from '#/store/tracking/trackingChanges';
import { formatAs, getCurrentTimeWithDate, HOUR_MINUTE_FORMAT } from '#/utils/dates';
import { LogModal } from './LogModal';
import { TrackingOnlyNote } from './TrackingOnlyNote';
import { useAddLog } from './useAddLog';

/** Sleep has no unit because it is picked as hours and minutes. */
const MEASURES = {
  [AL_WEIGHT]: { name: 'Weight', picture: 'weight', unit: 'kg' },
  [AL_SLEEP]: { name: 'Sleep', picture: 'sleep', unit: undefined },
  [AL_WATER]: { name: 'Water', picture: 'water', unit: 'l' },
} as const;
type Measure = keyof typeof MEASURES;
export const isMeasure = (code: string): code is Measure => Object.hasOwn(MEASURES, code);

type HealthLogModalProps = {
  type: Measure;
  at: string | undefined;
  isOpen: boolean;
  onClose: () => void;
};

/** Logs weight, sleep or water intake. */
export function HealthLogModal({ type, at, ...sheet }: HealthLogModalProps) {
  const { name, picture } = MEASURES[type];
  return (
    <LogModal label={name} picture={picture} {...sheet}>
      <Text variant="subheading" textAlign="center">
        {name}
      </Text>
      <HealthLogForm type={type} at={at} onClose={sheet.onClose} />
      <TrackingOnlyNote />
    </LogModal>
  );
}

/** Remounts, and so resets, each time the sheet opens. */
function HealthLogForm({ type, at, onClose }: Omit<HealthLogModalProps, 'isOpen'>) {
  const { name, unit } = MEASURES[type];
  const addLog = useAddLog();
  const { isBusy, run } = useBusy(addUserActivityLogMisc);
  const methodKey = useAppSelector(getViewMethodKey);
  const [inputValue, setInputValue] = useState('');
  const draftId = useDraftId(inputValue === '');

  async function submit() {
    const activityAt = at ?? getCurrentTimeWithDate();
    const data = { value: type, data: { inputValue }, activityAt };
    if (await addLog(data, { methodKey, draftId })) onClose();
  }

  return (
    <>
      {unit ? (
        <Input
          isBoxed
          autoFocus
          aria-label={name}
          inputMode="decimal"
          value={inputValue}
          onChangeText={setInputValue}
          rightIcon={<Text weight="semiBold">{unit}</Text>}
          renderErrorMessage={false}
        />
      ) : (
        <Col.C>
          <DateTimeSelector
            mode="timeHourMinute"
            textWrapperStyle={styles.duration}
            locale="en_GB"
            aria-label={name}
            onSelected={(duration) => setInputValue(formatAs(HOUR_MINUTE_FORMAT, duration))}
          />
        </Col.C>
      )}
      <Button
        variant="primary"
        title={`Log ${name}`}
        disabled={inputValue === ''}
        loading={isBusy}
        onPress={() => run(submit)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  duration: {
    paddingHorizontal: spacing[7],
    borderRadius: 10,
    backgroundColor: color.secondaryBackground,
  },
});
