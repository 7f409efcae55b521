import { createFlex } from './createFlex';

/** Stacks its children from top to bottom. */
export const Col = createFlex('column');
