import { Text } from '#/components/elements/text/Text';
import { useParams } from '#/hooks/useParams';
import { SettingsPage } from '../SettingsPage';

export function HelpCentreQuestionScreen() {
  const pair = useParams<'SCREEN_HELP_CENTRE_QUESTION'>()?.questionAnswerPair;

  return (
    <SettingsPage>
      <Text variant="subheading" text={pair && `Q: ${pair.question}`} />
      <Text mt={4} text={pair && `A: ${pair.answer}`} />
    </SettingsPage>
  );
}
