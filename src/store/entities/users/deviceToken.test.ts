import * as locale from '#/platform/locale';
import { push } from '#/platform/push';
import { createStore } from '#/store';
import { sendRequest } from '#/store/httpClient';
import { sleep } from '#/utils/sleep';
import { checkDeviceToken, updateDeviceToken } from './deviceToken';

jest.mock('#/store/httpClient');

test('who travels has her device registered there, also if the first attempt fails', async () => {
  const { dispatch } = createStore();
  jest.spyOn(push, 'isAllowed').mockResolvedValue(true);
  jest.spyOn(push, 'getDeviceToken').mockResolvedValue('device');
  const zone = jest.spyOn(locale, 'deviceTimeZone').mockReturnValue('Asia/Singapore');
  const send = jest.mocked(sendRequest).mockResolvedValue({});

  await updateDeviceToken(dispatch);
  await checkDeviceToken(dispatch);
  expect(send).toHaveBeenCalledTimes(1);

  zone.mockReturnValue('Europe/London');
  send.mockRejectedValueOnce(new Error('Offline'));
  for (const calls of [2, 3, 3]) {
    await checkDeviceToken(dispatch);
    await sleep(0);
    expect(send).toHaveBeenCalledTimes(calls);
  }
});
