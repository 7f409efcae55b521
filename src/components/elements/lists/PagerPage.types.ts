import type { PropsWithChildren } from 'react';

export type PagerPageProps = PropsWithChildren<{ isCurrent: boolean }>;
