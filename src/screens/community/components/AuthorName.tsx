import { StyleSheet } from 'react-native';
import { Icon } from '#/components/elements/icons/Icon';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import type { Authored, CommunityUser } from '#/records/community';
import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';
import { DEFAULT_COMMUNITY_DISPLAY_NAME } from '../constants';

const ROLE_SYMBOLS = { Doctor: 'green-doctor-symbol', Moderator: 'moderator-symbol' } as const;

export const useIsOwn = ({ userId }: Authored) =>
  useAppSelector((state) => Number(getCurrentUser(state).id) === userId);

type AuthorNameProps = {
  user: CommunityUser;
  /** Her own topic under the default name is marked as hers. */
  isOwn?: boolean;
};

export function AuthorName({ user: { communityUserName, role }, isOwn }: AuthorNameProps) {
  const isMarked = isOwn && communityUserName === DEFAULT_COMMUNITY_DISPLAY_NAME;
  const name = communityUserName || DEFAULT_COMMUNITY_DISPLAY_NAME;
  return (
    <Row.L style={styles.row}>
      <Text
        weight="semiBold"
        numberOfLines={1}
        isAutoWrap
        text={isMarked ? `${name} (you)` : name}
      />
      {role.name !== 'User' && (
        <Icon type="image" name={ROLE_SYMBOLS[role.name]} size={15} ml={1} aria-label={role.name} />
      )}
    </Row.L>
  );
}

const styles = StyleSheet.create({ row: { flexShrink: 1 } });
