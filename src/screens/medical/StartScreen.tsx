import { FetchStatus } from '#/components/shared/FetchStatus';
import { useFetch } from '#/hooks/useFetch';
import { navigate } from '#/routing/navigate';
import { fetchMedicalQuestionnaires } from '#/store/entities/medical/medicalQuestionnaires';
import { entryOf } from './answers';
import { MDQGetStarted } from './MDQGetStarted';
import { MedicalPage } from './MedicalPage';
import { MedicalQuestionnaireLayout } from './MedicalQuestionnaireLayout';
import type { Service } from './services/Service';
import { useServiceRecord } from './useServiceRecord';

export function StartScreen({ service: { methodKey, profile } }: { service: Service }) {
  const record = useServiceRecord(methodKey);
  const fetch = useFetch(fetchMedicalQuestionnaires, { methodKey });

  // Stored questions wait for the response too, because it brings the answers.
  if (fetch.isLoading || fetch.hasFailed) {
    return (
      <MedicalPage>
        <FetchStatus fetch={fetch} failedText="We couldn't load the questions." />
      </MedicalPage>
    );
  }

  const entry = entryOf(record, 'START');
  return (
    <MedicalQuestionnaireLayout
      record={record}
      questionnaire={entry}
      isFooterPinned
      handleOnNext={() => navigate(profile.route)}
    >
      <MDQGetStarted entry={entry} />
    </MedicalQuestionnaireLayout>
  );
}
