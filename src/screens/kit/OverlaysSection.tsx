import { useState } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { Input } from '#/components/elements/fields/Input';
import { Col } from '#/components/elements/layout/Col';
import { BottomSheet } from '#/components/elements/overlays/BottomSheet';
import { Overlay } from '#/components/elements/overlays/Overlay';
import { RemoteImage } from '#/components/elements/pictures/RemoteImage';
import { Text } from '#/components/elements/text/Text';
import { AddPhoto } from '#/components/shared/photo/AddPhoto';
import { useNotification } from '#/hooks/useNotification';
import { showDialog } from '#/utils/dialogs';
import { Sample, Section } from './Section';

const MESSAGES = ['danger', 'success', 'info', 'warning'] as const;

/** Each sheet opens another on top. */
function Sheet({ level }: { level: number }) {
  const [isOpen, setIsOpen] = useState(false);
  const name = `Sheet ${level}`;
  return (
    <>
      <Button
        variant="secondary"
        title={`Open ${name.toLowerCase()}`}
        onPress={() => setIsOpen(true)}
      />
      <BottomSheet
        label={name}
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        height={level % 2 ? '80%' : undefined}
      >
        <Col px="screen" style={{ gap: 12 }}>
          <Text variant="heading">{name}</Text>
          <Input label={`Note ${level}`} autoFocus={level % 2 === 1} />
          {level < 5 && <Sheet level={level + 1} />}
          <Button variant="primary" title="Close" onPress={() => setIsOpen(false)} />
        </Col>
      </BottomSheet>
    </>
  );
}

const ask = () =>
  showDialog('Delete this log?', 'It can’t be brought back.', [
    { text: 'Cancel', style: 'cancel' },
    { text: 'Delete', style: 'destructive' },
  ]);

function PhotoSample() {
  const [photoUrl, setPhotoUrl] = useState<string>();
  return (
    <Sample name="AddPhoto: the photo replaces the button, and is not uploaded">
      <AddPhoto
        module="FEEDBACK"
        shouldUploadToServer={false}
        isReplaceCpnAfterUpload
        photoUrl={photoUrl}
        onImageUploaded={setPhotoUrl}
      />
      {photoUrl && (
        <RemoteImage uri={photoUrl} alt="The photo as a RemoteImage" style={{ height: 100 }} />
      )}
    </Sample>
  );
}

export function OverlaysSection() {
  const { addMessage } = useNotification();
  const [isVisible, setIsVisible] = useState(false);
  return (
    <Section title="Sheets, dialogs and messages">
      <Sample name="BottomSheet: five above each other">
        <Sheet level={1} />
      </Sample>
      <Sample name="showDialog">
        <Button variant="secondary" title="Ask" onPress={ask} />
      </Sample>
      <Sample name="Overlay">
        <Button variant="secondary" title="Open overlay" onPress={() => setIsVisible(true)} />
        <Overlay label="Overlay" isVisible={isVisible} onBackdropPress={() => setIsVisible(false)}>
          <Text>Anything may stand here; a press beside it closes it.</Text>
        </Overlay>
      </Sample>
      <PhotoSample />
      <Sample name="useNotification">
        {MESSAGES.map((type) => (
          <Button
            key={type}
            variant="secondary"
            title={`Message: ${type}`}
            onPress={() => addMessage(`This is ${type}`, { type, description: 'For 4 seconds' })}
          />
        ))}
      </Sample>
    </Section>
  );
}
