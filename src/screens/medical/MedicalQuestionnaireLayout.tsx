import { QuestionnaireButton } from '#/components/elements/buttons/QuestionnaireButton';
import { isMethodKey, METHOD_KEY_NAVIGATE } from '#/constants/medicalServices';
import { useRequestState } from '#/hooks/useRequestState';
import type { ActionButton } from '#/records/actionPlans';
import type { MedicalQuestionnaire, MedicalQuestionnaireItem } from '#/records/medical';
import { navigate } from '#/routing/navigate';
import { runAction } from '#/store/actionButtons';
import { uploadFileToServer } from '#/store/uploads';
import { isUnderAge } from '#/utils/dates';
import { readText } from './answers';
import { MedicalPage, type MedicalPageProps } from './MedicalPage';
import { storedProfileOf } from './profile/profileForm';

type Props = Omit<MedicalPageProps, 'checkoutStep'> & {
  record: MedicalQuestionnaire;
  questionnaire: MedicalQuestionnaireItem;
  handleOnNext?: () => void;
  disableNext?: boolean;
  isLoading?: boolean;
};

/**
 * A questionnaire screen, with its entry's progress row and, unless `footer` is given, its buttons.
 * They wait for a new ID photo.
 */
export function MedicalQuestionnaireLayout({
  record,
  questionnaire,
  handleOnNext,
  disableNext,
  isLoading,
  footer,
  ...page
}: Props) {
  const isAdult = !isUnderAge(readText(storedProfileOf(record).dateOfBirth));
  const { loading: isUploading } = useRequestState(uploadFileToServer);
  const buttons = questionnaire.actions?.filter(
    ({ userAction }) => isAdult || userAction?.params !== 'STI_TELECONSULTATION',
  );

  const press = (button: ActionButton) =>
    runAction(button, {
      NEXT: () => handleOnNext?.(),
      FORM_SUBMIT_AND_NEXT: () => handleOnNext?.(),
      NAVIGATE_TO: ({ params }) => isMethodKey(params) && navigate(METHOD_KEY_NAVIGATE[params]),
      EXIT: () => navigate('SCREEN_TELEHEALTH'),
    });

  return (
    <MedicalPage
      {...page}
      checkoutStep={questionnaire.checkoutStep}
      footer={
        footer ??
        buttons?.map((button) => (
          <QuestionnaireButton
            key={button.value}
            title={button.label}
            disabled={disableNext}
            loading={isLoading || isUploading}
            onPress={() => press(button)}
          />
        ))
      }
    />
  );
}
