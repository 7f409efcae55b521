import { useNow } from '#/hooks/useNow';
import { fromNowShortHand } from '#/utils/fromNowShortHand';

/** How long ago something was written, as a part of a text. */
export const Age = ({ of }: { of: string }) => useNow(() => fromNowShortHand(of));
