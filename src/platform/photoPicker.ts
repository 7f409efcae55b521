import {
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  UIImagePickerPreferredAssetRepresentationMode,
} from 'expo-image-picker';
import { isBrowser } from './device';
import { encodePhoto } from './encodePhoto';

export type PickedPhoto = {
  /** Its address on the device. */
  uri: string;
  name: string;
  type: string;
};

type PhotoChoice = { status: 'picked'; photo: PickedPhoto } | { status: 'cancelled' | 'refused' };

/** Only a browser scales photos down. A phone's have so many pixels that they need less. */
const QUALITY = isBrowser ? 0.8 : 0.5;
const OPTIONS: ImagePickerOptions = {
  mediaTypes: ['images'],
  // iPhones re-encode a photo only with both of these. Otherwise they give out the original file,
  // which says where it was taken and is mostly in a format that few other devices can show.
  quality: QUALITY,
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

  const { fileName, mimeType: type = 'image/jpeg' } = asset;
  const name = fileName ?? asset.uri.split('/').at(-1) ?? 'photo';
  const uri = isBrowser ? await encodePhoto(asset.uri, type, QUALITY) : asset.uri;
  return { status: 'picked', photo: { uri, name, type } };
}
