import {
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';

export type PickedPhoto = {
  /** Where the device keeps it, for showing it. */
  uri: string;
  name: string;
  type: string;
  /** In bytes. */
  size?: number;
  /** In a browser, the file itself; a phone has only its address. */
  file?: File;
};

type PhotoChoice = { status: 'picked'; photo: PickedPhoto } | { status: 'cancelled' | 'refused' };

const OPTIONS: ImagePickerOptions = { mediaTypes: ['images'] };

/** Lets her pick a photo or take one; `refused` when the app may not use the camera. */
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
