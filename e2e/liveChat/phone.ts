import { AccessibilityInfo } from 'react-native';
import { fill, phoneTest, press, see } from '../phone/driver';

phoneTest('asks support above the open page', 'pill@nolu.test', async () => {
  await press("Let's chat");
  await see(/This is Nolu support/);
  await fill('Message', 'How do I change my address?');
  await press('Send Message');
  await see(/^This is an automatic reply/);
  const announced = jest.mocked(AccessibilityInfo.announceForAccessibility).mock.calls.flat();
  expect(announced).toEqual([expect.stringContaining('This is an automatic reply')]);
  await press('Close');
  await see('Nolu Care Team');
});
