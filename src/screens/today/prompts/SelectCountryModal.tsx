import { useState } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { PickerSelect } from '#/components/elements/pickers/PickerSelect';
import { COUNTRY_OPTIONS } from '#/constants/countryOptions';
import { useBusy } from '#/hooks/useBusy';
import { useNotification } from '#/hooks/useNotification';
import { useAppDispatch, useAppSelector } from '#/store';
import { setIsShowTutorial } from '#/store/entities/app/tutorials';
import { getCurrentUser } from '#/store/entities/users/auth';
import {
  checkCurrentUser,
  fetchCurrentUserInfo,
  updateCurrentUser,
} from '#/store/entities/users/users';
import { requestOK } from '#/store/results';
import { PromptDialog } from './PromptDialog';
import type { PromptProps } from './types';

/** Asks the user to confirm her country of residence. */
export function SelectCountryModal({ onClose }: PromptProps) {
  const dispatch = useAppDispatch();
  const { addMessage } = useNotification();
  const user = useAppSelector(getCurrentUser);
  const [country, setCountry] = useState(user.country ?? '');
  const [isDone, setIsDone] = useState(false);
  const { isBusy, run } = useBusy();

  async function confirm() {
    const result = await dispatch(updateCurrentUser({ data: { country, updatingCountry: true } }));
    if (!requestOK(result, updateCurrentUser)) {
      dispatch(checkCurrentUser);
      return onClose();
    }
    addMessage('Success', { type: 'success' });
    dispatch(setIsShowTutorial(false));
    setIsDone(true);
  }

  async function backToHome() {
    await dispatch(fetchCurrentUserInfo());
    dispatch(setIsShowTutorial(true));
    onClose();
  }

  return isDone ? (
    <PromptDialog
      title="You are all set!"
      text={
        'If your country of residence changes in the future, you can edit this information in "Settings" at any point.'
      }
    >
      <Button title="Back to Home" loading={isBusy} onPress={() => run(backToHome)} />
    </PromptDialog>
  ) : (
    <PromptDialog
      title="Verify your country of residence"
      text="This will help us tailor your experience at Nolu."
    >
      <PickerSelect
        label="Country"
        placeholder="Select a country"
        items={COUNTRY_OPTIONS}
        value={country}
        onValueChange={setCountry}
      />
      <Button title="Confirm" disabled={!country} loading={isBusy} onPress={() => run(confirm)} />
    </PromptDialog>
  );
}
