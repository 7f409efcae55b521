import { createFlex } from './createFlex';

/** Sets its children from left to right. */
export const Row = createFlex('row');
