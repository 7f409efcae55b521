import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Text } from '#/components/elements/text/Text';
import type { ReminderKey } from '#/constants/reminders';
import { spacing } from '#/constants/theme';
import type { ReminderOption } from '#/records/notificationReminders';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  getReminderQuestion,
  selectNotificationReminders,
  setReminderAnswer,
} from '#/store/entities/notificationReminders/notificationReminders';

type ReminderQuestionProps = {
  questionKey: ReminderKey;
  /** Called after the answer has been recorded. */
  onChoose: (option: ReminderOption) => void;
  hasTwoColumns?: boolean;
};

/** A question of the reminder with one button per option. Her current method is never offered. */
export function ReminderQuestion({ questionKey, onChoose, hasTwoColumns }: ReminderQuestionProps) {
  const dispatch = useAppDispatch();
  const question = useAppSelector((state) => getReminderQuestion(state, questionKey));
  const { notificationReminder } = useAppSelector(selectNotificationReminders);
  if (!question) return null;

  const { key, index = '', questions, options = [] } = question;
  function choose(option: ReminderOption) {
    dispatch(setReminderAnswer({ key, index, data: { selectedOption: option.value } }));
    onChoose(option);
  }

  return (
    <>
      <Text variant="subtitle" weight={400} textAlign="center" mx={5} mb={7}>
        {questions.default}
      </Text>
      <View style={styles.options}>
        {options
          .filter(({ value }) => value !== notificationReminder.currentContraceptiveMethodKey)
          .map((option) => (
            <Button
              key={option.value}
              title={option.label}
              titleFontWeight={400}
              containerStyle={[styles.option, hasTwoColumns && styles.half]}
              buttonStyle={styles.button}
              onPress={() => choose(option)}
            />
          ))}
      </View>
    </>
  );
}

const GAP = spacing[4];

const styles = StyleSheet.create({
  options: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', margin: -GAP / 2 },
  option: { width: '100%', padding: GAP / 2 },
  half: { width: '50%' },
  button: { borderRadius: 24 },
});
