import { useRef } from 'react';
import { useAppForeground } from '#/hooks/useAppForeground';
import { deviceTimeZone } from '#/platform/locale';
import { useAppDispatch } from '#/store';
import { updateDeviceToken } from '#/store/entities/users/deviceToken';

/** Reminders follow the time zone in which the device was registered, so travel registers it again. */
export function useTravel() {
  const dispatch = useAppDispatch();
  const registeredIn = useRef(deviceTimeZone());

  useAppForeground(() => {
    if (registeredIn.current === deviceTimeZone()) return;
    registeredIn.current = deviceTimeZone();
    updateDeviceToken(dispatch);
  });
}
