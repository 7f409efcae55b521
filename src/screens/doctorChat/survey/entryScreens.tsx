import { FetchStatus } from '#/components/shared/FetchStatus';
import { useBookConsultation } from '#/hooks/useBookConsultation';
import { useFetch } from '#/hooks/useFetch';
import { navigate } from '#/routing/navigate';
import { useAppSelector } from '#/store';
import { checkCanStartSurvey, selectSurvey } from '#/store/entities/doctorChats/survey';
import { SurveyPage } from './SurveyPage';

const STILL_WORKING = 'We’re still working on paid balance top-ups for doctor chats!';

const START_SURVEY = {
  title: 'Start survey',
  onPress: () => navigate('SCREEN_DOCTOR_CHAT_QUESTION_1'),
};

const useBookButton = () => ({ title: 'Book video consultation', onPress: useBookConsultation() });

export function CanIPaySurvey() {
  const { canStartSurvey } = useAppSelector(selectSurvey);
  const book = useBookButton();
  const fetch = useFetch(checkCanStartSurvey, {});

  if (!canStartSurvey && (fetch.isLoading || fetch.hasFailed)) {
    return (
      <SurveyPage hasPicture texts={[STILL_WORKING]} buttons={[book]}>
        <FetchStatus fetch={fetch} failedText="We couldn't load your other options." />
      </SurveyPage>
    );
  }
  return canStartSurvey ? (
    <SurveyPage
      hasPicture
      texts={[
        STILL_WORKING,
        'Meanwhile, you can get more messages by completing a quick 1 minute survey to help us improve this feature and serve you better!',
        'Alternatively, you can also book a video consultation with a doctor!',
      ]}
      buttons={[START_SURVEY, book]}
    />
  ) : (
    <SurveyPage
      hasPicture
      texts={[
        STILL_WORKING,
        'Meanwhile, you book a video consultation with one of our doctors using the button below!',
      ]}
      buttons={[book]}
    />
  );
}

export const GetMoreMessagesSurvey = () => (
  <SurveyPage
    hasPicture
    texts={[
      'Want more messages? Answer 4 quick survey questions to gain an additional message!',
      'This will help us improve this feature and serve you better!',
    ]}
    buttons={[START_SURVEY]}
  />
);

export function BuyMessages() {
  const book = useBookButton();
  return (
    <SurveyPage
      hasPicture
      texts={[
        'We’re still working on paid balance top-ups for doctor chats, and we expect this to ready by the end of July 2022.',
        ' In the meantime, you can book a video consultation with a doctor, or speak to a member of our care team if you need any assistance!',
      ]}
      buttons={[book]}
    />
  );
}
