import { StatusNote } from './StatusNote';

type TryAgainProps = {
  /** The failure message. */
  text: string;
  onPress: () => void;
};

/** A section of a page that failed to load. */
export const TryAgain = ({ text, onPress }: TryAgainProps) => (
  <StatusNote text={text} onRetry={onPress} />
);
