import { Button } from '#/components/elements/buttons/Button';
import { SHOW_NOTIFICATION_NO_METHOD_NFW } from '#/constants/storageKeys';
import { savedValues } from '#/platform/savedValues';
import { navigate } from '#/routing/navigate';
import { attempt } from '#/store/attempt';
import { PromptDialog } from './PromptDialog';
import type { PromptProps } from './types';

/** Leads an employee who tracks nothing to the choice of trackers. */
export function NotificationNoMethodModal({ onClose }: PromptProps) {
  function handleGoToTracker() {
    attempt('clearing the no-method flag', () =>
      savedValues.set(SHOW_NOTIFICATION_NO_METHOD_NFW, false),
    );
    onClose();
    navigate('SCREEN_PERIOD_BC_TRACK');
  }

  return (
    <PromptDialog title="No tracking method" text="Please choose option(s) you would like to track">
      <Button title="Continue" onPress={handleGoToTracker} />
    </PromptDialog>
  );
}
