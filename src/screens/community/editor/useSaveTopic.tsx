import { useState } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { Text } from '#/components/elements/text/Text';
import { TitledDialog } from '#/components/shared/TitledDialog';
import { useBusy } from '#/hooks/useBusy';
import { useNotification } from '#/hooks/useNotification';
import type { Topic } from '#/records/community';
import { rememberPage } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { getLanguages, updateCommunityLangMisc } from '#/store/entities/community/languages';
import { addTopicMisc, editTopicMics } from '#/store/entities/community/topicFlows';
import type { TopicText } from '#/store/entities/community/topics';
import { requestOK } from '#/store/results';
import { findErrors } from '#/utils/validation';

const LANGUAGE_DETECTED_UNDEFINED = 'und';
const RULES = { title: { presence: true }, description: { presence: true } };

const NewLanguageDetected = ({ language, onClose }: { language: string; onClose: () => void }) => (
  <TitledDialog title="New Language Detected" isVisible>
    <Text textAlign="center">
      {`We have detected this topic's language as ${language}. Your language settings have therefore been updated to display topics in ${language}. You can change this anytime in your community language settings.`}
    </Text>
    <Button type="outline" title="Confirm" onPress={onClose} />
  </TitledDialog>
);

/**
 * What both topic editors do: validate, save, and add the topic's language to her feed languages,
 * as she would otherwise not see her own topic. `onSaved` runs even if that last step fails, and
 * gets whether she is still on the page.
 */
export function useSaveTopic(
  successMessage: string,
  onSaved: (topic: Topic, isPageOpen: boolean) => void,
) {
  const dispatch = useAppDispatch();
  const { addMessage, addValidationMessage } = useNotification();
  const { current } = useAppSelector(getLanguages);
  const { isBusy, run } = useBusy(addTopicMisc, editTopicMics);
  const [added, setAdded] = useState<{ topic: Topic; language: string }>();

  /** Resolves with the language's name if it was added. */
  async function addLanguage(code: string) {
    const isShown = current.length === 0 || current.some((language) => language.code === code);
    if (isShown || !code || code === LANGUAGE_DETECTED_UNDEFINED) return undefined;
    const result = await dispatch(updateCommunityLangMisc({ code, isShown: true }));
    if (!requestOK(result, updateCommunityLangMisc)) return undefined;
    return result.payload.find((language) => language.code === code)?.name;
  }

  const save = (text: TopicText, send: () => Promise<Topic | undefined>) =>
    run(async () => {
      const errors = findErrors(text, RULES);
      if (errors) return addValidationMessage(errors);
      const isPageOpen = rememberPage();
      const topic = await send();
      if (!topic) return;
      const language = await addLanguage(topic.languageDetection);
      // Last, so that it replaces the message of a failed language update.
      addMessage(successMessage, { type: 'success' });
      if (language && isPageOpen()) setAdded({ topic, language });
      else onSaved(topic, isPageOpen());
    });

  const languageDialog = added && (
    <NewLanguageDetected
      language={added.language}
      onClose={() => {
        setAdded(undefined);
        onSaved(added.topic, true);
      }}
    />
  );

  return { save, isSaving: isBusy, languageDialog };
}
