import { useState } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { Textarea } from '#/components/elements/fields/Textarea';
import { AL_ADD_NOTE } from '#/constants/activityLogs';
import { MESSAGES } from '#/constants/messages';
import { useBusy } from '#/hooks/useBusy';
import { useDraftId } from '#/hooks/useDraftId';
import { trackEvent } from '#/platform/analytics';
import { addUserActivityLogMisc } from '#/store/tracking/trackingChanges';
import { getCurrentTimeWithDate } from '#/utils/dates';
import { LogModal } from './LogModal';
import { useAddLog } from './useAddLog';

type AddNoteModalProps = {
  isOpen: boolean;
  onClose: () => void;
  at: string | undefined;
  defaultNoteValue?: string;
};

/** Adds a note to a day. The draft is kept when the sheet closes. */
export function AddNoteModal({ at, defaultNoteValue = '', ...sheet }: AddNoteModalProps) {
  const addLog = useAddLog();
  const { isBusy, run } = useBusy(addUserActivityLogMisc);
  const [note, setNote] = useState(defaultNoteValue);
  const draftId = useDraftId(note === '');

  async function addNote() {
    const activityAt = at ?? getCurrentTimeWithDate();
    const data = { value: AL_ADD_NOTE, note, activityAt };
    if (!(await addLog(data, { draftId, message: MESSAGES.ActivityTab.noteAdded }))) return;
    trackEvent('click_log_addNote');
    // She may have typed on.
    setNote((typed) => (typed === note ? defaultNoteValue : typed));
    sheet.onClose();
  }

  return (
    <LogModal label="Your note" picture="add-note" {...sheet}>
      <Textarea
        autoFocus
        label="Your note"
        placeholder="Type your note here..."
        value={note}
        onChangeText={setNote}
        renderErrorMessage={false}
      />
      <Button variant="primary" title="Add Note" loading={isBusy} onPress={() => run(addNote)} />
    </LogModal>
  );
}
