import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { ToggleButton } from '#/components/elements/buttons/ToggleButton';
import { Textarea } from '#/components/elements/fields/Textarea';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { PhotoButtons } from '#/components/shared/photo/PhotoButtons';
import type { FeedbackType } from '#/constants/feedback';
import { FB_TYPE_FEEDBACK, FB_TYPE_REPORT, FEEDBACK_MESSAGE_MAP } from '#/constants/feedback';
import { color, spacing } from '#/constants/theme';
import { useBusy } from '#/hooks/useBusy';
import { useDraft } from '#/hooks/useDraft';
import { useRequestState } from '#/hooks/useRequestState';
import { trackEvent } from '#/platform/analytics';
import { showChatDialog } from '#/platform/liveChat';
import { navigate, rememberPage } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { createDrafts } from '#/store/createDrafts';
import { addFeedback } from '#/store/entities/feedbacks/feedbacks';
import { getIsSingaporeUser } from '#/store/entities/users/users';
import { requestOK } from '#/store/results';
import { notify } from '#/store/ui';
import { uploadFileToServer } from '#/store/uploads';
import { SettingsPage } from '../SettingsPage';
import { MessageModal } from './MessageModal';

const KINDS = [
  { label: 'Report Issue', value: FB_TYPE_REPORT },
  { label: 'Provide Feedback', value: FB_TYPE_FEEDBACK },
] as const;

type Draft = { type: FeedbackType; content: string; photoUrl: string };

const EMPTY_DRAFT: Draft = { type: FB_TYPE_REPORT, content: '', photoUrl: '' };
const feedbackDrafts = createDrafts<Draft>('feedbackDrafts');

export function HelpCentreScreen() {
  const dispatch = useAppDispatch();
  const hasLiveChat = useAppSelector(getIsSingaporeUser);
  const { isBusy, run } = useBusy(addFeedback);
  const { loading: isUploading } = useRequestState(uploadFileToServer);
  const draft = useDraft(feedbackDrafts, 'feedback', EMPTY_DRAFT);
  const { content, photoUrl } = draft.values;
  const [type, setType] = useState(draft.values.type);
  const [isThanking, setIsThanking] = useState(false);

  function changeType(chosen: FeedbackType) {
    setType(chosen);
    if (content !== '') draft.change({ type: chosen });
  }

  async function submit() {
    const isPageOpen = rememberPage();
    const images = photoUrl ? [photoUrl] : [];
    const sent = await dispatch(
      addFeedback({ draftId: draft.id, data: { content, type, images } }),
    );
    if (!requestOK(sent, addFeedback)) return;
    if (type === FB_TYPE_REPORT) trackEvent('send_report');
    draft.end({ content, photoUrl });
    if (isPageOpen()) setIsThanking(true);
    else dispatch(notify({ message: FEEDBACK_MESSAGE_MAP[type].title, type: 'success' }));
  }

  return (
    <SettingsPage hasFooter>
      <Row mb={5} style={styles.kinds}>
        {KINDS.map(({ label, value }) => (
          <ToggleButton
            key={value}
            title={label}
            my={0}
            selected={value === type}
            onPress={() => changeType(value)}
            containerStyle={styles.grow}
          />
        ))}
      </Row>
      <Textarea
        placeholder="Type your note here..."
        height={160}
        renderErrorMessage={false}
        mb={5}
        value={content}
        onChangeText={(text) => draft.change({ content: text, type })}
      />
      <PhotoButtons
        viewTitle="View Photo"
        uploadTitle="Upload Photo"
        module="FEEDBACK"
        photoUrl={photoUrl}
        onImageUploaded={(url) => draft.change({ photoUrl: url, type })}
      />
      <Button
        mt={4}
        variant="white"
        border
        title="Submit"
        disabled={content === ''}
        loading={isBusy || isUploading}
        onPress={() => run(submit)}
      />
      <Col pt={7} style={[styles.grow, styles.footer]}>
        <Button
          variant="secondary"
          title="Visit our FAQs page"
          onPress={() => navigate('SCREEN_FAQ_WEBVIEW')}
        />
        {hasLiveChat && (
          <>
            <Text textAlign="center" color={color.textSecondary} my={2} text="or" />
            <Button variant="primary" title="Chat with us" onPress={() => showChatDialog()} />
          </>
        )}
      </Col>
      <MessageModal
        {...FEEDBACK_MESSAGE_MAP[type]}
        isVisible={isThanking}
        onClose={() => setIsThanking(false)}
      />
    </SettingsPage>
  );
}

const styles = StyleSheet.create({
  kinds: { flexWrap: 'wrap', gap: spacing[4] },
  grow: { flexGrow: 1 },
  footer: { justifyContent: 'flex-end' },
});
