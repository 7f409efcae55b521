import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { CloseRow } from '#/components/elements/buttons/CloseRow';
import { Textarea } from '#/components/elements/fields/Textarea';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { ScrollArea } from '#/components/elements/layout/ScrollArea';
import { BottomSheet } from '#/components/elements/overlays/BottomSheet';
import { DateTimeSelector } from '#/components/elements/pickers/DateTimeSelector';
import { Text } from '#/components/elements/text/Text';
import { color, componentPadding } from '#/constants/theme';
import { useAskBeforeNotification } from '#/hooks/useAskBeforeNotification';
import { useNotification } from '#/hooks/useNotification';
import { useRequestState } from '#/hooks/useRequestState';
import { trackEvent } from '#/platform/analytics';
import type { ActivityLog } from '#/records/activityLogs';
import { useAppDispatch } from '#/store';
import { requestOK } from '#/store/results';
import { updateUserActivityLogMisc } from '#/store/tracking/trackingChanges';
import { formatLongDate, formatLongDateTime } from '#/utils/dates';

type NoteDetailModalProps = { log: ActivityLog; isOpen: boolean; onClose: () => void };

/** Shows and edits a note. While editing, only the close icon discards the draft. */
export function NoteDetailModal({ log, isOpen, onClose }: NoteDetailModalProps) {
  const [isEditing, setIsEditing] = useState(false);

  return (
    <BottomSheet
      label="Note"
      header={<CloseRow px="screen" onPress={onClose} />}
      isOpen={isOpen}
      onClose={() => {
        if (!isEditing) onClose();
      }}
      onClosed={() => setIsEditing(false)}
      height={isEditing ? '95%' : '70%'}
      isDraggable={!isEditing}
    >
      <Col px="screen" style={styles.page}>
        <Icon type="image" name="add-note" size={60} containerStyle={styles.icon} />
        {isEditing ? (
          <NoteForm log={log} onSaved={onClose} />
        ) : (
          <>
            <Text weight="semiBold" textAlign="center" mt={4} mb={3}>
              {formatLongDate(log.activityAt)}
            </Text>
            <ScrollArea style={styles.note} contentContainerStyle={styles.noteText}>
              <Text selectable>{log.note}</Text>
            </ScrollArea>
            <Text variant="small" color={color.textSecondary} my={4}>
              {`Last modified: ${formatLongDateTime(log.updatedAt || log.activityAt)}`}
            </Text>
            <Button title="Edit Note" onPress={() => setIsEditing(true)} />
          </>
        )}
      </Col>
    </BottomSheet>
  );
}

function NoteForm({ log, onSaved }: { log: ActivityLog; onSaved: () => void }) {
  const dispatch = useAppDispatch();
  const { addMessage } = useNotification();
  const { loading } = useRequestState(updateUserActivityLogMisc);
  const [note, setNote] = useState(log.note ?? '');
  const [activityAt, setActivityAt] = useState(log.activityAt);
  useAskBeforeNotification(note !== (log.note ?? ''));

  const save = async () => {
    const change = { activityLogId: log.id, data: { note, activityAt } };
    const saved = await dispatch(updateUserActivityLogMisc(change));
    if (!requestOK(saved, updateUserActivityLogMisc)) return;
    trackEvent('click_activityHistory_editNote');
    addMessage('Note updated successfully!', { type: 'success' });
    onSaved();
  };

  return (
    <>
      <DateTimeSelector
        mode="datetime"
        variant="inline"
        defaultValue={activityAt}
        maximumDate={new Date()}
        onSelected={(picked) => setActivityAt(picked.toISOString())}
      />
      <Textarea aria-label="Note" value={note} onChangeText={setNote} autoFocus />
      <Button
        title="Submit"
        loading={loading}
        disabled={!note.trim() || note === log.note}
        onPress={save}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  icon: { alignSelf: 'center' },
  note: { flex: 1, borderRadius: 10, backgroundColor: color.secondaryBackground },
  noteText: { padding: componentPadding },
});
