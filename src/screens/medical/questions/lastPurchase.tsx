import { Card } from '#/components/elements/cards/Card';
import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';
import type { OptionValue } from '#/records/medical';
import { isBlank, NO, readValue } from '../answers';
import { choice } from './choice';
import { combine, when } from './combine';
import { ownWords, textsOf } from './ownWords';
import type { Question } from './Question';

/** The answer is about the product on screen, even if an earlier answer named another. */
const product: Question<{ selectedOption: OptionValue }> = {
  initial: ({ entry, stored }) => ({
    selectedOption: entry.questions?.product?.id ?? readValue(stored.selectedOption),
  }),
  isComplete: () => true,
  Body: ({ entry }) => (
    <Card>
      <Text
        variant="subheading"
        color={color.textLighter}
        textAlign="center"
        text={entry.questions?.product?.name}
      />
    </Card>
  ),
};

const complaint: Question<Record<string, string>> = {
  ...ownWords('selectedNoHappy', { prompts: ({ happyOptions }) => textsOf(happyOptions, NO) }),
  isComplete: ({ selectedNoHappy }) => !isBlank(selectedNoHappy),
  rules: undefined,
};

/** Whether she was happy with the birth control that she bought last. */
export const lastPurchase: Question = {
  ...combine(
    product,
    choice('selectedHappy', {
      heading: ({ entry }) => entry.questions?.sub,
      options: ({ entry }) => entry.happyOptions,
    }),
    when('selectedHappy', NO, complaint),
  ),
  icon: () => 'contraceptive',
};
