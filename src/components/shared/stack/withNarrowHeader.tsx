import { NarrowHeader } from '#/components/elements/layout/NarrowHeader';

/** The options of a page whose header holds only the back icon. */
export const withNarrowHeader = { header: () => <NarrowHeader /> };
