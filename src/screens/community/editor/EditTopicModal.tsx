import { useState } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { HeaderBackIcon } from '#/components/elements/buttons/HeaderBackIcon';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { BottomSheet } from '#/components/elements/overlays/BottomSheet';
import { Text } from '#/components/elements/text/Text';
import { ConfirmDialog } from '#/components/shared/ConfirmDialog';
import { MESSAGES } from '#/constants/messages';
import { navigate } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import { editTopicMics } from '#/store/entities/community/topicFlows';
import type { Topic } from '#/store/entities/community/types';
import { requestOK } from '#/store/results';
import { cancelEditTopicModal } from '#/store/ui';
import { RemovableImage } from '../components/AttachedImage';
import { GroupNameHeader } from '../components/GroupNameHeader';
import { TopicTextField } from './TopicTextField';
import { useSaveTopic } from './useSaveTopic';

/** Edits the text of her own topic, or removes its picture. The title stays. */
export function EditTopicModal({ topic }: { topic: Topic }) {
  const dispatch = useAppDispatch();
  const [isOpen, setIsOpen] = useState(true);
  const [isConfirming, setIsConfirming] = useState(false);
  const [description, setDescription] = useState(topic.description);
  const [isImageRemoved, setIsImageRemoved] = useState(false);
  const { id, title, group, images } = topic;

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
      const data = { title, description, deleteImages };
      const result = await dispatch(editTopicMics({ id, data }));
      return requestOK(result, editTopicMics) ? result.payload : undefined;
    });
  }

  function discard() {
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
        <TopicTextField value={description} onChange={setDescription}>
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
