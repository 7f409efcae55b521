import { createFlex } from './createFlex';

export const Row = createFlex('row');
