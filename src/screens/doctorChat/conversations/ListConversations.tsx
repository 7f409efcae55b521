import { useIsFocused } from '@react-navigation/native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Page } from '#/components/elements/layout/Page';
import { PagedFlatList } from '#/components/shared/PagedFlatList';
import { screenPadding } from '#/constants/theme';
import { useConversationUpdates } from '#/hooks/useConversationUpdates';
import { usePagedList } from '#/hooks/usePagedList';
import { useAppSelector } from '#/store';
import { fetchConversations, getConversations } from '#/store/entities/doctorChats/conversations';
import { ConversationCard } from './ConversationCard';
import { NoConversations } from './NoConversations';

export function ListConversations() {
  const { bottom } = useSafeAreaInsets();
  const conversations = useAppSelector(getConversations);
  const list = usePagedList(fetchConversations, {}, conversations, useIsFocused());
  useConversationUpdates(list.reload);

  return (
    <Page px={0}>
      <PagedFlatList
        list={list}
        data={conversations.data}
        renderItem={({ item }) => <ConversationCard conversation={item} />}
        empty={<NoConversations />}
        failedText="We couldn't load your conversations."
        contentContainerStyle={{ padding: screenPadding, paddingBottom: bottom }}
      />
    </Page>
  );
}
