import { type ReactNode, useState } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Image } from '#/components/elements/pictures/Image';
import { Loading } from '#/components/elements/status/Loading';
import { Text } from '#/components/elements/text/Text';
import { MESSAGES } from '#/constants/messages';
import { componentMargin, palette } from '#/constants/theme';
import { useNotification } from '#/hooks/useNotification';
import { announce } from '#/platform/announce';
import type { PickedPhoto } from '#/platform/photoPicker';
import type { RecordId } from '#/records/RecordId';
import { useAppDispatch } from '#/store';
import { uploadFileToServer, uploadWholeFileToServer } from '#/store/uploads';
import { AddPhotoBottomModal } from './AddPhotoBottomModal';
import { usePhotoPicker } from './usePhotoPicker';

type AddPhotoProps = {
  /** What the photo is for: "PHOTO_ID" or "FEEDBACK". */
  module: string;
  endpoint?: string;
  /** `photo` is given only when nothing was uploaded; `url` is then its address on the device. */
  onImageUploaded?: (url: string, name: string, id?: RecordId, photo?: PickedPhoto) => void;
  renderUploadBtn?: (isUploading: boolean, openSheet: () => void) => ReactNode;
  photoUrl?: string;
  photoStyle?: StyleProp<ImageStyle>;
  /** Once there is a photo, it replaces the button. */
  isReplaceCpnAfterUpload?: boolean;
  /** Uses the community's upload. */
  isUploadWholeFile?: boolean;
  shouldUploadToServer?: boolean;
};

/** Lets a form attach a photo from the library or the camera, and uploads it at once. */
export function AddPhoto({
  module,
  endpoint,
  onImageUploaded,
  renderUploadBtn,
  photoUrl,
  photoStyle,
  isReplaceCpnAfterUpload = false,
  isUploadWholeFile = false,
  shouldUploadToServer = true,
}: AddPhotoProps) {
  const dispatch = useAppDispatch();
  const { addMessage } = useNotification();
  const [uploadedUrl, setUploadedUrl] = useState<string>();
  const [isUploading, setIsUploading] = useState(false);

  function upload({ uri, name, type }: PickedPhoto) {
    if (isUploadWholeFile) {
      const data = { type: module, file: { uri, name, type }, endpoint };
      return dispatch(uploadWholeFileToServer({ data })).unwrap();
    }
    const data = { filePath: uri, fileName: name, mime: type, module, endpoint };
    return dispatch(uploadFileToServer({ data })).unwrap();
  }

  async function handlePhoto(photo: PickedPhoto) {
    if (!shouldUploadToServer) return onImageUploaded?.(photo.uri, photo.name, undefined, photo);
    setIsUploading(true);
    const { url, id, name, fileName = '', refusal } = await upload(photo);
    setIsUploading(false);
    if (!url) return addMessage(MESSAGES.AddPhoto.errorUpload, { description: refusal });
    announce('Photo uploaded');
    setUploadedUrl(url);
    onImageUploaded?.(url, name || fileName, id);
  }

  const { openSheet, sheetProps } = usePhotoPicker(handlePhoto);
  const shownUrl = uploadedUrl ?? photoUrl;

  return (
    <>
      {isReplaceCpnAfterUpload && shownUrl ? (
        <Image
          alt="Change photo"
          source={{ uri: shownUrl }}
          resizeMode="contain"
          style={[styles.box, photoStyle]}
          onPress={openSheet}
        />
      ) : (
        (renderUploadBtn?.(isUploading, openSheet) ?? (
          <Touchable aria-label="Add Photo" onPress={openSheet} style={styles.box}>
            {isUploading ? <Loading /> : <Text variant="small" text="Add Photo" />}
          </Touchable>
        ))
      )}
      <AddPhotoBottomModal {...sheetProps} />
    </>
  );
}

const styles = StyleSheet.create({
  box: {
    width: 100,
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: componentMargin,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: palette.orangeDarker,
  },
});
