import type { AnswerData, MedicalQuestionnaireItem, OptionValue } from '#/records/medical';
import { trimSpaces } from '#/utils/text';
import { optionOf, readList, readText, readValue } from '../answers';
import { restoreSelection } from './choices';
import type { QuestionContext } from './Question';

/**
 * Turns the fields of a form into what the server expects where it expects something else. The
 * services differ in details that the user never sees; a new question needs none of this.
 */
export type AnswerFormat = (
  answer: AnswerData,
  context: QuestionContext & {
    /** Whether she has used a control since the question opened. */
    isChanged: boolean;
  },
) => AnswerData;

/** Some answers also carry the fields of a list's page. */
export const paged: AnswerFormat = (answer, { isChanged }) =>
  isChanged ? { ...answer, page: 1, limit: 100 } : answer;

const withText =
  (write: (text: string) => string) =>
  (field = 'medicationsTaking'): AnswerFormat =>
  (answer) => ({ ...answer, [field]: write(readText(answer[field])) });

/** Keeps the spaces between words as typed. */
export const trimmed = withText((text) => text.trim());
export const withSingleSpaces = withText(trimSpaces);

/** Repeats the follow-ups of the selected option. */
export const withRelations =
  (field = 'selectedOption'): AnswerFormat =>
  (answer, { entry }) => ({
    ...answer,
    relations: optionOf(entry.options, answer[field])?.relations,
  });

type Values = readonly OptionValue[];

const withList =
  (write: (selected: Values, options: Values, stored: Values) => Values) =>
  (field = 'selectedOption'): AnswerFormat =>
  (answer, { entry, stored }) => {
    const options = listedIn(entry);
    const values = options.map(({ value }) => value);
    const selected = readList(answer[field]).map(readValue);
    return {
      ...answer,
      [field]: write(selected, values, restoreSelection(stored[field], options)),
    };
  };

const listedIn = ({ medicationOptions, options = [] }: MedicalQuestionnaireItem) =>
  medicationOptions ?? options;

/** Those that the order leaves out, like the app's own "none of the above", come last. */
const sort = (selected: Values, order: Values) =>
  [...new Set([...order, ...selected])].filter((value) => selected.includes(value));

/** Object keys are text, and list whole numbers first, in rising order. */
const asKeys = (values: Values) =>
  Object.keys(Object.fromEntries(values.map((value) => [value, true])));

export const inOptionOrder = withList(sort);

export const asText = withList((selected, options) => asKeys(sort(selected, options)));

/** Like `asText`, but the values stored before come right after the first option. */
export const asFlags = withList((selected, options, stored) =>
  asKeys(sort(selected, [...options.slice(0, 1), ...stored, ...options])),
);
