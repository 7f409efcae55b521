import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loading } from '#/components/elements/status/Loading';
import { TryAgain } from '#/components/elements/status/TryAgain';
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
      {fetch.hasFailed ? <TryAgain text={failedText} onPress={fetch.retry} /> : <Loading my={7} />}
    </View>
  );
}

const styles = StyleSheet.create({ place: { flexGrow: 1, justifyContent: 'center' } });
