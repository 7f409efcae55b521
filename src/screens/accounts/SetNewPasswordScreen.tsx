import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/components/elements/buttons/Button';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { NewPasswordField } from '#/components/shared/NewPasswordField';
import { SHOW_NOTIFICATION_NO_METHOD_NFW } from '#/constants/storageKeys';
import { color, palette } from '#/constants/theme';
import { useDraftId } from '#/hooks/useDraftId';
import { useRequestState } from '#/hooks/useRequestState';
import { useValidatedForm } from '#/hooks/useValidatedForm';
import { headerHeight } from '#/platform/device';
import { savedValues } from '#/platform/savedValues';
import { navigateWhenReady } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { attempt } from '#/store/attempt';
import { setCurrentUser } from '#/store/entities/users/auth';
import { logout } from '#/store/entities/users/logout';
import { setPassword } from '#/store/entities/users/users';
import { requestOK } from '#/store/results';
import { PASSWORD_FORMAT } from '#/utils/validation';
import { FormPage } from './FormPage';
import { PASSWORD_LENGTH } from './rules';

const BACK_SIZE = 35;

/** Makes an employee replace a temporary password before anything else. */
export function SetNewPasswordScreen() {
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const { token, wpToken } = useAppSelector(({ auth }) => auth);
  const { loading } = useRequestState(setPassword);
  const { inputs, fieldOf, check } = useValidatedForm(
    { password: '', confirmPassword: '' },
    {
      password: { presence: true, length: PASSWORD_LENGTH },
      confirmPassword: {
        presence: true,
        equality: 'password',
        length: PASSWORD_LENGTH,
        format: PASSWORD_FORMAT,
      },
    },
    { hasPagination: false },
  );
  const isFilled = Boolean(inputs.password && inputs.confirmPassword);
  // After a lost response she may choose another one.
  const draftId = useDraftId(false);

  async function handleProceed() {
    if (!isFilled || loading || !check()) return;
    const saved = await dispatch(setPassword({ data: inputs, draftId }));
    if (!requestOK(saved, setPassword)) return;
    attempt('saving the no-method notice', () =>
      savedValues.set(SHOW_NOTIFICATION_NO_METHOD_NFW, true),
    );
    // The root navigator then moves on automatically.
    dispatch(setCurrentUser({ user: { needChangeNewPassword: false }, token, wpToken }));
  }

  async function handleBack() {
    await dispatch(logout());
    navigateWhenReady('SCREEN_SIGN_IN');
  }

  return (
    <Col.X>
      <Row.LR
        style={[styles.header, { height: insets.top + headerHeight, paddingTop: insets.top }]}
      >
        <Icon
          name="chevron-back"
          size={BACK_SIZE}
          color={color.primary}
          aria-label="Back"
          onPress={handleBack}
        />
        <Icon type="image" name="logo-black" width={70} height={20} />
        <View style={{ width: BACK_SIZE }} />
      </Row.LR>
      <FormPage
        title="Set new password"
        subtitle="To protect your account, please set a new password."
        onSubmit={handleProceed}
      >
        <NewPasswordField
          minimum={PASSWORD_LENGTH.minimum}
          label="Password"
          {...fieldOf('password')}
        />
        <NewPasswordField
          label="Confirm password"
          placeholder="Enter your confirm password"
          {...fieldOf('confirmPassword')}
        />
        <Button
          mt={4}
          title="Proceed"
          variant="primary"
          disabled={!isFilled}
          loading={loading}
          onPress={handleProceed}
        />
      </FormPage>
    </Col.X>
  );
}

const styles = StyleSheet.create({
  header: { backgroundColor: palette.white },
});
