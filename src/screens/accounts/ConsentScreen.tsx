import { Button } from '#/components/elements/buttons/Button';
import { CheckRow } from '#/components/elements/fields/CheckRow';
import { Text } from '#/components/elements/text/Text';
import { LogoutButton } from '#/components/shared/LogoutButton';
import { LegalCheckRow } from '#/components/shared/legal/LegalCheckRow';
import { useRequestState } from '#/hooks/useRequestState';
import { trackSimpleEvent } from '#/platform/marketing';
import { useAppDispatch, useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';
import { updateCurrentUser } from '#/store/entities/users/users';
import { requestOK } from '#/store/results';
import { PanelPage } from './PanelPage';
import { useBoolBag } from './useBoolBag';

/** Asks for consent before any health data is stored. */
export function ConsentScreen() {
  const dispatch = useAppDispatch();
  const user = useAppSelector(getCurrentUser);
  const { loading } = useRequestState(updateCurrentUser);
  const { boolBag, toggleBoolBag } = useBoolBag<
    'isCheckPrivacy' | 'isCheckSendNotif' | 'isCheckService'
  >();
  const { isCheckPrivacy = false, isCheckSendNotif = false, isCheckService = false } = boolBag;

  async function nextScreen() {
    const saved = await dispatch(
      updateCurrentUser({ id: user.id, data: { isConsentAccepted: true } }),
    );
    if (!requestOK(saved, updateCurrentUser)) return;
    const { email, firstName, lastName, birthDate, country } = user;
    if (email && firstName && lastName && birthDate && country) {
      trackSimpleEvent('User_Consent_Accepted');
    }
  }

  return (
    <PanelPage
      footer={
        <>
          <Button
            title="Continue"
            variant="primary"
            disabled={!(isCheckPrivacy && isCheckSendNotif && isCheckService)}
            loading={loading}
            onPress={nextScreen}
          />
          <LogoutButton mt={3} />
        </>
      }
    >
      <Text variant="title" textAlign="center" mb={6} text="Welcome to Nolu" />
      <LegalCheckRow
        beginning="I agree to the"
        end="."
        isChecked={isCheckPrivacy}
        onToggle={() => toggleBoolBag('isCheckPrivacy')}
      />
      <CheckRow
        label="I agree to the processing of my personal data to send me notifications and updates."
        isChecked={isCheckSendNotif}
        onToggle={() => toggleBoolBag('isCheckSendNotif')}
      />
      <CheckRow
        label="I agree to the processing of my personal data to provide me app features and healthcare services."
        isChecked={isCheckService}
        onToggle={() => toggleBoolBag('isCheckService')}
      />
    </PanelPage>
  );
}
