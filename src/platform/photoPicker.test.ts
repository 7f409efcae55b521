import * as ImagePicker from 'expo-image-picker';
import { pickPhoto } from './photoPicker';

test('a photo from an iPhone is re-encoded, which removes its location', async () => {
  const picker = jest
    .spyOn(ImagePicker, 'launchImageLibraryAsync')
    .mockResolvedValue({ canceled: true, assets: null });
  await pickPhoto('library');
  const options = picker.mock.calls[0]?.[0];
  expect(options?.quality).toBeLessThan(1);
  expect(options?.preferredAssetRepresentationMode).toBe('compatible');
});
