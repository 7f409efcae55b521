import { Button } from '#/components/elements/buttons/Button';
import { Page } from '#/components/elements/layout/Page';
import { Text } from '#/components/elements/text/Text';
import { ListStatus } from '#/components/shared/ListStatus';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { TitledDialog } from '#/components/shared/TitledDialog';
import { useBusy } from '#/hooks/useBusy';
import { usePagedList } from '#/hooks/usePagedList';
import type { BlockedUserRecord } from '#/records/community';
import { useAppDispatch, useAppSelector } from '#/store';
import { fetchBlockUsers, getBlockUsers, unblock } from '#/store/entities/community/blocks';
import { AddRemoveMark, CardRow } from '../components/CardRow';
import { useSelection } from '../components/useSelection';
import { DEFAULT_COMMUNITY_DISPLAY_NAME } from '../constants';

const nameOf = ({ blockUser }: BlockedUserRecord) =>
  blockUser.communityUserName || DEFAULT_COMMUNITY_DISPLAY_NAME;

type UnblockUserModalProps = { block: BlockedUserRecord; isVisible: boolean; onClose: () => void };

function UnblockUserModal({ block, isVisible, onClose }: UnblockUserModalProps) {
  const dispatch = useAppDispatch();
  const { isBusy, run } = useBusy();

  async function confirm() {
    if (await dispatch(unblock(block))) onClose();
  }

  return (
    <TitledDialog title={`Unblock ${nameOf(block)}?`} isVisible={isVisible} onClose={onClose}>
      <Text textAlign="center">
        If you unblock this user, you may receive notifications from and see things that this user
        posts or comments on Nolu Community.
      </Text>
      <Button title="Unblock" loading={isBusy} onPress={() => run(confirm)} />
      <Button type="outline" title="Cancel" onPress={onClose} />
    </TitledDialog>
  );
}

export function BlockUserScreen() {
  const blocks = useAppSelector(getBlockUsers);
  const list = usePagedList(fetchBlockUsers, {}, blocks);
  const selection = useSelection<BlockedUserRecord>();

  return (
    <Page preset="scroll" hasFooter py={3}>
      <SectionTitle text="Blocked Users:" />
      <Text weight="semiBold" mb={4}>
        Once you block someone, you will no longer receive notifications from or see things that
        user posts or comments on Nolu Community.
      </Text>
      {blocks.data.map((block) => (
        <CardRow
          key={block.id}
          title={nameOf(block)}
          aria-label={`Unblock ${nameOf(block)}`}
          right={<AddRemoveMark isAdded />}
          onPress={() => selection.open(block)}
        />
      ))}
      <ListStatus
        list={list}
        isEmpty={blocks.data.length === 0}
        emptyText="You haven't blocked anyone."
        failedText="We couldn't load your blocked users."
      />
      {selection.item && (
        <UnblockUserModal
          block={selection.item}
          isVisible={selection.isOpen}
          onClose={selection.close}
        />
      )}
    </Page>
  );
}
