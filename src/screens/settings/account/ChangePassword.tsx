import { Button } from '#/components/elements/buttons/Button';
import { FieldInput } from '#/components/elements/fields/FieldInput';
import { Col } from '#/components/elements/layout/Col';
import { Text } from '#/components/elements/text/Text';
import { NewPasswordField } from '#/components/shared/NewPasswordField';
import { MESSAGES } from '#/constants/messages';
import { color } from '#/constants/theme';
import { useBusy } from '#/hooks/useBusy';
import { useValidatedForm } from '#/hooks/useValidatedForm';
import { useAppDispatch } from '#/store';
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

  function handleChangePassword() {
    if (check()) run(() => dispatch(changePasswordAndLogout(inputs)));
  }

  return (
    <SettingsPage>
      <Text role="heading" variant="title" text="Change Password" />
      <Text mt={2} color={color.textSecondary} text="Use the form below to change your password" />
      {/* Password managers look for a form. */}
      <Col role="form" mt={7}>
        <FieldInput
          isPassword
          label="Current Password"
          placeholder="Enter your password"
          {...fieldOf('currentPassword')}
          onSubmitEditing={handleChangePassword}
        />
        <NewPasswordField
          minimum={MIN_LENGTH}
          label="New Password"
          placeholder="Enter your password"
          {...fieldOf('newPassword')}
          onSubmitEditing={handleChangePassword}
        />
        <NewPasswordField
          label="Confirm Password"
          placeholder="Enter your password"
          {...fieldOf('confirmPassword')}
          onSubmitEditing={handleChangePassword}
        />
        <Button
          mt={2}
          variant="primary"
          title="Submit"
          loading={isBusy}
          onPress={handleChangePassword}
        />
      </Col>
    </SettingsPage>
  );
}
