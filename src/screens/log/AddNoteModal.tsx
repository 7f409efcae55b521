import { useState } from 'react';
import { Button } from '#/components/elements/Button';
import { Textarea } from '#/components/elements/Textarea';
import { AL_ADD_NOTE } from '#/constants/activityLogs';
import { MESSAGES } from '#/constants/messages';
import { trackEvent } from '#/platform/analytics';
import { LogModal } from './LogModal';
import { useAddLog } from './useAddLog';

type AddNoteModalProps = { isOpen: boolean; onClose: () => void; activityAt: string };

/** Her own words about a day. What she has written stays when she closes the sheet. */
export function AddNoteModal({ activityAt, ...sheet }: AddNoteModalProps) {
  const { addLog, isSaving } = useAddLog();
  const [note, setNote] = useState('');

  async function addNote() {
    const data = { value: AL_ADD_NOTE, note, activityAt };
    if (!(await addLog(data, { message: MESSAGES.ActivityTab.noteAdded }))) return;
    trackEvent('click_log_addNote');
    setNote('');
    sheet.onClose();
  }

  return (
    <LogModal label="Your note" picture="add-note" height="80%" {...sheet}>
      <Textarea
        label="Your note"
        placeholder="Type your note here..."
        value={note}
        onChangeText={setNote}
        renderErrorMessage={false}
      />
      <Button variant="primary" title="Add Note" loading={isSaving} onPress={addNote} />
    </LogModal>
  );
}
