import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Icon } from '#/components/elements/icons/Icon';
import { Text } from '#/components/elements/text/Text';
import { METHOD_DESCRIPTION_REPLACE } from '#/constants/reminders';
import { color } from '#/constants/theme';
import { useBusy } from '#/hooks/useBusy';
import { useIsTallScreen } from '#/hooks/useIsTallScreen';
import { useParams } from '#/hooks/useParams';
import { navigate, rememberPage } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { markNotificationRead } from '#/store/entities/appNotifications/histories';
import {
  addNotificationReminderAnswer,
  getReminderQuestion,
  selectNotificationReminders,
} from '#/store/entities/notificationReminders/notificationReminders';
import { requestOK } from '#/store/results';
import { BCReminderLayout } from './BCReminderLayout';

const FullRing = () => (
  <View style={styles.place}>
    <Icon type="image" name="finish-ring" width={300} height={290} />
    <View style={styles.ring}>
      <Text weight={700} maxFontSizeMultiplier={1.2} style={styles.percent} text="100%" />
    </View>
  </View>
);

export function BCReminderThankScreen() {
  const dispatch = useAppDispatch();
  const { type, newBcName } = useParams<'SCREEN_BC_REMINDER_THANK'>() ?? {};
  const step = useAppSelector((state) => getReminderQuestion(state, type));
  const { notificationId = 0, collectData } = useAppSelector(selectNotificationReminders);
  const { isBusy, run } = useBusy();
  const textVariant = useIsTallScreen() ? 'subtitle' : 'subheading';

  async function finish() {
    const isPageOpen = rememberPage();
    const result = await dispatch(
      addNotificationReminderAnswer({ notificationId, data: { data: collectData } }),
    );
    if (!requestOK(result, addNotificationReminderAnswer)) return;
    await dispatch(markNotificationRead(notificationId));
    if (isPageOpen()) navigate('STACK_HOME');
  }

  return (
    <BCReminderLayout>
      <FullRing />
      {step?.descriptions.default.map((line) => (
        <Text key={line} variant={textVariant} weight={400} textAlign="center" mt={5}>
          {newBcName ? line.replace(METHOD_DESCRIPTION_REPLACE, () => newBcName) : line}
        </Text>
      ))}
      <Button
        title="Return to app"
        titleFontWeight={400}
        mt={7}
        buttonStyle={styles.button}
        loading={isBusy}
        onPress={() => run(finish)}
      />
    </BCReminderLayout>
  );
}

const RING_SIZE = 196;

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center' },
  ring: {
    position: 'absolute',
    width: RING_SIZE,
    height: RING_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 16,
    borderRadius: RING_SIZE / 2,
    borderColor: color.primaryBackground,
  },
  percent: { fontSize: 36 },
  button: { borderRadius: 24 },
});
