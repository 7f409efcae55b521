import { Button } from '#/components/elements/buttons/Button';
import { PHILIPPINES_COUNTRY_CODE } from '#/constants/countries';
import { useNotification } from '#/hooks/useNotification';
import { customerCareEmail } from '#/platform/buildKeys';
import { useAppSelector } from '#/store';
import { selectUserTelehealths } from '#/store/entities/telehealth/userTelehealths';
import { getCurrentUser } from '#/store/entities/users/auth';
import { resetToHomeTab } from '../resetToHomeTab';
import { FillInAgain } from './FillInAgain';
import { IntroPage } from './IntroPage';
import { useNotifyForm } from './useNotifyForm';

const PAUSE_NOTICE = `We’re temporarily pausing our services while we work on some things to serve you better. Stay tuned for further updates! If you have any questions in the meantime, feel free to reach out to us at ${customerCareEmail}`;

/** Telehealth is not offered in the user's country. */
export function TelehealthIntroOops() {
  const { country } = useAppSelector(getCurrentUser);
  const { postData } = useAppSelector(selectUserTelehealths);
  const { addMessage } = useNotification();
  const { field, loading, submit } = useNotifyForm({
    defaults: { countryCode: country },
    onSuccess: () => addMessage('Success', { type: 'success' }),
  });

  return (
    <IntroPage
      picture="telehealth-oops"
      title="Oops!"
      paragraphs={[
        ...(postData.countryCode === PHILIPPINES_COUNTRY_CODE ? [PAUSE_NOTICE] : []),
        'Submit your email and we will inform you when our telehealth services are available in your region',
      ]}
      footer={
        <>
          <Button title="Notify Me" loading={loading} onPress={submit} />
          <FillInAgain />
          <Button title="Back to Home Screen" type="outline" onPress={resetToHomeTab} />
        </>
      }
    >
      {field}
    </IntroPage>
  );
}
