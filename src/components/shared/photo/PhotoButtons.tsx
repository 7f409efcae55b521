import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Row } from '#/components/elements/layout/Row';
import { spacing } from '#/constants/theme';
import { AddPhoto } from './AddPhoto';
import { ViewPhotoBottomModal } from './ViewPhotoBottomModal';

type PhotoButtonsProps = {
  viewTitle: string;
  uploadTitle: string;
  module: string;
  endpoint?: string;
  photoUrl?: string | null;
  onImageUploaded: (url: string, name: string) => void;
};

/** Two buttons side by side: one shows a form's photo, the other uploads a new one. */
export function PhotoButtons({ viewTitle, uploadTitle, photoUrl, ...upload }: PhotoButtonsProps) {
  const [isViewing, setIsViewing] = useState(false);

  function handleView() {
    Keyboard.dismiss();
    setIsViewing(true);
  }

  return (
    <Row style={styles.row}>
      <Button
        variant="white"
        border
        title={viewTitle}
        disabled={!photoUrl}
        onPress={handleView}
        containerStyle={styles.half}
      />
      <AddPhoto
        {...upload}
        renderUploadBtn={(isUploading, openSheet) => (
          <Button
            variant="white"
            border
            title={uploadTitle}
            loading={isUploading}
            onPress={openSheet}
            containerStyle={styles.half}
          />
        )}
      />
      <ViewPhotoBottomModal
        isVisible={isViewing}
        onDismissModal={() => setIsViewing(false)}
        imgUrl={photoUrl}
      />
    </Row>
  );
}

const styles = StyleSheet.create({ row: { gap: spacing[4] }, half: { flex: 1 } });
