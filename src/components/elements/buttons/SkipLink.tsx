export type SkipLinkProps = { title: string; onPress: () => void };

/** Only a browser is used by keyboard. */
export const SkipLink = (_: SkipLinkProps) => null;
