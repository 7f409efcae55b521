import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeaderBackIcon } from '#/components/elements/buttons/HeaderBackIcon';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { SearchBar } from '#/components/elements/fields/SearchBar';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { COMMUNITY_NOTIFICATIONS_HISTORY } from '#/constants/notifications';
import { DID_AWARE_COMMUNITY_NOTIFICATION } from '#/constants/storageKeys';
import { color, palette, screenPadding } from '#/constants/theme';
import { useDebounce } from '#/hooks/useDebounce';
import { useSavedAwareFlag } from '#/hooks/useSavedAwareFlag';
import { navigate } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  fetchExploreGroups,
  fetchMyGroups,
  setHeaderSearchBarGroupValue,
} from '#/store/entities/community/groups';
import { setHeaderSearchBarValue } from '#/store/entities/community/topics';
import { getCurrentUser, setDidAwareCommunityNotification } from '#/store/entities/users/auth';
import { isLoading } from '#/store/isLoading';
import { flattenMentions } from '#/utils/mentions';
import { RoundPicture } from '../components/RoundPicture';
import { GROUP_SEARCH_PLACEHOLDER, TOPIC_SEARCH_PLACEHOLDER } from '../constants';

const SEARCH_DELAY_MS = 100;

function OwnPicture() {
  const { profilePictureUrl, $avatarPlaceholder } = useAppSelector(getCurrentUser);
  return <RoundPicture uri={profilePictureUrl} title={$avatarPlaceholder} size={48} />;
}

function NotificationsButton() {
  const { didAwareCommunityNotification: isSeen = false } = useAppSelector(getCurrentUser);

  useSavedAwareFlag(DID_AWARE_COMMUNITY_NOTIFICATION, isSeen, setDidAwareCommunityNotification);

  const open = () =>
    navigate('SCREEN_COMMUNITY_NOTIFICATIONS', {
      selectedCategory: COMMUNITY_NOTIFICATIONS_HISTORY,
    });

  return (
    <Touchable aria-label={`Community notifications${isSeen ? '' : ', new'}`} onPress={open}>
      <OwnPicture />
      <Icon
        type="image"
        name={isSeen ? 'active-dot' : 'red-dot'}
        size={15}
        containerStyle={styles.dot}
      />
    </Touchable>
  );
}

/** The header of the feeds, where it searches topics, and of group management. */
export function CommunityHeader({ mode }: { mode: 'topics' | 'groups' }) {
  const dispatch = useAppDispatch();
  const { top } = useSafeAreaInsets();
  const [text, setText] = useState('');
  const search = useDebounce(text, SEARCH_DELAY_MS);
  const [isFocused, setIsFocused] = useState(false);
  const isSearching = useAppSelector(
    (state) => isFocused && isLoading(state, fetchMyGroups, fetchExploreGroups),
  );
  const isTopics = mode === 'topics';
  const setSearch = isTopics ? setHeaderSearchBarValue : setHeaderSearchBarGroupValue;

  useEffect(() => {
    dispatch(setSearch(search));
  }, [dispatch, setSearch, search]);

  return (
    <Col px="screen" pb={2} style={[styles.header, { paddingTop: top }]}>
      <Row.LR py={3}>
        <Row.L>
          {!isTopics && (
            <Col style={styles.back}>
              <HeaderBackIcon />
            </Col>
          )}
          <Icon
            type="image"
            name="nolu-community"
            width={83}
            height={48}
            aria-label="Nolu Community"
          />
        </Row.L>
        <Row.R style={styles.shortcuts}>
          <Icon
            type="image"
            name="community-language-setting"
            size={26}
            aria-label="Language settings"
            onPress={() => navigate('SCREEN_COMMUNITY_LANGUAGE_SETTING')}
          />
          <Icon
            type="image"
            name="community-setting"
            size={26}
            aria-label="Community settings"
            onPress={() => navigate('SCREEN_COMMUNITY_SETTING')}
          />
          {isTopics ? (
            <NotificationsButton />
          ) : (
            <Touchable aria-label="Profile" onPress={() => navigate('STACK_SETTINGS')}>
              <OwnPicture />
            </Touchable>
          )}
        </Row.R>
      </Row.LR>
      <SearchBar
        placeholder={isTopics ? TOPIC_SEARCH_PLACEHOLDER : GROUP_SEARCH_PLACEHOLDER}
        showLoading={isSearching}
        value={text}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        onChangeText={(typed) => setText(flattenMentions(typed))}
      />
    </Col>
  );
}

const styles = StyleSheet.create({
  header: { backgroundColor: color.secondaryBackground },
  back: { marginLeft: -screenPadding },
  shortcuts: { gap: 18 },
  dot: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    padding: 1,
    borderRadius: 10,
    backgroundColor: palette.white,
  },
});
