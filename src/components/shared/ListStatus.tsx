import type { ReactNode } from 'react';
import { ListLoading } from '#/components/elements/status/ListLoading';
import { Loading } from '#/components/elements/status/Loading';
import { StatusNote } from '#/components/elements/status/StatusNote';
import type { PagedList } from '#/hooks/usePagedList';

type ListStatusProps = {
  list: PagedList;
  isEmpty: boolean;
  emptyText?: string;
  /** Shown in place of `emptyText`. */
  empty?: ReactNode;
  failedText: string;
  /** Other parts of the page follow, so it stays small. */
  isSection?: boolean;
  /** Shown while an empty list loads, in place of rows with a round picture. */
  placeholder?: ReactNode;
};

/** The loading, failed or empty state, below a list's rows. */
export function ListStatus({
  list,
  isEmpty,
  emptyText,
  empty,
  failedText,
  isSection = false,
  placeholder,
}: ListStatusProps) {
  if (list.hasFailed) {
    const picture = isEmpty && !isSection ? 'cloud-off' : undefined;
    return <StatusNote picture={picture} text={failedText} onRetry={list.retry} />;
  }
  if (list.isLoading && isEmpty) return placeholder ?? <ListLoading />;
  if (list.isLoadingMore) return <Loading my={7} />;
  if (!isEmpty) return null;
  if (empty || !emptyText) return empty;
  return <StatusNote picture={isSection ? undefined : 'plant'} text={emptyText} />;
}
