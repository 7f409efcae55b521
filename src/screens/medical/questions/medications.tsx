import { range } from '#/utils/lists';
import { NONE_VALUE, YES } from '../answers';
import { RESPONSE_PLACEHOLDER } from '../controls/TextAnswer';
import { choice } from './choice';
import { choices, withNoneOfTheAbove } from './choices';
import { combine, when } from './combine';
import { ownWords } from './ownWords';
import type { Question, QuestionContext } from './Question';

const MAX_LISTED_MEDICATIONS = 6;

/** The first six, ordered so that the two-column grid reads downwards, and "none of the above". */
export function medicationsByColumn({ entry: { medicationOptions = [] } }: QuestionContext) {
  const listed = medicationOptions
    .filter(({ value }) => value !== NONE_VALUE)
    .slice(0, MAX_LISTED_MEDICATIONS);
  const rows = Math.ceil(listed.length / 2);
  const cells = range(0, rows).flatMap((row) => listed.filter((_, index) => index % rows === row));
  return withNoneOfTheAbove(cells);
}

export const otherMedications: Question = ownWords('medicationsTaking', {
  prompts: ({ questions }) => [{ heading: questions?.sub1, placeholder: RESPONSE_PLACEHOLDER }],
});

/** The medications that she takes: some from a list and, if `othersField` is yes, others. */
export const medications = (
  othersField: string,
  {
    options = ({ entry }: QuestionContext) => entry.medicationOptions,
    others = otherMedications,
  } = {},
) =>
  combine(
    choices('selectedMedication', { options, columns: 2 }),
    choice(othersField, { heading: ' How about other medications?', scrolls: true }),
    when(othersField, YES, others),
  );
