import { useEffect, useState } from 'react';
import { ScreenLoading } from '#/components/elements/status/ScreenLoading';
import { TryAgain } from '#/components/elements/status/TryAgain';
import { navigate } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import { fetchMedicalQuestionnaires } from '#/store/entities/medical/medicalQuestionnaires';
import { entryOf } from './answers';
import { MDQGetStarted } from './MDQGetStarted';
import { MedicalPage } from './MedicalPage';
import { MedicalQuestionnaireLayout } from './MedicalQuestionnaireLayout';
import type { Service } from './services/Service';
import { useServiceRecord } from './useServiceRecord';

export function StartScreen({ service: { methodKey, profile } }: { service: Service }) {
  const dispatch = useAppDispatch();
  const record = useServiceRecord(methodKey);
  // Not the request's state: all services share that, and it lags the first render.
  const [isLoading, setIsLoading] = useState(true);

  useEffect(() => {
    if (!isLoading) return;
    dispatch(fetchMedicalQuestionnaires({ methodKey })).then(() => setIsLoading(false));
  }, [dispatch, methodKey, isLoading]);

  if (isLoading || !record.questionnaires) {
    return (
      <MedicalPage>
        {isLoading ? (
          <ScreenLoading />
        ) : (
          <TryAgain text="We couldn't load the questions." onPress={() => setIsLoading(true)} />
        )}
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
