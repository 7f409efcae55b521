import { useState } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { HeaderBackIcon } from '#/components/elements/buttons/HeaderBackIcon';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { BottomSheet } from '#/components/elements/overlays/BottomSheet';
import { Text } from '#/components/elements/text/Text';
import { ConfirmDialog } from '#/components/shared/ConfirmDialog';
import { MESSAGES } from '#/constants/messages';
import { useDraft } from '#/hooks/useDraft';
import { useFetch } from '#/hooks/useFetch';
import type { Topic } from '#/records/community';
import { navigate } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import { createDrafts } from '#/store/createDrafts';
import { editTopicMics } from '#/store/entities/community/topicFlows';
import { fetchTopicById } from '#/store/entities/community/topics';
import { requestOK } from '#/store/results';
import { cancelEditTopicModal } from '#/store/ui';
import { RemovableImage } from '../components/AttachedImage';
import { GroupNameHeader } from '../components/GroupNameHeader';
import { TopicTextField } from './TopicTextField';
import { useSaveTopic } from './useSaveTopic';

const editDrafts = createDrafts<Pick<Topic, 'description' | 'editedAt'>>('topicEdits');

/** Edits the text of her own topic, or removes its picture. The title stays. */
export function EditTopicModal({ topic }: { topic: Topic }) {
  const dispatch = useAppDispatch();
  const [isOpen, setIsOpen] = useState(true);
  const [isConfirming, setIsConfirming] = useState(false);
  const [isImageRemoved, setIsImageRemoved] = useState(false);
  const { id, title, group, images } = topic;
  const draft = useDraft(editDrafts, String(id), topic);
  const { description, editedAt } = draft.values;
  // She may have changed it on another device.
  useFetch(fetchTopicById, { id });

  const { save, isSaving, languageDialog } = useSaveTopic(
    MESSAGES.EditTopicScreen.successEdit,
    (_, isPageOpen) => {
      setIsOpen(false);
      if (isPageOpen) navigate('SCREEN_TOPIC_DETAIL', { topicId: id });
    },
  );

  function submit() {
    const deleteImages = isImageRemoved ? images.map((image) => image.id) : undefined;
    save({ title, description }, async () => {
      const data = { title, description, editedAt, deleteImages };
      const result = await dispatch(editTopicMics({ id, draftId: draft.id, data }));
      if (!requestOK(result, editTopicMics)) return undefined;
      if (result.payload) draft.end();
      // She has been told, so the next press replaces the newer text.
      else draft.change({ description, editedAt: undefined });
      return result.payload;
    });
  }

  function discard() {
    draft.end();
    setIsConfirming(false);
    setIsOpen(false);
  }

  return (
    <BottomSheet
      label="Edit topic"
      height="100%"
      isDraggable={false}
      isOpen={isOpen}
      onClose={() => setIsConfirming(true)}
      onClosed={() => dispatch(cancelEditTopicModal())}
    >
      <Row.L pl={2}>
        <HeaderBackIcon onPress={() => setIsConfirming(true)} />
      </Row.L>
      <Col.X px="screen">
        <GroupNameHeader imageUri={group.icon} headerText={group.name} />
        <Text variant="subheading" mt={2} text={title} />
        <TopicTextField
          value={description}
          // Her text belongs to the version that she saw when she began to change it.
          onChange={(text) => draft.change({ description: text, editedAt })}
        >
          {images[0] && !isImageRemoved && (
            <RemovableImage image={images[0]} onRemove={() => setIsImageRemoved(true)} />
          )}
        </TopicTextField>
      </Col.X>
      <Button title="Submit" mx="screen" mt={5} loading={isSaving} onPress={submit} />
      <ConfirmDialog
        title="Cancel Edit"
        question="Are you sure you want to cancel your edit? Your changes will not be applied."
        isVisible={isConfirming}
        onConfirm={discard}
        onClose={() => setIsConfirming(false)}
      />
      {languageDialog}
    </BottomSheet>
  );
}
