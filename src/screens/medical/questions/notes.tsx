import { Hint, Paragraphs } from '../controls/texts';
import type { BodyProps, Question } from './Question';

/** A part that only informs. */
export const display = <Props extends object>(
  Body: Question<object, Props>['Body'],
  props?: Props,
): Question<object, Props> => ({
  initial: () => ({}),
  isComplete: () => true,
  Body,
  props,
});

const Notes = ({ entry }: BodyProps<object>) => <Paragraphs lines={entry.descriptions?.default} />;

/** The entry's descriptions. */
export const notes = display(Notes);

export const hint = (text: string) => display(Hint, { text });

export const SELECT_ALL = hint('Select all that apply');
