import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import type { GlyphName } from '#/components/elements/icons/GlyphName';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Divider } from '#/components/elements/layout/Divider';
import { BottomSheet } from '#/components/elements/overlays/BottomSheet';
import { Loading } from '#/components/elements/status/Loading';
import { Text } from '#/components/elements/text/Text';
import { color, spacing } from '#/constants/theme';
import { useBusy } from '#/hooks/useBusy';
import { useNotification } from '#/hooks/useNotification';
import type { CommunityNotification } from '#/records/community';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  deleteCommunityNotifsHistory,
  selectCommunityNotifsSettingById,
  updateCommunityNotifsSetting,
} from '#/store/entities/community/notifications';
import { requestOK } from '#/store/results';
import { NotificationText } from './NotificationText';

type OptionProps = { icon: GlyphName; text: string; onPress: () => Promise<void> | void };

function Option({ icon, text, onPress }: OptionProps) {
  const { isBusy, run } = useBusy();
  return (
    <Touchable onPress={() => run(async () => onPress())} style={styles.option}>
      <View style={styles.circle}>{isBusy ? <Loading /> : <Icon name={icon} size={20} />}</View>
      <Text weight={500} isAutoWrap text={text} />
    </Touchable>
  );
}

type OptionsModalProps = {
  item: CommunityNotification;
  isOpen: boolean;
  onClose: () => void;
  onOpenSettings: () => void;
};

export function OptionsModal({ item, isOpen, onClose, onOpenSettings }: OptionsModalProps) {
  const dispatch = useAppDispatch();
  const { addMessage } = useNotification();
  const setting = useAppSelector((state) =>
    selectCommunityNotifsSettingById(state, item.notification.id),
  );

  async function remove() {
    const result = await dispatch(deleteCommunityNotifsHistory({ id: item.id }));
    if (requestOK(result, deleteCommunityNotifsHistory)) {
      addMessage('Notification deleted', { type: 'success' });
    }
    onClose();
  }

  async function turnOff() {
    const { id } = item.notification;
    const result = await dispatch(
      updateCommunityNotifsSetting({ id, data: { isActivated: false } }),
    );
    if (requestOK(result, updateCommunityNotifsSetting)) {
      addMessage('Notification turned off successfully', { type: 'success' });
    }
    onClose();
  }

  function openSettings() {
    onOpenSettings();
    onClose();
  }

  return (
    <BottomSheet label="Notification options" isOpen={isOpen} onClose={onClose}>
      <Col px="screen">
        <Col.C>
          <View style={styles.circle}>
            <Icon name="notifications" size={20} />
          </View>
        </Col.C>
        <NotificationText content={item.content} textAlign="center" my={4} />
        <Divider mb={2} />
        <Option icon="close-circle" text="Delete this notification" onPress={remove} />
        {setting?.isActivated && (
          <Option
            icon="notifications-off-sharp"
            text="Turn off notifications like this"
            onPress={turnOff}
          />
        )}
        <Option icon="settings" text="Open notification settings" onPress={openSettings} />
      </Col>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing[4],
    paddingVertical: spacing[2],
  },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: 20,
    backgroundColor: color.secondaryBackground,
  },
});
