import { createFlex } from './createFlex';

export const Col = createFlex('column');
