import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loading } from '#/components/elements/status/Loading';
import { StatusNote } from '#/components/elements/status/StatusNote';
import type { Fetch } from '#/hooks/useFetch';

type FetchStatusProps = PropsWithChildren<{
  fetch: Pick<Fetch, 'isLoading' | 'hasFailed' | 'retry'>;
  failedText: string;
}>;

/** A spinner while a request is pending, a retry after it has failed, and its children otherwise. */
export function FetchStatus({ fetch, failedText, children }: FetchStatusProps) {
  if (!fetch.isLoading && !fetch.hasFailed) return children;
  return (
    <View style={styles.place}>
      {fetch.hasFailed ? (
        <StatusNote picture="cloud-off" text={failedText} onRetry={fetch.retry} />
      ) : (
        <Loading my={7} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ place: { flexGrow: 1, justifyContent: 'center' } });
