import { Card } from '#/components/elements/cards/Card';
import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';
import type { OptionValue } from '#/store/entities/medical/types';
import { isBlank, NO, optionOf, readText, readValue, relationsOf, YES } from '../answers';
import { Options } from '../controls/Options';
import { promptOf, TextAnswer } from '../controls/TextAnswer';
import type { Question } from './Question';

type Form = { selectedHappy: OptionValue; selectedNoHappy: string };

/** Whether she was happy with the birth control that she bought last. */
export const lastPurchase: Question<Form> = {
  icon: () => 'contraceptive',
  initial: ({ stored }) => ({
    selectedHappy: readValue(stored.selectedHappy),
    selectedNoHappy: readText(stored.selectedNoHappy),
  }),
  isComplete: ({ selectedHappy, selectedNoHappy }) =>
    selectedHappy === YES || (selectedHappy === NO && !isBlank(selectedNoHappy)),
  // The answer is about the product on screen, even if an earlier answer named another.
  toAnswer: (form, { entry, stored }) => ({
    selectedOption: entry.questions?.product?.id ?? readValue(stored.selectedOption),
    ...form,
  }),
  render: ({ entry, form, change }) => (
    <>
      <Card>
        <Text
          variant="subheading"
          color={color.textLighter}
          textAlign="center"
          text={entry.questions?.product?.name}
        />
      </Card>
      <Options
        heading={entry.questions?.sub}
        options={entry.happyOptions}
        columns={2}
        selected={form.selectedHappy}
        onPress={(selectedHappy) => change({ selectedHappy, selectedNoHappy: '' })}
      />
      {form.selectedHappy === NO &&
        relationsOf(optionOf(entry.happyOptions, NO), 'inputArea')
          .map(promptOf)
          .map((prompt) => (
            <TextAnswer
              key={prompt.heading}
              {...prompt}
              value={form.selectedNoHappy}
              onChange={(selectedNoHappy) => change({ selectedNoHappy })}
            />
          ))}
    </>
  ),
};
