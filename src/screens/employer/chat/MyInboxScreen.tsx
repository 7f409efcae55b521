import { useIsFocused } from '@react-navigation/native';
import { Button } from '#/components/elements/buttons/Button';
import { HeaderBackIcon } from '#/components/elements/buttons/HeaderBackIcon';
import { SearchBar } from '#/components/elements/fields/SearchBar';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Divider } from '#/components/elements/layout/Divider';
import { Row } from '#/components/elements/layout/Row';
import { Screen } from '#/components/elements/layout/Screen';
import { Text } from '#/components/elements/text/Text';
import { ProfileButton } from '#/components/shared/HeaderButtons';
import { PagedFlatList } from '#/components/shared/PagedFlatList';
import { color, palette } from '#/constants/theme';
import { useConversationUpdates } from '#/hooks/useConversationUpdates';
import { usePagedList } from '#/hooks/usePagedList';
import { navigate } from '#/routing/navigate';
import { useAppSelector } from '#/store';
import { fetchConversations, getConversations } from '#/store/entities/doctorChats/conversations';
import { getListConversationsNFW } from '#/store/entities/employer/chats';
import { useSearch } from '../useSearch';
import { ConciergeButton } from './ConciergeButton';
import { InboxItem } from './InboxItem';

const SEARCH_PAUSE_MS = 1_000;

const MyInboxHeader = () => (
  <Row.LRT py={5} pr="screen">
    <HeaderBackIcon />
    <Col.X mr={4}>
      <Text variant="title" color={color.textLighter} maxFontSizeMultiplier={1.5} text="Inbox" />
      <Text color={color.textSecondary} maxFontSizeMultiplier={1.5}>
        Your message history with providers & your concierge team
      </Text>
    </Col.X>
    <ProfileButton />
  </Row.LRT>
);

const NoMessages = () => (
  <Col.C py={9}>
    <Icon name="chatbubble-ellipses-outline" size={50} color={palette.lightGrey} />
    <Text my={2} weight="bold" text="No Messages Yet!" />
    <Text textAlign="center" text={'Once you start a conversation,\nyour chat will show here.'} />
  </Col.C>
);

export function MyInboxScreen() {
  const conversations = useAppSelector(getListConversationsNFW);
  const source = useAppSelector(getConversations);
  const { search, field } = useSearch('Search inbox', SEARCH_PAUSE_MS);
  const query = { q: search, orderBy: 'updatedTime' } as const;
  const list = usePagedList(fetchConversations, query, source, useIsFocused());
  useConversationUpdates(list.reload);

  return (
    <Screen backgroundColor={palette.white}>
      <MyInboxHeader />
      <Col.X px="screen">
        <SearchBar {...field} mb={2} />
        <PagedFlatList
          list={list}
          data={conversations}
          renderItem={({ item }) => <InboxItem data={item} />}
          ItemSeparatorComponent={() => <Divider />}
          emptyText="No messages found"
          empty={!search && <NoMessages />}
          failedText="We couldn't load your inbox."
        />
        <Button
          mt={3}
          type="outline"
          title="Start a text chat"
          onPress={() => navigate('STACK_NFW_GET_CARE')}
        />
        <ConciergeButton my={3} />
      </Col.X>
    </Screen>
  );
}
