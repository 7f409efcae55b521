import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Card } from '#/components/elements/cards/Card';
import { FieldInput } from '#/components/elements/fields/FieldInput';
import { Row } from '#/components/elements/layout/Row';
import { BirthDateField } from '#/components/shared/BirthDateField';
import { chooseIdType } from '#/components/shared/photo/chooseIdType';
import { PhotoButtons } from '#/components/shared/photo/PhotoButtons';
import { NRIC_LENGTH, PHOTO_ID_TYPE, PHOTO_ID_TYPE_DATA } from '#/constants/formOptions';
import { MESSAGES } from '#/constants/messages';
import { spacing } from '#/constants/theme';
import { useAskToLeave } from '#/hooks/useAskToLeave';
import { useInput } from '#/hooks/useInput';
import { useNotification } from '#/hooks/useNotification';
import { useRequestState } from '#/hooks/useRequestState';
import { trackEvent } from '#/platform/analytics';
import { useAppDispatch, useAppSelector } from '#/store';
import { inBackground } from '#/store/background';
import { getCurrentUser } from '#/store/entities/users/auth';
import { updateCurrentUser } from '#/store/entities/users/users';
import { requestOK } from '#/store/results';
import { uploadFileToServer } from '#/store/uploads';
import { refreshTelehealth } from '../refreshTelehealth';
import { SettingsPage } from '../SettingsPage';
import { UserHeader } from '../UserHeader';
import {
  canSavePersonalForm,
  isPersonalFormChanged,
  type PersonalForm,
  toPersonalBody,
  toPersonalForm,
} from './personalForm';
import { SelectField } from './SelectField';

export function PersonalScreen() {
  const dispatch = useAppDispatch();
  const user = useAppSelector(getCurrentUser);
  const { addMessage } = useNotification();
  const { loading: isSaving } = useRequestState(updateCurrentUser);
  const { loading: isUploading } = useRequestState(uploadFileToServer);
  const savedForm = toPersonalForm(user);
  const [addedUrl, setAddedUrl] = useState<string>();
  const {
    inputs: form,
    setInputs,
    validation,
  } = useInput(savedForm, {
    rules: { firstName: { presence: true }, lastName: { presence: true } },
    hasPagination: false,
    realtimeCheckError: true,
  });

  useAskToLeave(isPersonalFormChanged(form, user) && !isSaving);

  const field = (name: keyof PersonalForm) => ({
    value: form[name],
    onChangeText: (text: string) => setInputs({ [name]: text }),
    errorMessage: validation.errors?.[name]?.[0],
  });

  async function handleUpdateInfo() {
    Keyboard.dismiss();
    if (validation.getErrors()) return;
    const saved = await dispatch(updateCurrentUser({ data: toPersonalBody(form, user) }));
    if (!requestOK(saved, updateCurrentUser)) return;
    addMessage(MESSAGES.PersonalScreen.success, { type: 'success' });
    trackEvent('update_user_information');
    inBackground(() => dispatch(refreshTelehealth));
  }

  return (
    <SettingsPage>
      <UserHeader />
      <Card pt={5} pb={0} mb={5}>
        <Row style={styles.names}>
          <FieldInput
            isRequired
            label="First Name"
            placeholder="First Name"
            autoComplete="given-name"
            containerStyle={styles.name}
            {...field('firstName')}
          />
          <FieldInput
            isRequired
            label="Last Name"
            placeholder="Last Name"
            autoComplete="family-name"
            containerStyle={styles.name}
            {...field('lastName')}
          />
        </Row>
        <FieldInput label="Preferred Name" {...field('preferredName')} />
        <FieldInput
          label="Phone Number"
          keyboardType="phone-pad"
          autoComplete="tel"
          {...field('phoneNumber')}
        />
        <FieldInput label="Email" keyboardType="email-address" disabled {...field('email')} />
        <BirthDateField value={form.birthDate} onChange={(birthDate) => setInputs({ birthDate })} />
        <FieldInput label="Drug Allergies" {...field('drugAllergies')} />
      </Card>
      <Card pt={5} pb={0} mb={5}>
        <SelectField
          label="Photo ID Type"
          placeholder="Select a photo ID type"
          items={PHOTO_ID_TYPE_DATA}
          value={form.photoIDType}
          onChange={(photoIDType) =>
            setInputs(chooseIdType(photoIDType, form, savedForm, 'photoIDNumber', 'photoIDImage'))
          }
        />
        <FieldInput
          label="ID Number"
          autoCapitalize="characters"
          autoCorrect={false}
          maxLength={form.photoIDType === PHOTO_ID_TYPE.NRIC ? NRIC_LENGTH : undefined}
          {...field('photoIDNumber')}
        />
      </Card>
      <PhotoButtons
        viewTitle="View Photo ID"
        uploadTitle="Upload New ID"
        module="PHOTO_ID"
        photoUrl={
          form.photoIDImage &&
          (form.photoIDImage === user.photoIDImage ? user.photoIDUrl : addedUrl)
        }
        onImageUploaded={(url, photoIDImage) => {
          setAddedUrl(url);
          setInputs({ photoIDImage });
        }}
      />
      <Button
        mt={4}
        variant="primary"
        title="Save"
        loading={isSaving || isUploading}
        disabled={Boolean(validation.errors) || !canSavePersonalForm(form, user)}
        onPress={handleUpdateInfo}
      />
    </SettingsPage>
  );
}

const styles = StyleSheet.create({ names: { gap: spacing[4] }, name: { flex: 1 } });
