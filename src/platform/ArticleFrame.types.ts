export type ArticleFrameProps = {
  /** An HTML fragment. Its scripts don't run. */
  html: string;
  /** Called with a pressed link, which the frame itself never follows. */
  onLink: (url: string) => void;
};
