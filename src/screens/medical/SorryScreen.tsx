import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Text } from '#/components/elements/text/Text';
import { useParams } from '#/hooks/useParams';
import { entryOf, GENERAL_INVALID_KEY } from './answers';
import { Paragraphs } from './controls/texts';
import { MedicalQuestionnaireLayout } from './MedicalQuestionnaireLayout';
import { useServiceRecord } from './useServiceRecord';

/** Tells a user whom the profile step has stopped that the service is not for her. */
export function SorryScreen() {
  const record = useServiceRecord(useParams<'SCREEN_MDQ_SORRY'>()?.methodKey);
  const entry = entryOf(record, GENERAL_INVALID_KEY);
  const { icon, questions, descriptions } = entry;
  const lines = [descriptions?.default?.join(' '), descriptions?.sub];

  return (
    <MedicalQuestionnaireLayout record={record} questionnaire={entry}>
      <Col.C>
        <Icon type="image" name={icon ?? 'bcr-sorry'} size={170} />
        <Text variant="subtitle" textAlign="center" text={questions?.default} />
      </Col.C>
      <Paragraphs lines={lines.flatMap((line) => line || [])} />
    </MedicalQuestionnaireLayout>
  );
}
