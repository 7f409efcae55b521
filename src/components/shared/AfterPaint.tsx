import type { PropsWithChildren } from 'react';
import { useAfterPaint } from '#/hooks/useAfterPaint';

type AfterPaintProps = PropsWithChildren<{ isWaiting?: boolean }>;

/** The lower part of a long page: it renders once the upper part has its data and has been painted. */
export const AfterPaint = ({ isWaiting = false, children }: AfterPaintProps) =>
  useAfterPaint(!isWaiting) ? children : null;
