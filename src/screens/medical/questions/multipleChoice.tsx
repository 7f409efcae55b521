import type { MedicalQuestionnaireItem, OptionValue } from '#/store/entities/medical/types';
import { NONE_VALUE } from '../answers';
import { Options } from '../controls/Options';
import { Hint } from '../controls/texts';
import type { Question } from './Question';
import { type ListFormat, restoreSelection, toggle, withNoneOfTheAbove } from './selection';

type Settings = {
  field?: string;
  format: ListFormat;
  hasPaging?: boolean;
  exclusive?: OptionValue;
  /** The exclusive option is the app's own last button. */
  hasOwnNone?: boolean;
  /** Pressing the exclusive option again keeps it selected. */
  keepsNone?: boolean;
  columns?: 1 | 2;
  hint?: string;
};

export const SELECT_ALL_HINT = 'Select all that apply';

export function multipleChoice({
  field = 'selectedOption',
  format,
  hasPaging,
  exclusive = NONE_VALUE,
  hasOwnNone = false,
  keepsNone = false,
  columns,
  hint,
}: Settings): Question<{ selected: OptionValue[] }> {
  const optionsOf = ({ options = [] }: MedicalQuestionnaireItem) =>
    hasOwnNone ? withNoneOfTheAbove(options, exclusive) : options;

  return {
    hasPaging,
    initial: ({ entry, stored }) => ({
      selected: restoreSelection(stored[field], optionsOf(entry)),
    }),
    isComplete: ({ selected }) => selected.length > 0,
    toAnswer: ({ selected }, { entry, stored }) => ({
      [field]:
        selected[0] === exclusive ? [exclusive] : format(selected, optionsOf(entry), stored[field]),
    }),
    render: ({ entry, form: { selected }, change }) => (
      <>
        <Hint text={hint} />
        <Options
          options={optionsOf(entry)}
          columns={columns}
          selected={selected}
          onPress={(value) =>
            change({
              selected:
                keepsNone && value === exclusive ? [value] : toggle(selected, value, exclusive),
            })
          }
        />
      </>
    ),
  };
}
