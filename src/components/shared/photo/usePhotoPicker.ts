import { useState } from 'react';
import { Keyboard, Linking } from 'react-native';
import { MESSAGES } from '#/constants/messages';
import { useNotification } from '#/hooks/useNotification';
import { type PickedPhoto, pickPhoto } from '#/platform/photoPicker';
import { AppError } from '#/store/AppError';
import { showDialog } from '#/utils/dialogs';

const askForCamera = () =>
  showDialog('Give Nolu camera access', "You'll need to change this in your device's settings", [
    { text: 'Go to Settings', onPress: () => Linking.openSettings() },
    { text: 'Cancel', style: 'cancel' },
  ]);

/** Picks a photo without uploading it. Spread `sheetProps` on an `AddPhotoBottomModal`. */
export function usePhotoPicker(onPicked: (photo: PickedPhoto) => void) {
  const { addMessage } = useNotification();
  const [isVisible, setIsVisible] = useState(false);

  function showFailure(error: unknown) {
    addMessage(MESSAGES.AddPhoto.errorUpload, { description: new AppError(error).originalErrMsg });
  }

  async function pick(from: 'library' | 'camera') {
    const choice = await pickPhoto(from).catch(showFailure);
    if (choice?.status === 'refused') askForCamera();
    if (choice?.status === 'picked') onPicked(choice.photo);
  }

  return {
    openSheet() {
      Keyboard.dismiss();
      setIsVisible(true);
    },
    sheetProps: {
      isVisible,
      onDismissModal: () => setIsVisible(false),
      onPressUpload: () => pick('library'),
      onPressCamera: () => pick('camera'),
    },
  };
}
