import { Fragment } from 'react';
import type {
  MedicalQuestionnaireItem,
  MedicalQuestionnaireRelation,
  OptionValue,
} from '#/records/medical';
import { isBlank, isText, optionOf, readValue } from '../answers';
import { Options, type OptionsProps } from '../controls/Options';
import { promptOf, SHORT_TEXT_HEIGHT, TextAnswer } from '../controls/TextAnswer';
import { Paragraphs, Subheading } from '../controls/texts';
import type { BodyProps, Question } from './Question';

type Form = Record<string, OptionValue>;

type Look = Pick<OptionsProps, 'columns'> & {
  /** The field of a follow-up's answer; by default the key that the server gives it. */
  fieldOf?: (relation: MedicalQuestionnaireRelation) => string | undefined;
  /** No more can be typed. */
  maxLength?: number;
};

const keyOf = ({ key }: MedicalQuestionnaireRelation) => key;

const shownFor = ({ options }: MedicalQuestionnaireItem, { selectedOption }: Form) =>
  optionOf(options, selectedOption)?.relations ?? [];

const isAsked = (relation: MedicalQuestionnaireRelation) => isText(relation) || relation.options;

const FollowUps = ({
  fieldOf = keyOf,
  columns,
  maxLength,
  entry,
  form,
  errors,
  change,
}: BodyProps<Form> & Look) =>
  shownFor(entry, form).map((relation) => {
    const { questions, descriptions, options } = relation;
    const heading = questions?.default;
    const field = fieldOf(relation) ?? '';
    if (isText(relation)) {
      return (
        <TextAnswer
          key={heading}
          {...promptOf(relation)}
          height={SHORT_TEXT_HEIGHT}
          maxLength={maxLength}
          value={String(form[field] ?? '')}
          errors={errors[field]}
          onChange={(text) => change({ [field]: text })}
        />
      );
    }
    if (options) {
      return (
        <Options
          key={heading}
          heading={heading}
          options={options}
          columns={columns}
          selected={form[field]}
          onPress={(value) => change({ [field]: value })}
        />
      );
    }
    return (
      <Fragment key={heading}>
        <Subheading text={heading} />
        <Paragraphs lines={descriptions?.default} />
      </Fragment>
    );
  });

/** Whatever the server sends with the selected option: further choices, text fields and notes. */
export const followUps = (look: Look = {}): Question<Form, Look> => {
  const { fieldOf = keyOf } = look;
  const fieldsOf = (relations: MedicalQuestionnaireRelation[]) =>
    relations.filter(isAsked).map((relation) => fieldOf(relation) ?? '');
  const allFields = ({ options = [] }: MedicalQuestionnaireItem) =>
    fieldsOf(options.flatMap(({ relations = [] }) => relations));
  return {
    initial: ({ entry, stored }) =>
      Object.fromEntries(allFields(entry).map((field) => [field, readValue(stored[field])])),
    isComplete: (form, { entry }) =>
      fieldsOf(shownFor(entry, form)).every((field) => !isBlank(form[field])),
    hidden(form, { entry }) {
      const shown = fieldsOf(shownFor(entry, form));
      return allFields(entry).filter((field) => !shown.includes(field));
    },
    Body: FollowUps,
    props: look,
  };
};

/** A single follow-up, whose answer goes into this field. */
export const followUp = (field: string, look?: Look) =>
  followUps({ ...look, fieldOf: () => field });
