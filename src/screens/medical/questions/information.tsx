import { Paragraphs } from '../controls/texts';
import type { Question } from './Question';

/** A page that only informs. */
export const information: Question = {
  initial: () => ({}),
  isComplete: () => true,
  toAnswer: () => undefined,
  render: ({ entry }) => <Paragraphs lines={entry.descriptions?.default} />,
};
