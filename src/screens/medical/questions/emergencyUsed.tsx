import { Input } from '#/components/elements/fields/Input';
import { Row } from '#/components/elements/layout/Row';
import { PickerSelect } from '#/components/elements/pickers/PickerSelect';
import { Text } from '#/components/elements/text/Text';
import type { OptionValue } from '#/store/entities/medical/types';
import { range } from '#/utils/lists';
import { trimSpaces } from '#/utils/text';
import { isBlank, readText, readValue, YES } from '../answers';
import { Options } from '../controls/Options';
import { Subheading } from '../controls/texts';
import type { Question } from './Question';

const DAYS = range(1, 31).map((day) => ({ label: String(day), value: String(day) }));
const WHEN = 'When did you last use emergency contraception?';
const WHICH = 'Which brand did you use?';

type Form = { selectedOption: OptionValue; daysUsed: string | null; brandUsed: string };

/** Whether she has used emergency contraception lately, when, and which one. */
export const emergencyUsed: Question<Form> = {
  hasPaging: true,
  initial: ({ stored }) => ({
    selectedOption: readValue(stored.selectedOption),
    daysUsed: readText(stored.daysUsed) || null,
    brandUsed: readText(stored.brandUsed),
  }),
  isComplete: ({ selectedOption, daysUsed, brandUsed }) =>
    selectedOption === YES ? daysUsed !== null && !isBlank(brandUsed) : selectedOption !== '',
  toAnswer: (form) => ({ ...form, brandUsed: trimSpaces(form.brandUsed) }),
  render: ({ entry, form, change }) => (
    <>
      <Options
        options={entry.options}
        columns={2}
        selected={form.selectedOption}
        onPress={(selectedOption) => change({ selectedOption })}
      />
      {form.selectedOption === YES && (
        <>
          <Subheading text={WHEN} />
          <Row.C>
            <PickerSelect
              label={WHEN}
              placeholder=""
              items={DAYS}
              value={form.daysUsed}
              onValueChange={(daysUsed) => change({ daysUsed })}
              style={{ width: 100 }}
            />
            <Text ml={3} text="days ago" />
          </Row.C>
          <Subheading text={WHICH} />
          <Input
            isBoxed
            aria-label={WHICH}
            renderErrorMessage={false}
            value={form.brandUsed}
            onChangeText={(brandUsed) => change({ brandUsed })}
          />
        </>
      )}
    </>
  ),
};
