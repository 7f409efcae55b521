import { Button } from '#/components/elements/buttons/Button';
import { useAppDispatch } from '#/store';
import { FillInAgain } from './FillInAgain';
import { IntroPage } from './IntroPage';
import { resetToTelehealthRoute } from './resetToTelehealthRoute';
import { useNotifyForm } from './useNotifyForm';

export function TelehealthIntroUnderage() {
  const dispatch = useAppDispatch();
  const { field, email, loading, submit } = useNotifyForm({
    onSuccess: (isPageOpen) => isPageOpen && dispatch(resetToTelehealthRoute()),
  });

  return (
    <IntroPage
      picture="telehealth-under-18"
      title="Oh No!"
      paragraphs={[
        'We are unable to provide telehealth services to those under the age of 18. Submit your email address to receive updates about Nolu.',
      ]}
      footer={
        <>
          <Button title="Notify Me" disabled={!email || loading} onPress={submit} />
          <FillInAgain />
        </>
      }
    >
      {field}
    </IntroPage>
  );
}
