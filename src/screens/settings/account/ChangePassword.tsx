import { Button } from '#/components/elements/buttons/Button';
import { FieldInput } from '#/components/elements/fields/FieldInput';
import { Form } from '#/components/elements/fields/Form';
import { Text } from '#/components/elements/text/Text';
import { NewPasswordField } from '#/components/shared/NewPasswordField';
import { MESSAGES } from '#/constants/messages';
import { color, spacing } from '#/constants/theme';
import { useAskToLeave } from '#/hooks/useAskToLeave';
import { useBusy } from '#/hooks/useBusy';
import { useValidatedForm } from '#/hooks/useValidatedForm';
import { useAppDispatch } from '#/store';
import { eliminateAllSpaces } from '#/utils/text';
import { PASSWORD_FORMAT, type Rules } from '#/utils/validation';
import { SettingsPage } from '../SettingsPage';
import { changePasswordAndLogout } from './accountFlows';

const MIN_LENGTH = 8;
const EMPTY = { currentPassword: '', newPassword: '', confirmPassword: '' };

const RULES: Rules<typeof EMPTY> = {
  currentPassword: { presence: true },
  newPassword: { presence: true, length: { minimum: MIN_LENGTH }, format: PASSWORD_FORMAT },
  confirmPassword: (value, { newPassword }) =>
    value === newPassword
      ? { presence: true }
      : {
          equality: { attribute: 'newPassword', message: `^${MESSAGES.ChangePassword.errorMatch}` },
        },
};

export function ChangePassword() {
  const dispatch = useAppDispatch();
  const { inputs, fieldOf, check } = useValidatedForm(EMPTY, RULES);
  const { isBusy, run } = useBusy();
  // A browser may have filled in the current password.
  useAskToLeave(inputs.newPassword !== '' && !isBusy);

  function handleChangePassword() {
    if (!check()) return;
    // Sign-up strips spaces, so the saved password has none.
    const currentPassword = eliminateAllSpaces(inputs.currentPassword);
    run(() => dispatch(changePasswordAndLogout({ ...inputs, currentPassword })));
  }

  return (
    <SettingsPage>
      <Text role="heading" variant="title" text="Change Password" />
      <Text mt={2} color={color.textSecondary} text="Use the form below to change your password" />
      <Form onSubmit={handleChangePassword} style={{ marginTop: spacing[7] }}>
        <FieldInput isPassword label="Current Password" {...fieldOf('currentPassword')} />
        <NewPasswordField
          keepsSpaces
          minimum={MIN_LENGTH}
          label="New Password"
          {...fieldOf('newPassword')}
        />
        <NewPasswordField keepsSpaces label="Confirm Password" {...fieldOf('confirmPassword')} />
        <Button
          mt={2}
          variant="primary"
          title="Submit"
          loading={isBusy}
          onPress={handleChangePassword}
        />
      </Form>
    </SettingsPage>
  );
}
