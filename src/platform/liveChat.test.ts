import { Linking } from 'react-native';
import { openDialogs } from '#/utils/dialogs';
import { sendLiveChatMessage, showChatDialog } from './liveChat';

jest.mock('./localServer', () => ({ localServer: undefined }));

test('without a live chat she can write an email, which begins with what the app says for her', () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  sendLiveChatMessage("I don't see a slot that I want");
  showChatDialog();
  const [dialog] = openDialogs.get();
  dialog?.buttons.find(({ text }) => text === 'Write an email')?.onPress?.();
  expect(openURL).toHaveBeenCalledWith(
    "mailto:care@nolu.example.com?body=I%20don't%20see%20a%20slot%20that%20I%20want",
  );
});
