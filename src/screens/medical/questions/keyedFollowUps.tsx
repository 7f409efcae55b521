import type {
  AnswerData,
  MedicalQuestionnaireRelation,
  OptionValue,
} from '#/store/entities/medical/types';
import {
  freeTextRules,
  isBlank,
  isOfKind,
  NO,
  optionOf,
  type RelationKind,
  readValue,
  YES,
} from '../answers';
import { Options } from '../controls/Options';
import { promptOf, SHORT_TEXT_HEIGHT, TextAnswer } from '../controls/TextAnswer';
import type { Question } from './Question';

/** The answers to the follow-ups, by the key of their relation. */
type FollowUps = Record<string, OptionValue>;
type Form = { selectedOption: OptionValue; [followUpKey: string]: OptionValue };

type Settings = {
  /** The kind of relation that is a row of options; "inputText" is always a text field. */
  choiceKind: RelationKind;
  /** How many follow-ups must be answered under "Yes". */
  minimum: number;
  /** The key of the text field, in place of its relation's. */
  textKey?: string;
  /** With a maximum, the text `medicationsTaking` is checked as free text. */
  maximum?: number;
  /** No more than the maximum can be typed. */
  limitsTyping?: boolean;
  clearsOnNo?: boolean;
  restore: (stored: AnswerData) => AnswerData;
  write: (followUps: FollowUps, relations?: MedicalQuestionnaireRelation[]) => AnswerData;
};

/** Yes or no, with several follow-ups that the server names. */
export const keyedFollowUps = ({
  choiceKind,
  minimum,
  textKey,
  maximum,
  limitsTyping = false,
  clearsOnNo = false,
  restore,
  write,
}: Settings): Question<Form> => ({
  hasPaging: true,
  initial({ stored }) {
    const entries = Object.entries(restore(stored));
    const followUps = Object.fromEntries(entries.map(([key, value]) => [key, readValue(value)]));
    return { ...followUps, selectedOption: readValue(stored.selectedOption) };
  },
  isComplete({ selectedOption, ...followUps }) {
    if (selectedOption !== YES) return selectedOption !== '';
    const values = Object.values(followUps);
    return values.length >= minimum && !values.some((value) => isBlank(value));
  },
  rules: {
    medicationsTaking: (_, { selectedOption }) =>
      maximum && selectedOption === YES ? freeTextRules(maximum) : undefined,
  },
  toAnswer: ({ selectedOption, ...followUps }, { entry }) => ({
    selectedOption,
    ...write(followUps, optionOf(entry.options, selectedOption)?.relations),
  }),
  render({ entry, form: { selectedOption, ...followUps }, errors, change }) {
    const select = (value: OptionValue) => {
      const cleared = clearsOnNo && value === NO ? Object.keys(followUps) : [];
      change({ ...Object.fromEntries(cleared.map((key) => [key, ''])), selectedOption: value });
    };

    return (
      <>
        <Options options={entry.options} columns={2} selected={selectedOption} onPress={select} />
        {optionOf(entry.options, selectedOption)?.relations?.map((relation) => {
          const isText = isOfKind(relation, 'inputText');
          const key = (isText && textKey) || relation.key;
          if (!key) return null;
          const answer = (value: OptionValue) => change({ [key]: value });
          if (isText) {
            return (
              <TextAnswer
                key={key}
                {...promptOf(relation)}
                height={SHORT_TEXT_HEIGHT}
                maxLength={limitsTyping ? maximum : undefined}
                value={String(followUps[key] ?? '')}
                errors={errors.medicationsTaking}
                onChange={answer}
              />
            );
          }
          return (
            isOfKind(relation, choiceKind) && (
              <Options
                key={key}
                heading={relation.questions?.default}
                options={relation.options}
                columns={2}
                selected={followUps[key]}
                onPress={answer}
              />
            )
          );
        })}
      </>
    );
  },
});
