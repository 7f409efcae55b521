import { Button, type ButtonProps } from '#/components/elements/Button';
import { useRequestState } from '#/hooks/useRequestState';
import { checkNotificationOnSubmit } from '#/store/entities/activityLogs/activityLogs';
import { addUserActivityLogMisc } from '#/store/tracking/trackingChanges';

/** Sends a log, and is busy for as long as that takes. */
export function LogButton(props: ButtonProps) {
  const isChecking = useRequestState(checkNotificationOnSubmit).loading;
  const isSaving = useRequestState(addUserActivityLogMisc).loading;
  return <Button variant="primary" loading={isChecking || isSaving} {...props} />;
}
