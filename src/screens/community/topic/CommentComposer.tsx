import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Loading } from '#/components/elements/status/Loading';
import { ConfirmDialog } from '#/components/shared/ConfirmDialog';
import { color, palette } from '#/constants/theme';
import { useBusy } from '#/hooks/useBusy';
import { useDraft } from '#/hooks/useDraft';
import type { Fetch } from '#/hooks/useFetch';
import { useNotification } from '#/hooks/useNotification';
import { announce } from '#/platform/announce';
import type { CommunityPost } from '#/records/community';
import { useAppDispatch, useAppSelector } from '#/store';
import { createDrafts } from '#/store/createDrafts';
import { addPostMics, editPostMics } from '#/store/entities/community/commentFlows';
import { findOwnPost } from '#/store/entities/community/comments';
import { requestOK } from '#/store/results';
import { findMentions, TRIGGER_MENTION_PRODUCT } from '#/utils/mentions';
import { findErrors } from '#/utils/validation';
import { RemovableImage } from '../components/AttachedImage';
import { COMMUNITY_COMMENT_MAX_CHARS, COMMUNITY_COMMENT_MIN_CHARS } from '../constants';
import { removeProductMentions } from '../editor/editing';
import { LengthWarning } from '../editor/LengthWarning';
import { MentionField, type MentionFieldRef } from '../editor/MentionField';
import { mentionStyles } from '../editor/mentionStyles';
import { CommentTagBar } from './CommentTagBar';
import {
  addMention,
  type Draft,
  getEditedContent,
  getMentions,
  getNewContent,
  type Mention,
  type MentionKind,
} from './draft';
import { MentionPicker } from './MentionPicker';
import { ProductChips } from './ProductChips';

const EMPTY_DRAFT: Draft = { text: '', products: [] };
const commentDrafts = createDrafts<Draft>('commentDrafts');

const toDraft = ({ content, editedAt }: CommunityPost): Draft => ({
  text: removeProductMentions(content),
  products: findMentions(content, TRIGGER_MENTION_PRODUCT).reverse(),
  editedAt,
});

export type CommentComposerRef = { focus: () => void };

type CommentComposerProps = {
  ref: Ref<CommentComposerRef>;
  topicId: number;
  mentionLists: Record<MentionKind, Fetch>;
  /** She opens or closes one of the lists. */
  onToggleList: () => void;
  /** The comment being edited. Give the composer a new key when it changes. */
  editedPost: CommunityPost | undefined;
  onPosted: () => void;
  onEditEnd: () => void;
};

