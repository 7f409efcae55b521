import { useEffect } from 'react';
import { ScreenLoading } from '#/components/elements/ScreenLoading';
import { TryAgain } from '#/components/elements/TryAgain';
import { useRequestState } from '#/hooks/useRequestState';
import { navigate } from '#/navigation/navigate';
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
  const { loading = true } = useRequestState(fetchMedicalQuestionnaires);

  useEffect(() => {
    dispatch(fetchMedicalQuestionnaires({ methodKey }));
  }, [dispatch, methodKey]);

  if (loading || !record.questionnaires) {
    return (
      <MedicalPage>
        {loading ? (
          <ScreenLoading />
        ) : (
          <TryAgain
            text="We couldn't load the questions."
            onPress={() => dispatch(fetchMedicalQuestionnaires({ methodKey }))}
          />
        )}
      </MedicalPage>
    );
  }

  const entry = entryOf(record, 'START');
  return (
    <MedicalQuestionnaireLayout
      record={record}
      entry={entry}
      handleOnNext={() => navigate(profile.route)}
    >
      <MDQGetStarted entry={entry} />
    </MedicalQuestionnaireLayout>
  );
}
