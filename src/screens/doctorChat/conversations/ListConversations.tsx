import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { BottomSafeAreaView } from '#/components/elements/BottomSafeAreaView';
import { ButtonLink } from '#/components/elements/ButtonLink';
import { FlatList } from '#/components/elements/FlatList';
import { Page } from '#/components/elements/Page';
import { screenPadding } from '#/constants/theme';
import { useReconnect } from '#/hooks/useReconnect';
import { useRequestState } from '#/hooks/useRequestState';
import { useAppDispatch, useAppSelector } from '#/store';
import { fetchConversations, getConversations } from '#/store/entities/doctorChats/conversations';
import { nextPageOf } from '#/store/entities/doctorChats/nextPageOf';
import { ConversationCard } from './ConversationCard';
import { NoConversations } from './NoConversations';

export function ListConversations() {
  const dispatch = useAppDispatch();
  const { data, paginator, lastRequestAt } = useAppSelector(getConversations);
  const { loading, firstPage } = useRequestState(fetchConversations);
  const nextPage = nextPageOf(paginator);

  useEffect(() => {
    dispatch(fetchConversations({ page: 1 }));
  }, [dispatch]);

  const refresh = () => dispatch(fetchConversations({ page: 1 }));
  useReconnect(refresh);

  function loadMore() {
    if (nextPage && !loading) dispatch(fetchConversations({ page: nextPage, isLoadMore: true }));
  }

  return (
    <Page px={0}>
      <FlatList
        data={data}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <ConversationCard conversation={item} />}
        initialNumToRender={8}
        ListEmptyComponent={
          <NoConversations hasLoaded={Boolean(lastRequestAt)} loading={loading} onRetry={refresh} />
        }
        ListFooterComponent={
          <BottomSafeAreaView>
            {nextPage > 0 && <ButtonLink title="Load more" loading={loading} onPress={loadMore} />}
          </BottomSafeAreaView>
        }
        onEndReached={loadMore}
        refreshing={Boolean(loading && firstPage && data.length > 0)}
        onRefresh={refresh}
        contentContainerStyle={styles.content}
      />
    </Page>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1, padding: screenPadding } });
