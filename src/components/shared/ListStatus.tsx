import type { ReactNode } from 'react';
import { Loading } from '#/components/elements/status/Loading';
import { TryAgain } from '#/components/elements/status/TryAgain';
import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';
import type { PagedList } from '#/hooks/usePagedList';

type ListStatusProps = {
  list: PagedList;
  isEmpty: boolean;
  emptyText?: string;
  /** Shown in place of `emptyText`. */
  empty?: ReactNode;
  failedText: string;
  /** Shown while an empty list loads. */
  placeholder?: ReactNode;
};

/** The loading, failed or empty state, below a list's rows. */
export function ListStatus({
  list,
  isEmpty,
  emptyText,
  empty,
  failedText,
  placeholder,
}: ListStatusProps) {
  if (list.hasFailed) return <TryAgain text={failedText} onPress={list.retry} />;
  if (list.isLoading && isEmpty) return placeholder ?? <Loading my={7} />;
  if (list.isLoading && !list.isFirstPage) return <Loading my={7} />;
  if (!isEmpty) return null;
  if (empty || !emptyText) return empty;
  return <Text text={emptyText} textAlign="center" color={color.textSecondary} my={7} />;
}
