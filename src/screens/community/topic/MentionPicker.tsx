import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { SearchBar } from '#/components/elements/fields/SearchBar';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Text } from '#/components/elements/text/Text';
import { FetchStatus } from '#/components/shared/FetchStatus';
import { color, spacing } from '#/constants/theme';
import type { Fetch } from '#/hooks/useFetch';
import { hasMouseAndKeyboard } from '#/platform/device';
import type { CommunityUser } from '#/records/community';
import { useAppSelector } from '#/store';
import { groupLists } from '#/store/entities/community/groups';
import { getCommunityProducts } from '#/store/entities/community/products';
import {
  getCommunityDoctorOnTopic,
  getCommunityUserOnTopic,
} from '#/store/entities/community/tags';
import { getCurrentUser } from '#/store/entities/users/auth';
import { isInString } from '#/utils/text';
import { RoundPicture } from '../components/RoundPicture';
import { MENTION_KINDS, type Mention, type MentionKind } from './draft';

const PICTURE_SIZE = 36;

type Offer = Mention & { label?: string; picture: ReactNode };

const picture = (uri: string | null) => <RoundPicture uri={uri} size={PICTURE_SIZE} />;

function useCandidates(kind: MentionKind): Offer[] {
  const ownId = useAppSelector((state) => Number(getCurrentUser(state).id));
  const users = useAppSelector(getCommunityUserOnTopic).data;
  const doctors = useAppSelector(getCommunityDoctorOnTopic).data;
  const products = useAppSelector(getCommunityProducts).data;
  const groups = useAppSelector(groupLists.ALL_GROUPS).data;
  const isOther = ({ id }: CommunityUser) => id !== ownId;

  switch (kind) {
    case 'Mention':
      return users.filter(isOther).map((user) => ({
        id: String(user.id),
        name: user.communityUserName,
        picture: picture(user.profilePictureUrl),
      }));
    case 'Doctor':
      return doctors.filter(isOther).map(({ id, name, country, profilePictureUrl }) => ({
        id: String(id),
        name,
        label: `${name} (${country})`,
        picture: picture(profilePictureUrl),
      }));
    case 'Product':
      return products.map(({ productKey, name, icon }) => ({
        id: productKey,
        name,
        picture: <Icon type="image" name={icon} size={28} mx={1} />,
      }));
    case 'Group':
      return groups.map(({ id, name, icon }) => ({ id: String(id), name, picture: picture(icon) }));
  }
}

type MentionPickerProps = {
  /** The request for this kind's list. */
  list: Fetch;
  kind: MentionKind;
  mentioned: Mention[];
  onPick: (mention: Mention) => void;
};

/** Offers the users, doctors, products or groups that the comment does not mention yet. */
export function MentionPicker({ list, kind, mentioned, onPick }: MentionPickerProps) {
  const [search, setSearch] = useState('');
  const { noun } = MENTION_KINDS[kind];
  const offers = useCandidates(kind).filter(
    ({ id, name }) => isInString(name, search) && !mentioned.some((mention) => mention.id === id),
  );

  function renderOffers() {
    if (offers.length === 0) {
      return (
        <Text textAlign="center" color={color.textSecondary} my={5} text={`No ${noun} found`} />
      );
    }
    return offers.map(({ id, name, label = name, picture }) => (
      <Touchable key={id} onPress={() => onPick({ id, name })} style={styles.offer}>
        {picture}
        <Text weight={500} isAutoWrap text={label} />
        {kind === 'Doctor' && <Icon type="image" name="green-doctor-symbol" size={15} />}
      </Touchable>
    ));
  }

  return (
    <Col role="group" aria-label={`Mention a ${noun}`} px="screen" pt={3} style={styles.picker}>
      <SearchBar
        autoFocus={hasMouseAndKeyboard}
        placeholder={`Search for a ${noun}...`}
        value={search}
        onChangeText={setSearch}
      />
      <ScrollView keyboardShouldPersistTaps="handled">
        {/* Until its request succeeds, the stored list may be that of another topic. */}
        <FetchStatus fetch={list} failedText={`We couldn't load the ${noun}s.`}>
          {renderOffers()}
        </FetchStatus>
      </ScrollView>
    </Col>
  );
}

const styles = StyleSheet.create({
  picker: { flexShrink: 1, maxHeight: 300 },
  offer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing[3],
    minHeight: 52,
    borderBottomWidth: 1,
    borderColor: color.line,
  },
});
