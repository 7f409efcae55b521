import type { PropsWithChildren } from 'react';
import { useAfterPaint } from '#/hooks/useAfterPaint';

/** The lower part of a long page: it renders once the upper part has been painted. */
export const AfterPaint = ({ children }: PropsWithChildren) => (useAfterPaint() ? children : null);
