import { useState } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { CloseRow } from '#/components/elements/buttons/CloseRow';
import { Col } from '#/components/elements/layout/Col';
import { BottomSheet } from '#/components/elements/overlays/BottomSheet';
import { DateTimeSelector } from '#/components/elements/pickers/DateTimeSelector';
import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';
import { TRACK_VALUES } from '#/constants/trackers';
import { useRequestState } from '#/hooks/useRequestState';
import { trackEvent } from '#/platform/analytics';
import type { ActivityLog } from '#/records/activityLogs';
import { useAppDispatch } from '#/store';
import { requestOK } from '#/store/results';
import { updateUserActivityLogMisc } from '#/store/tracking/trackingChanges';

const PERIOD = {
  title: 'When was the 1st day of your current period cycle?',
  hint: 'Your period prediction is only as accurate as the information that you submit. Therefore, to benefit the most from this feature, please make sure to indicate the start of your period  correctly',
};
const PACK = {
  title: 'When did you start your current pack?',
  hint: 'Your protection status is only as accurate as the information that you submit. Therefore to benefit the most from this feature, please make sure to indicate the start day of your existing contraception method correctly',
};

type EditLogModalProps = {
  log: ActivityLog;
  isOpen: boolean;
  onClose: () => void;
  onMoved: () => void;
  onDelete: (log: ActivityLog) => void;
};

/** Edits the start date of a pack or period, or deletes the log. */
export const EditLogModal = ({ isOpen, ...form }: EditLogModalProps) => (
  <BottomSheet
    label="First day"
    header={<CloseRow px="screen" onPress={form.onClose} />}
    isOpen={isOpen}
    onClose={form.onClose}
  >
    <StartForm {...form} />
  </BottomSheet>
);

function StartForm({ log, onClose, onMoved, onDelete }: Omit<EditLogModalProps, 'isOpen'>) {
  const dispatch = useAppDispatch();
  const { loading } = useRequestState(updateUserActivityLogMisc);
  const [activityAt, setActivityAt] = useState(log.activityAt);
  const { title, hint } = log.contraceptiveMethodKey === TRACK_VALUES.PERIOD ? PERIOD : PACK;

  const save = async () => {
    const change = { activityLogId: log.id, data: { note: log.note ?? '', activityAt } };
    const saved = await dispatch(updateUserActivityLogMisc(change));
    if (!requestOK(saved, updateUserActivityLogMisc)) return;
    trackEvent('click_activityHistory_editStartedNewPack');
    onClose();
    onMoved();
  };

  return (
    <Col px="screen">
      <Text variant="heading" textAlign="center">
        {title}
      </Text>
      <Text variant="small" textAlign="center" color={color.textSecondary} mt={3}>
        {hint}
      </Text>
      <DateTimeSelector
        mode="datetime"
        variant="inline"
        aria-label="First day"
        defaultValue={activityAt}
        maximumDate={new Date()}
        onSelected={(picked) => setActivityAt(picked.toISOString())}
        my={5}
      />
      <Button title="Submit" loading={loading} onPress={save} />
      <Button
        type="outline"
        title="Delete this log"
        disabled={loading}
        onPress={() => {
          onClose();
          onDelete(log);
        }}
        mt={3}
        // Not where a list's "Edit" is, as a second press there must not delete.
        containerStyle={{ alignSelf: 'flex-start', maxWidth: '45%' }}
      />
    </Col>
  );
}
