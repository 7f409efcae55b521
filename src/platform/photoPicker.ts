import {
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  UIImagePickerPreferredAssetRepresentationMode,
} from 'expo-image-picker';

export type PickedPhoto = {
  /** Local URI, for previews. */
  uri: string;
  name: string;
  type: string;
  /** In bytes. */
  size?: number;
  /** Browser only; phones upload from the URI. */
  file?: File;
};

type PhotoChoice = { status: 'picked'; photo: PickedPhoto } | { status: 'cancelled' | 'refused' };

const OPTIONS: ImagePickerOptions = {
  mediaTypes: ['images'],
  // iPhones re-encode a photo only with both of these. Otherwise they give out the original file,
  // which says where it was taken and is mostly in a format that few other devices can show.
  quality: 0.8,
  preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
};

/** Opens the photo library or camera; `refused` means that camera permission was denied. */
export async function pickPhoto(from: 'library' | 'camera'): Promise<PhotoChoice> {
  if (from === 'camera' && !(await requestCameraPermissionsAsync()).granted) {
    return { status: 'refused' };
  }
  const launch = from === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const [asset] = (await launch(OPTIONS)).assets ?? [];
  if (!asset) return { status: 'cancelled' };

  const { uri, fileName, mimeType = 'image/jpeg', fileSize, file } = asset;
  const name = fileName ?? file?.name ?? uri.split('/').at(-1) ?? 'photo';
  return { status: 'picked', photo: { uri, name, type: mimeType, size: fileSize, file } };
}
