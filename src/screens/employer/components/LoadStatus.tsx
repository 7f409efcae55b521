import type { ReactNode } from 'react';
import { Loading } from '#/components/elements/Loading';
import { Text } from '#/components/elements/Text';
import { TryAgain } from '#/components/elements/TryAgain';
import { color } from '#/constants/theme';
import type { Loader } from '../useLoader';

type LoadStatusProps = {
  loader: Loader;
  /** What is loaded: "The insights". */
  subject: string;
  isEmpty: boolean;
  empty?: ReactNode;
};

/** The failed, loading or empty state of a list; nothing while it has rows and no failure. */
export function LoadStatus({ loader, subject, isEmpty, empty }: LoadStatusProps) {
  if (loader.hasFailed) {
    return <TryAgain text={`${subject} could not be loaded.`} onPress={loader.retry} />;
  }
  if (!isEmpty) return null;
  if (loader.isLoading) return <Loading my={9} />;
  if (typeof empty !== 'string') return empty;
  return <Text my={9} textAlign="center" color={color.textSecondary} text={empty} />;
}
