import { useRef, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Switch } from '#/components/elements/fields/Switch';
import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';
import { useAppDispatch } from '#/store';
import type { updateAppNotificationSetting } from '#/store/entities/appNotifications/settings';
import type { updateCommunityNotifsSetting } from '#/store/entities/community/notifications';
import { requestOK } from '#/store/results';

type SettingSwitchProps = {
  setting: { id: number; title: string; isActivated: boolean };
  request: typeof updateAppNotificationSetting | typeof updateCommunityNotifsSetting;
  /** Loads the stored position, because the server may have saved it and its response was lost. */
  onFailure: () => unknown;
  style?: StyleProp<ViewStyle>;
};

/** The switch of a notification setting, with its position in words. */
export function SettingSwitch({ setting, request, onFailure, style }: SettingSwitchProps) {
  const { id, title, isActivated } = setting;
  const dispatch = useAppDispatch();
  /** The position being saved. Afterwards the stored one shows, so a failure puts the switch back. */
  const [pending, setPending] = useState<boolean>();
  const lastSave = useRef<Promise<unknown>>(undefined);
  const isOn = pending ?? isActivated;

  async function send(value: boolean) {
    const saved = await dispatch(request({ id, data: { isActivated: value } }));
    if (!requestOK(saved, request)) await onFailure();
  }

  /** Quick taps are sent one after the other, so that the server ends with the last. */
  async function save(value: boolean) {
    setPending(value);
    const saving = Promise.resolve(lastSave.current).then(() => send(value));
    lastSave.current = saving;
    await saving;
    if (lastSave.current === saving) setPending(undefined);
  }

  return (
    <>
      <Text variant="small" color={color.textSecondary} aria-hidden text={isOn ? 'On' : 'Off'} />
      <View style={style}>
        <Switch aria-label={title} value={isOn} onValueChange={save} />
      </View>
    </>
  );
}