/** Writes a new comment or edits one. The draft stays until it is sent or cleared. */
export function CommentComposer({
  ref,
  topicId,
  mentionLists,
  onToggleList,
  editedPost,
  onPosted,
  onEditEnd,
}: CommentComposerProps) {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const { addValidationMessage } = useNotification();
  const { isBusy, run } = useBusy(addPostMics, editPostMics);
  const field = useRef<MentionFieldRef>(null);
  const initialDraft = editedPost ? toDraft(editedPost) : EMPTY_DRAFT;
  const key = editedPost ? `comment ${editedPost.id}` : `topic ${topicId}`;
  const { id: draftId, values: draft, change, end } = useDraft(commentDrafts, key, initialDraft);
  const [hasTyped, setHasTyped] = useState(draftId !== undefined);
  const [isImageRemoved, setIsImageRemoved] = useState(false);
  const [mentionKind, setMentionKind] = useState<MentionKind>();
  const [isDiscarding, setIsDiscarding] = useState(false);
  const [isFocused, setIsFocused] = useState(false);

  const image = isImageRemoved ? undefined : editedPost?.images[0];
  const isEmpty = draft.text === '' && draft.products.length === 0;
  const canSend = draft.text.length >= COMMUNITY_COMMENT_MIN_CHARS && (hasTyped || isImageRemoved);

  const content = getNewContent(draft);
  const latestEqual = useAppSelector((state) => findOwnPost(state, topicId, content));
  // Its response was lost, with the connection or in a reload of the tab.
  const hasArrived = draft.sentAfter !== undefined && latestEqual > draft.sentAfter;
  const handleArrival = useEffectEvent(() => end());
  useEffect(() => {
    if (hasArrived) handleArrival();
  }, [hasArrived]);

  useImperativeHandle(ref, () => ({ focus: () => field.current?.focusEndOf(draft.text) }));

  /** Her text belongs to the version that she saw when she began to change it. */
  const changeText = (changes: Partial<Draft>) =>
    change({ editedAt: draft.editedAt, sentAfter: undefined, ...changes });

  function endEdit() {
    end();
    onEditEnd();
  }

  function pickMention(kind: MentionKind, mention: Mention) {
    const changed = addMention(draft, kind, mention);
    changeText(changed);
    setMentionKind(undefined);
    field.current?.focusEndOf(changed.text);
  }

  async function post() {
    const errors = findErrors({ content: draft.text }, { content: { presence: true } });
    if (errors) return addValidationMessage(errors);
    change({ sentAfter: latestEqual });
    const data = { content };
    if (!requestOK(await dispatch(addPostMics({ topicId, draftId, data })), addPostMics)) return;
    announce('Comment sent');
    if (!end(draft)) Keyboard.dismiss();
    setMentionKind(undefined);
    onPosted();
  }

  async function saveEdit({ id, content, images }: CommunityPost) {
    const data = {
      content: draftId ? getEditedContent(draft) : content,
      editedAt: draft.editedAt,
      deleteImages: isImageRemoved ? images.map((removed) => removed.id) : undefined,
    };
    const result = await dispatch(editPostMics({ id, draftId, data }));
    if (!requestOK(result, editPostMics)) return;
    if (result.payload) endEdit();
    // She has been told, so the next press replaces the newer text.
    else change({ ...draft, editedAt: undefined });
  }

  return (
    <Col style={[styles.panel, { paddingBottom: bottom }]}>
      {mentionKind && (
        <MentionPicker
          key={mentionKind}
          list={mentionLists[mentionKind]}
          kind={mentionKind}
          mentioned={getMentions(draft, mentionKind)}
          onPick={(mention) => pickMention(mentionKind, mention)}
        />
      )}
      <Col px="screen" pt={3}>
        {image && <RemovableImage image={image} onRemove={() => setIsImageRemoved(true)} />}
        <Row.LRB>
          <Row.X px="component" style={[styles.field, isFocused && mentionStyles.focusedFrame]}>
            <Col.X>
              <MentionField
                ref={field}
                autoFocus={editedPost !== undefined}
                placeholder={editedPost ? 'Edit comment...' : 'Add comment...'}
                maxLength={COMMUNITY_COMMENT_MAX_CHARS}
                minHeight={42}
                maxHeight={130}
                value={draft.text}
                onFocus={() => setIsFocused(true)}
                onBlur={() => setIsFocused(false)}
                onChange={(text) => {
                  changeText({ text });
                  setHasTyped(true);
                }}
              />
              <ProductChips products={draft.products} />
            </Col.X>
            {(editedPost || !isEmpty) && (
              <Icon
                type="image"
                name="cross-circle"
                size={18}
                mt={4}
                ml={2}
                aria-label={editedPost ? 'Cancel editing' : 'Clear comment'}
                onPress={() => (editedPost ? setIsDiscarding(true) : end())}
              />
            )}
          </Row.X>
          <Col.C ml={2} style={styles.send}>
            {/* Stays while it is busy, and so keeps the focus. */}
            <Icon
              type="image"
              name="add-comment"
              size={44}
              aria-label={editedPost ? 'Save comment' : 'Send comment'}
              disabled={!canSend || isBusy}
              containerStyle={isBusy ? styles.hidden : !canSend && styles.dimmed}
              onPress={() => run(() => (editedPost ? saveEdit(editedPost) : post()))}
            />
            {isBusy && <Loading style={StyleSheet.absoluteFill} />}
          </Col.C>
        </Row.LRB>
        <LengthWarning
          name="Comment"
          text={draft.text}
          minimum={COMMUNITY_COMMENT_MIN_CHARS}
          delay={200}
        />
      </Col>
      <CommentTagBar
        activeKind={mentionKind}
        onChange={(kind) => {
          setMentionKind(kind);
          onToggleList();
        }}
      />
      <ConfirmDialog
        title="Delete Draft"
        question="Are you sure you want to delete your draft?"
        isVisible={isDiscarding}
        onConfirm={endEdit}
        onClose={() => setIsDiscarding(false)}
      />
    </Col>
  );
}

const styles = StyleSheet.create({
  panel: {
    flexShrink: 1,
    borderTopWidth: 1,
    borderColor: color.line,
    backgroundColor: palette.white,
  },
  field: { borderWidth: 1, borderRadius: 22, borderColor: color.line },
  send: { width: 44, height: 44 },
  dimmed: { opacity: 0.3 },
  hidden: { opacity: 0 },
});
