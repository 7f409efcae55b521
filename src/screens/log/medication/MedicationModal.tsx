import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { CloseIcon } from '#/components/elements/buttons/CloseIcon';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Icon } from '#/components/elements/icons/Icon';
import { BottomSheet } from '#/components/elements/overlays/BottomSheet';
import { CenterText } from '#/components/elements/text/CenterText';
import { Text } from '#/components/elements/text/Text';
import { MESSAGES } from '#/constants/messages';
import { color, spacing } from '#/constants/theme';
import { useBusy } from '#/hooks/useBusy';
import { useDraftId } from '#/hooks/useDraftId';
import { useNotification } from '#/hooks/useNotification';
import { useAppDispatch } from '#/store';
import { inBackground } from '#/store/background';
import { fetchRecentActivityLogs } from '#/store/entities/activityLogs/activityLogs';
import { requestOK } from '#/store/results';
import { addUserMedicationLogMisc } from '#/store/tracking/dailyLogs';
import { earlierOn } from '../activityForm';
import { TabViewLayout } from '../TabViewLayout';
import { TimeChoice } from '../TimeChoice';
import { TrackingOnlyNote } from '../TrackingOnlyNote';
import { InterferenceNoticeModal } from './InterferenceNoticeModal';
import { MedicationChips } from './MedicationChips';
import { MedicationSearchPage, SEARCH_PLACEHOLDER, type SearchDraft } from './MedicationSearchPage';
import { type ChosenMedication, isListed, isOwnEntry, without } from './medicationChoice';

type MedicationModalProps = {
  day: string;
  isOpen: boolean;
  onClose: () => void;
  onClosed: () => void;
  onLogged: () => void;
  onEmergencyPill?: (() => void) | undefined;
};

/** Logs medications and supplements. The choice is kept until the log sheet closes. */
export function MedicationModal({
  day,
  onLogged,
  onEmergencyPill,
  ...sheet
}: MedicationModalProps) {
  const dispatch = useAppDispatch();
  const { addMessage } = useNotification();
  const { isBusy, run } = useBusy(addUserMedicationLogMisc);
  const [choice, setChoice] = useState<readonly ChosenMedication[]>([]);
  const draftId = useDraftId(choice.length === 0);
  const [at, setAt] = useState<string>();
  const [draft, setDraft] = useState<SearchDraft>({ search: '', picks: [] });
  const [isSearching, setIsSearching] = useState(false);
  const [isNoticeOpen, setIsNoticeOpen] = useState(false);

  function remove(entry: ChosenMedication) {
    setChoice(without(choice, entry));
    setDraft({ ...draft, picks: without(draft.picks, entry) });
  }

  function applySearch() {
    setChoice(draft.picks);
    setIsSearching(false);
  }

  async function submit() {
    setIsNoticeOpen(false);
    const data = {
      activityAt: at ?? earlierOn(day),
      medicationIds: choice.filter(isListed).map(({ id }) => id),
      customMedications: choice.filter(isOwnEntry),
    };
    const saved = await dispatch(addUserMedicationLogMisc({ data, draftId }));
    if (!requestOK(saved, addUserMedicationLogMisc)) return;
    addMessage(MESSAGES.MedicationLog.logAdded, { type: 'success' });
    sheet.onClose();
    onLogged();
    await inBackground(() => dispatch(fetchRecentActivityLogs()));
  }

  return (
    <BottomSheet
      label="Log medication"
      height="80%"
      isDraggable={false}
      isScrollable={false}
      {...sheet}
    >
      {isSearching ? (
        <MedicationSearchPage
          draft={draft}
          onChange={setDraft}
          onBack={() => setIsSearching(false)}
          onApply={applySearch}
          onEmergencyPill={onEmergencyPill}
        />
      ) : (
        <TabViewLayout
          footer={
            <Button
              variant="primary"
              title="Log Medication"
              disabled={choice.length === 0}
              loading={isBusy}
              onPress={() => setIsNoticeOpen(true)}
            />
          }
        >
          <Icon type="image" name="add-log" size={60} containerStyle={styles.picture} />
          <CloseIcon onPress={sheet.onClose} containerStyle={styles.close} />
          <CenterText role="heading" weight="semiBold" text="Log your medication / supplements" />
          <Touchable onPress={() => setIsSearching(true)} style={styles.search}>
            <Text isAutoWrap color={color.textSecondary} text={SEARCH_PLACEHOLDER} />
            <Icon type="image" name="search" />
          </Touchable>
          <MedicationChips choice={choice} onRemove={remove} />
          <View>
            <TimeChoice
              title="Time taken"
              day={day}
              asks="time"
              at={at}
              onChange={setAt}
              disabled={false}
            />
          </View>
          <TrackingOnlyNote />
        </TabViewLayout>
      )}
      <InterferenceNoticeModal
        choice={choice}
        isOpen={isNoticeOpen}
        onClose={() => setIsNoticeOpen(false)}
        onSubmit={() => run(submit)}
      />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center' },
  close: { position: 'absolute', top: 0, right: spacing[5] },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing[2],
    minHeight: 48,
    paddingHorizontal: spacing[5],
    borderWidth: 1,
    borderRadius: 24,
    borderColor: color.line,
  },
});
