import { useState } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { EmailField } from '#/components/elements/fields/EmailField';
import { Field } from '#/components/elements/fields/Field';
import { FieldInput } from '#/components/elements/fields/FieldInput';
import { Row } from '#/components/elements/layout/Row';
import { PickerSelect } from '#/components/elements/pickers/PickerSelect';
import { AppVersion } from '#/components/shared/AppVersion';
import { BirthDateField } from '#/components/shared/BirthDateField';
import { LegalCheckRow } from '#/components/shared/legal/LegalCheckRow';
import { NewPasswordField } from '#/components/shared/NewPasswordField';
import { COUNTRY_OPTIONS } from '#/constants/countryOptions';
import { MESSAGES } from '#/constants/messages';
import { useDraftId } from '#/hooks/useDraftId';
import { useParams } from '#/hooks/useParams';
import { useRequestState } from '#/hooks/useRequestState';
import { useValidatedForm } from '#/hooks/useValidatedForm';
import { trackUserSignUp } from '#/platform/analytics';
import { trackCustomAttributesDateTimeMoE, trackSimpleEvent } from '#/platform/marketing';
import { navigate, rememberPage, resetToSignIn } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { getCurrentUser, setNeedUpdateProfile } from '#/store/entities/users/auth';
import { checkUser, register } from '#/store/entities/users/authRequests';
import { updateCurrentUser } from '#/store/entities/users/users';
import { requestOK } from '#/store/results';
import { notify } from '#/store/ui';
import { EMAIL_RULES, PASSWORD_FORMAT, type Rules } from '#/utils/validation';
import { EmailNoluForWorkModal } from './EmailNoluForWorkModal';
import { EmailVerificationModal } from './EmailVerificationModal';
import { FormPage } from './FormPage';
import { PASSWORD_LENGTH } from './rules';

type SignUpForm = {
  email: string;
  firstName: string;
  lastName: string;
  birthDate?: string;
  country: string;
  password?: string;
  confirmPassword?: string;
};

const PASSWORD_RULES: Rules<SignUpForm> = {
  password: { presence: true, length: PASSWORD_LENGTH, format: PASSWORD_FORMAT },
  confirmPassword: { equality: 'password' },
};

/** Errors are listed in this order. */
const rulesFor = (hasPassword: boolean): Rules<SignUpForm> => ({
  email: EMAIL_RULES,
  ...(hasPassword && PASSWORD_RULES),
  firstName: { presence: true },
  lastName: { presence: true },
  birthDate: { presence: true },
  country: { presence: true },
});

/** Creates an account, or completes an existing account's profile. */
export function SignUpScreen() {
  const dispatch = useAppDispatch();
  const params = useParams<'SCREEN_SIGN_UP'>();
  const isNew = !params?.isUpdateProfile;
  const user = useAppSelector(getCurrentUser);
  const isChecking = useRequestState(checkUser).loading;
  const isRegistering = useRequestState(register).loading;
  const isUpdating = useRequestState(updateCurrentUser).loading;
  const isBusy = isChecking || isRegistering || isUpdating;

  const { inputs, setInputs, errorOf, fieldOf, check } = useValidatedForm<SignUpForm>(
    {
      email: params?.email || user.email,
      firstName: user.firstName ?? '',
      lastName: user.lastName ?? '',
      birthDate: user.birthDate,
      country: user.country ?? '',
    },
    rulesFor(isNew),
  );
  // After a lost response she may correct it.
  const draftId = useDraftId(false);
  const [hasAgreed, setHasAgreed] = useState(false);
  const [isForWork, setIsForWork] = useState(false);

  async function completeProfile() {
    const saved = await dispatch(
      updateCurrentUser({ data: { ...inputs, firstUpdateFlag: true, isCompletedUpdate: true } }),
    );
    if (requestOK(saved, updateCurrentUser)) dispatch(setNeedUpdateProfile(false));
  }

  async function createAccount() {
    const isPageOpen = rememberPage();
    const checked = await dispatch(checkUser({ data: { email: inputs.email } }));
    if (!requestOK(checked, checkUser)) return;
    if (checked.payload.is_employee) {
      setIsForWork(true);
      return;
    }
    const data = { ...inputs, firstUpdateFlag: true };
    const registered = await dispatch(register({ data, draftId }));
    if (!requestOK(registered, register)) return;
    trackUserSignUp();
    if (isPageOpen()) navigate('SCREEN_SIGN_UP_SUCCESS', { email: inputs.email });
    else dispatch(notify({ message: MESSAGES.SignUp.complete, type: 'success' }));
    const wasUnknown = Object.keys(checked.payload).length === 0;
    if (wasUnknown) trackCustomAttributesDateTimeMoE('SIGN_UP');
  }

  function handleSignUp() {
    if (!hasAgreed || isBusy) return;
    trackCustomAttributesDateTimeMoE('SIGNED_UP_CLICKED');
    trackSimpleEvent('User_Sign up_Clicked');
    if (!check()) return;
    if (isNew) createAccount();
    else completeProfile();
  }

  function handleSignInForWork() {
    setIsForWork(false);
    resetToSignIn({ email: inputs.email, isNormarUser: false });
  }

  return (
    <FormPage title="Create Account" onSubmit={handleSignUp}>
      <EmailField
        isRequired
        {...fieldOf('email')}
        // Lets password managers save it with the password.
        autoComplete="username"
        // An existing account's email can't be changed here.
        disabled={!isNew && Boolean(user.email)}
      />
      <Row style={{ gap: 12 }}>
        <FieldInput
          isRequired
          label="First Name"
          placeholder="First Name"
          autoComplete="given-name"
          {...fieldOf('firstName')}
          containerStyle={{ flex: 1 }}
        />
        <FieldInput
          isRequired
          label="Last Name"
          placeholder="Last Name"
          autoComplete="family-name"
          {...fieldOf('lastName')}
          containerStyle={{ flex: 1 }}
        />
      </Row>
      <BirthDateField
        isRequired
        placeholder="Date of Birth"
        value={inputs.birthDate}
        errorMessage={errorOf('birthDate')}
        onChange={(birthDate) => setInputs({ birthDate })}
      />
      <Field isRequired label="Country" errorMessage={errorOf('country')}>
        <PickerSelect
          label="Country, required"
          placeholder="Select a country"
          items={COUNTRY_OPTIONS}
          value={inputs.country}
          onValueChange={(country) => setInputs({ country })}
        />
      </Field>
      {isNew && (
        <>
          <NewPasswordField
            isRequired
            minimum={PASSWORD_LENGTH.minimum}
            label="Password"
            {...fieldOf('password')}
          />
          <NewPasswordField
            isRequired
            label="Confirm Password"
            placeholder="Re-enter your password"
            {...fieldOf('confirmPassword')}
          />
        </>
      )}
      <LegalCheckRow
        beginning="I agree and consent to the"
        end=" of Nolu Healthcare"
        isChecked={hasAgreed}
        onToggle={() => setHasAgreed(!hasAgreed)}
      />
      <Button
        mt={4}
        title="Sign Up"
        variant="primary"
        disabled={!hasAgreed}
        loading={isBusy}
        onPress={handleSignUp}
      />

      <AppVersion />

      <EmailVerificationModal title="Sign up success, an email verification link has been sent to your inbox!" />
      <EmailNoluForWorkModal isVisible={isForWork} onPress={handleSignInForWork} />
    </FormPage>
  );
}
