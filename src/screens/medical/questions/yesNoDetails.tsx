import type { OptionValue } from '#/store/entities/medical/types';
import { trimSpaces } from '#/utils/text';
import {
  freeTextRules,
  MIN_TEXT_LENGTH,
  NO,
  optionOf,
  type RelationKind,
  readText,
  readValue,
  relationsOf,
  YES,
} from '../answers';
import { Options } from '../controls/Options';
import { promptOf, TextAnswer, type TextPrompt } from '../controls/TextAnswer';
import { Hint, Paragraphs } from '../controls/texts';
import type { Question } from './Question';

type Form = { choice: OptionValue; text: string };

const TEXT_CONDITIONS = {
  any: () => true,
  filled: (text: string) => text !== '',
  valid: (text: string) => trimSpaces(text).length >= MIN_TEXT_LENGTH,
};

type Settings = {
  /** The text field under "Yes": a relation of that option, or the app's own. */
  details: RelationKind | TextPrompt;
  choiceField?: string;
  textField?: string;
  /** How the text is trimmed for the answer; as typed by default. */
  trim?: (text: string) => string;
  hasPaging?: boolean;
  storesRelations?: boolean;
  /** What the text must be under "Yes" for Next to be enabled. */
  needsText?: keyof typeof TEXT_CONDITIONS;
  /** Pressing an option empties the text. */
  clearsText?: boolean;
  maximum?: number;
  /** No more than the maximum can be typed. */
  limitsTyping?: boolean;
  /** Pressing an option scrolls the page to its end. */
  scrolls?: boolean;
  textHeight?: number;
  descriptions?: 'above' | 'unlessYes' | 'underNo';
};

export const trimEnds = (text: string) => text.trim();

/** Yes or no, with details in her own words for yes. */
export const yesNoDetails = ({
  details,
  choiceField = 'selectedOption',
  textField = 'medicationsTaking',
  trim = (text) => text,
  hasPaging,
  storesRelations = false,
  needsText = 'filled',
  clearsText = false,
  maximum,
  limitsTyping = false,
  scrolls,
  textHeight,
  descriptions,
}: Settings): Question<Form> => ({
  hasPaging,
  initial: ({ stored }) => ({
    choice: readValue(stored[choiceField]),
    text: readText(stored[textField]),
  }),
  isComplete: ({ choice, text }) =>
    choice === YES ? TEXT_CONDITIONS[needsText](text) : choice !== '',
  rules: { text: (_, { choice }) => (choice === YES ? freeTextRules(maximum) : undefined) },
  toAnswer: ({ choice, text }, { entry }) => ({
    [choiceField]: choice,
    [textField]: trim(text),
    ...(storesRelations && { relations: optionOf(entry.options, choice)?.relations }),
  }),
  render({ entry, form: { choice, text }, errors, change }) {
    const prompts =
      typeof details === 'string'
        ? relationsOf(optionOf(entry.options, choice), details).map(promptOf)
        : [details];
    const paragraphs = <Paragraphs lines={entry.descriptions?.default} />;
    return (
      <>
        {descriptions === 'above' && paragraphs}
        <Options
          options={entry.options}
          columns={2}
          scrolls={scrolls}
          selected={choice}
          onPress={(value) => change({ choice: value, ...(clearsText && { text: '' }) })}
        />
        {choice === YES &&
          prompts.map((prompt) => (
            <TextAnswer
              key={prompt.heading}
              {...prompt}
              height={textHeight}
              value={text}
              maxLength={limitsTyping ? maximum : undefined}
              errors={errors.text}
              onChange={(typed) => change({ text: typed })}
            />
          ))}
        {choice === YES && needsText === 'valid' && (
          <Hint text={`Please write at least ${MIN_TEXT_LENGTH} characters.`} />
        )}
        {descriptions === 'unlessYes' && choice !== YES && paragraphs}
        {descriptions === 'underNo' && choice === NO && paragraphs}
      </>
    );
  },
});
