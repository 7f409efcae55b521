import { PickerSelect } from '#/components/elements/pickers/PickerSelect';
import type { MedicalQuestionnaireItem, OptionValue } from '#/records/medical';
import { NO, optionOf, readText, readValue, YES } from '../answers';
import { RESPONSE_PLACEHOLDER, SHORT_TEXT_HEIGHT } from '../controls/TextAnswer';
import { Subheading } from '../controls/texts';
import { choice } from './choice';
import { checkedOnNext, combine, ifYes, when } from './combine';
import { ownWords, textsOf } from './ownWords';
import type { Question } from './Question';

const OTHER_BRAND_VALUE = 'OTHER';
const NO_BRAND = { label: 'Search for birth control brand...', value: '' };

/** The server sends two follow-ups with "Yes": the brands, and whether she was happy. */
const followUpsOf = ({ options }: MedicalQuestionnaireItem) => {
  const [brands, happiness] = optionOf(options, YES)?.relations ?? [];
  return { brands, happiness };
};

const brand: Question<{ brandUsed: OptionValue; brandLabel?: string }> = {
  initial: ({ stored }) => ({
    brandUsed: readValue(stored.brandUsed),
    brandLabel: readText(stored.brandLabel),
  }),
  isComplete: ({ brandUsed }) => brandUsed !== '',
  Body({ entry, form, change }) {
    const { questions, options } = followUpsOf(entry).brands ?? {};
    return (
      <>
        <Subheading text={questions?.default} />
        {options && (
          <PickerSelect
            label="Birth control brand"
            icon="search"
            items={[NO_BRAND, ...options]}
            placeholder={NO_BRAND.label}
            value={form.brandUsed || null}
            onValueChange={(value) =>
              change({ brandUsed: value, brandLabel: optionOf(options, value)?.label })
            }
          />
        )}
      </>
    );
  },
};

const otherBrand = ownWords('otherBrandUsed', {
  prompts: () => [
    { heading: 'Tell us the brand/method you used', placeholder: RESPONSE_PLACEHOLDER },
  ],
  height: SHORT_TEXT_HEIGHT,
  maxLength: 100,
});

const happiness = choice('selectedHappyOption', {
  heading: ' Were you happy with this option?',
  options: ({ entry }) => followUpsOf(entry).happiness?.options,
  scrolls: true,
});

const complaint = ownWords('medicationsTaking', {
  prompts: (entry) => textsOf(followUpsOf(entry).happiness?.options, NO),
});

/** Whether she has used birth control before, which one, and how it suited her. */
export const brandUsed = combine(
  choice(),
  ifYes(
    combine(
      brand,
      when('brandUsed', OTHER_BRAND_VALUE, checkedOnNext(otherBrand)),
      happiness,
      when('selectedHappyOption', NO, checkedOnNext(complaint)),
    ),
  ),
);
