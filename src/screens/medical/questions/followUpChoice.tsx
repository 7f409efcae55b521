import { Fragment } from 'react';
import type {
  MedicalQuestionnaireItem,
  MedicalQuestionnaireRelation,
  OptionValue,
} from '#/store/entities/medical/types';
import { isOfKind, optionOf, type RelationKind, readValue, relationsOf, YES } from '../answers';
import { Options } from '../controls/Options';
import { Paragraphs, Subheading } from '../controls/texts';
import type { Question } from './Question';

type Form = { choice: OptionValue; followUp: OptionValue };

type Settings = {
  field: string;
  /** The kind of relation that holds the second question. */
  kind: RelationKind;
  relations?: (
    entry: MedicalQuestionnaireItem,
    choice: OptionValue,
  ) => MedicalQuestionnaireRelation[] | undefined;
  hasPaging?: boolean;
  /** The second answer is stored even after the first has changed to no. */
  keepsFollowUp?: boolean;
  showsDescriptions?: boolean;
};

/** Yes or no, with a second choice for yes. */
const followUpChoice = ({
  field,
  kind,
  relations = (entry, choice) => optionOf(entry.options, choice)?.relations,
  hasPaging = true,
  keepsFollowUp = false,
  showsDescriptions = false,
}: Settings): Question<Form> => ({
  hasPaging,
  initial: ({ stored }) => ({
    choice: readValue(stored.selectedOption),
    followUp: readValue(stored[field]),
  }),
  isComplete: ({ choice, followUp }) => (choice === YES ? followUp : choice) !== '',
  toAnswer: ({ choice, followUp }) => ({
    selectedOption: choice,
    [field]: choice === YES || keepsFollowUp ? followUp : '',
  }),
  render: ({ entry, form, change }) => (
    <>
      <Options
        options={entry.options}
        columns={2}
        selected={form.choice}
        onPress={(choice) => change({ choice })}
      />
      {showsDescriptions && <Paragraphs lines={entry.descriptions?.default} />}
      {relations(entry, form.choice)?.map((relation) => (
        <Fragment key={relation.questions?.default}>
          {isOfKind(relation, kind) && (
            <Options
              heading={relation.questions?.default}
              options={relation.options}
              selected={form.followUp}
              onPress={(followUp) => change({ followUp })}
            />
          )}
          {isOfKind(relation, 'DESCRIPTION') && (
            <>
              <Subheading text={relation.questions?.default} />
              <Paragraphs lines={relation.descriptions?.default} />
            </>
          )}
        </Fragment>
      ))}
    </>
  ),
});

export const bloodPressure = (settings?: Pick<Settings, 'keepsFollowUp' | 'relations'>) =>
  followUpChoice({ field: 'selectedBlood', kind: 'QUESTION', ...settings });

export const smoking = (settings: Pick<Settings, 'kind' | 'hasPaging'>) =>
  followUpChoice({
    field: 'selectedSmoke',
    showsDescriptions: true,
    relations: ({ options }, choice) =>
      choice === YES ? relationsOf(optionOf(options, YES), settings.kind) : [],
    ...settings,
  });
