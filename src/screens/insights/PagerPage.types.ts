import type { PropsWithChildren } from 'react';

export type PagerPageProps = PropsWithChildren<{ width: number; isCurrent: boolean }>;
