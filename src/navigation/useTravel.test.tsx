import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { AppState } from 'react-native';
import { Provider } from 'react-redux';
import * as locale from '#/platform/locale';
import { createStore } from '#/store';
import * as deviceToken from '#/store/entities/users/deviceToken';
import { useTravel } from './useTravel';

const wrapper = ({ children }: PropsWithChildren) => (
  <Provider store={createStore()}>{children}</Provider>
);

test('who opens the app in another time zone has her device registered there, once', () => {
  const zone = jest.spyOn(locale, 'deviceTimeZone').mockReturnValue('Asia/Singapore');
  const register = jest.spyOn(deviceToken, 'updateDeviceToken').mockResolvedValue();
  renderHook(() => useTravel(), { wrapper });
  const [, emit] = jest.mocked(AppState.addEventListener).mock.lastCall ?? [];
  const comeBack = () => {
    emit?.('background');
    emit?.('active');
  };

  comeBack();
  expect(register).not.toHaveBeenCalled();
  zone.mockReturnValue('Europe/London');
  comeBack();
  comeBack();
  expect(register).toHaveBeenCalledTimes(1);
});
