import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Card } from '#/components/elements/cards/Card';
import { BottomSafeAreaView } from '#/components/elements/layout/BottomSafeAreaView';
import { Page } from '#/components/elements/layout/Page';
import { DateTimeSelector } from '#/components/elements/pickers/DateTimeSelector';
import { InputDate } from '#/components/elements/pickers/InputDate';
import { Text } from '#/components/elements/text/Text';
import { MESSAGES } from '#/constants/messages';
import { color, spacing } from '#/constants/theme';
import { MAX_PERIOD_DAYS } from '#/constants/trackers';
import { useAskBeforeNotification } from '#/hooks/useAskBeforeNotification';
import { useInput } from '#/hooks/useInput';
import { useNotification } from '#/hooks/useNotification';
import { useParams } from '#/hooks/useParams';
import { useRequestState } from '#/hooks/useRequestState';
import { goBack, rememberPage } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { selectCycleHistoryById } from '#/store/entities/cycles/cycles';
import { requestOK } from '#/store/results';
import { updateCycleHistoryMics } from '#/store/tracking/trackingChanges';
import { checkYMDIsValid, formatDate, LONG_DATE_FORMAT } from '#/utils/dates';

const RULES = { startDate: { presence: true }, duration: { presence: true } };

/** Edits a cycle's start date and period length. */
export function EditCycleScreen() {
  const params = useParams<'SCREEN_EDIT_CYCLE'>();
  const dispatch = useAppDispatch();
  const { addMessage, addValidationMessage } = useNotification();
  const { loading } = useRequestState(updateCycleHistoryMics);
  const cycle = useAppSelector((state) => selectCycleHistoryById(state, params?.cycleId ?? ''));
  const { inputs, setInputs, validation } = useInput(
    { startDate: checkYMDIsValid(cycle?.periodStartAt), duration: cycle?.periodLength },
    { rules: RULES, hasPagination: false },
  );
  const [isDirty, setIsDirty] = useState(false);
  useAskBeforeNotification(isDirty);
  const { startDate, duration } = inputs;

  const change = (patch: Partial<typeof inputs>) => {
    setInputs(patch);
    setIsDirty(true);
  };
  const save = async () => {
    const errors = validation.getErrors();
    if (errors || !duration) {
      addValidationMessage(errors);
      return;
    }
    if (!cycle?.periodStartId) return;
    const isPageOpen = rememberPage();
    const data = { startDate, duration };
    const saved = await dispatch(
      updateCycleHistoryMics({ periodStartId: cycle.periodStartId, data }),
    );
    if (!requestOK(saved, updateCycleHistoryMics)) return;
    addMessage(MESSAGES.CycleHistory.updated, { type: 'success' });
    if (isPageOpen()) goBack();
  };

  return (
    <Page preset="scroll" py={5} hasFooter style={styles.content}>
      <Card>
        <Text variant="subheading" role="heading" aria-level={1} textAlign="center">
          When did this cycle start?
        </Text>
        <Text variant="small" textAlign="center" color={color.textSecondary} mt={1}>
          i.e. the first day of your period
        </Text>
        <DateTimeSelector
          mode="date"
          aria-label="First day"
          format={LONG_DATE_FORMAT}
          defaultValue={startDate || undefined}
          maximumDate={new Date()}
          onSelected={(picked) => change({ startDate: formatDate(picked) })}
          textWrapperStyle={styles.value}
        />
      </Card>
      <Card>
        <Text variant="subheading" role="heading" textAlign="center">
          How many days did your period last?
        </Text>
        <InputDate
          type="day"
          dayUnit="days"
          range={[1, MAX_PERIOD_DAYS + 1]}
          defaultValueInMonth={duration}
          onSelected={(days) => change({ duration: days })}
          my={4}
          style={styles.value}
        />
      </Card>
      <View style={styles.space} />
      <BottomSafeAreaView>
        <Button title="Submit" disabled={!isDirty} loading={loading} onPress={save} />
      </BottomSafeAreaView>
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing[5] },
  value: {
    minWidth: 200,
    paddingHorizontal: spacing[3],
    alignItems: 'center',
    alignSelf: 'center',
    borderRadius: 10,
    backgroundColor: color.secondaryBackground,
  },
  space: { flex: 1 },
});
