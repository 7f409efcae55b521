import { Input } from '#/components/elements/fields/Input';
import { Row } from '#/components/elements/layout/Row';
import { PickerSelect } from '#/components/elements/pickers/PickerSelect';
import { Text } from '#/components/elements/text/Text';
import { range } from '#/utils/lists';
import { isBlank, readText } from '../answers';
import { Subheading } from '../controls/texts';
import { choice } from './choice';
import { combine, ifYes } from './combine';
import type { Question } from './Question';

const DAYS = range(1, 31).map((day) => ({ label: String(day), value: String(day) }));
const WHEN = 'When did you last use emergency contraception?';
const WHICH = 'Which brand did you use?';

const lastUse: Question<{ daysUsed: string | null; brandUsed: string }> = {
  initial: ({ stored }) => ({
    daysUsed: readText(stored.daysUsed) || null,
    brandUsed: readText(stored.brandUsed),
  }),
  isComplete: ({ daysUsed, brandUsed }) => daysUsed !== null && !isBlank(brandUsed),
  Body: ({ form, change }) => (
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
  ),
};

/** Whether she has used emergency contraception lately, when, and which one. */
export const emergencyUsed = combine(choice(), ifYes(lastUse));
