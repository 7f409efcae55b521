import { useFontScale } from '#/components/elements/text/useFontScale';

const ONE_COLUMN_FROM_SCALE = 1.5;

/** The columns of a grid of cards. In two, large text would break inside words. */
export const useColumnCount = () => (useFontScale(2) < ONE_COLUMN_FROM_SCALE ? 2 : 1);
