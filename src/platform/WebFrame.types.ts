export type WebFrameProps = {
  uri: string;
  /** Called for each address that the page opens; returns whether the view loads it. */
  onLink: (url: string) => boolean;
  /** Gets no address where the browser hides it: that of another site. */
  onLoad: (url?: string) => void;
  onError: (kind: 'network' | 'http', details: object) => void;
};

/** What a page posts to the browser app before it opens an address. */
export const LINK_MESSAGE = 'nolu:link';
