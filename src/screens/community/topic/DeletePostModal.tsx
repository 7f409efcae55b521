import { StyleSheet } from 'react-native';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { ConfirmDialog } from '#/components/shared/ConfirmDialog';
import { ParseMentionValues } from '#/components/shared/mentions/ParseMentionValues';
import { color, spacing } from '#/constants/theme';
import { useBusy } from '#/hooks/useBusy';
import type { CommunityPost } from '#/records/community';
import { useAppDispatch } from '#/store';
import { deleteComment } from '#/store/entities/community/commentFlows';
import { removeProductMentions } from '../editor/editing';

type DeletePostModalProps = { post: CommunityPost; isVisible: boolean; onClose: () => void };

export function DeletePostModal({ post, isVisible, onClose }: DeletePostModalProps) {
  const dispatch = useAppDispatch();
  const { isBusy, run } = useBusy();
  // Three whole lines and the border, so that the cut does not run through a line.
  const maxHeight = 72 * useFontScale(2) + 2;

  async function confirm() {
    // The button can still be pressed while the dialog fades out.
    if (!isVisible) return;
    await dispatch(deleteComment(post));
    onClose();
  }

  return (
    <ConfirmDialog
      title="Delete Comment"
      question="Are you sure you want to delete your comment permanently?"
      isVisible={isVisible}
      loading={isBusy}
      onConfirm={() => run(confirm)}
      onClose={onClose}
    >
      <ParseMentionValues
        disabled
        value={removeProductMentions(post.content)}
        containerStyle={[styles.preview, { maxHeight }]}
      />
    </ConfirmDialog>
  );
}

const styles = StyleSheet.create({
  preview: {
    overflow: 'hidden',
    paddingHorizontal: spacing[3],
    borderWidth: 1,
    borderRadius: 8,
    borderColor: color.line,
  },
});
