import { useState } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { FieldInput } from '#/components/elements/fields/FieldInput';
import { BirthDateField } from '#/components/shared/BirthDateField';
import { useNotification } from '#/hooks/useNotification';
import { useRequestState } from '#/hooks/useRequestState';
import { navigate, rememberPage } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  addUserTelehealth,
  selectUserTelehealths,
  setTeleHealthData,
} from '#/store/entities/telehealth/userTelehealths';
import { getCurrentUser } from '#/store/entities/users/auth';
import { requestOK } from '#/store/results';
import { isUnderAge } from '#/utils/dates';
import { IntroPage } from './IntroPage';
import { initialBirthDate } from './initialBirthDate';
import { resetToTelehealthRoute } from './resetToTelehealthRoute';

/** Confirms name and birth date before joining. No flow opens it at present. */
export function TelehealthIntroSuccess() {
  const dispatch = useAppDispatch();
  const user = useAppSelector(getCurrentUser);
  const { postData } = useAppSelector(selectUserTelehealths);
  const { loading } = useRequestState(addUserTelehealth);
  const { addMessage } = useNotification();
  const [fullName, setFullName] = useState(user.name ?? '');
  const [dayOfBirth, setDayOfBirth] = useState(initialBirthDate(user));

  async function submit() {
    dispatch(setTeleHealthData({ key: 'fullName', value: fullName }));
    dispatch(setTeleHealthData({ key: 'dayOfBirth', value: dayOfBirth }));
    if (!fullName.trim()) return addMessage('Please fill out all the fields!');
    if (isUnderAge(dayOfBirth)) return navigate('SCREEN_TELEHEALTH_INTRODUCTION_UNDERAGE');

    const isPageOpen = rememberPage();
    const data = { ...postData, fullName, dayOfBirth, isChecked: true };
    const result = await dispatch(addUserTelehealth({ data }));
    if (requestOK(result, addUserTelehealth) && isPageOpen()) dispatch(resetToTelehealthRoute());
  }

  return (
    <IntroPage
      picture="earth-alarm"
      title="Good News!"
      paragraphs={[
        'Our telehealth services are available in your country. Please confirm your details before we can proceed.',
      ]}
      footer={
        <Button title="Get Started" disabled={!fullName} loading={loading} onPress={submit} />
      }
    >
      <FieldInput
        label="Full Name"
        placeholder="Insert full name"
        autoCapitalize="none"
        value={fullName}
        onChangeText={setFullName}
      />
      <BirthDateField value={dayOfBirth} onChange={setDayOfBirth} />
    </IntroPage>
  );
}
