import { PickerSelect } from '#/components/elements/pickers/PickerSelect';
import type { OptionValue } from '#/store/entities/medical/types';
import { freeTextRules, NO, optionOf, readText, readValue, relationsOf, YES } from '../answers';
import { Options } from '../controls/Options';
import {
  promptOf,
  RESPONSE_PLACEHOLDER,
  SHORT_TEXT_HEIGHT,
  TextAnswer,
} from '../controls/TextAnswer';
import { Subheading } from '../controls/texts';
import type { BodyProps, Question } from './Question';

const OTHER_BRAND_VALUE = 'OTHER';
const NO_BRAND = { label: 'Search for birth control brand...', value: '' };

type Form = {
  selectedOption: OptionValue;
  brandUsed: OptionValue;
  brandLabel?: string;
  otherBrandUsed: string;
  selectedHappyOption: OptionValue;
  medicationsTaking: string;
};

function BrandDetails({ entry, form, errors, change }: BodyProps<Form>) {
  const [brands, happiness] = optionOf(entry.options, YES)?.relations ?? [];
  const complaints = relationsOf(optionOf(happiness?.options, NO), 'inputArea').map(promptOf);

  return (
    <>
      <Subheading text={brands?.questions?.default} />
      {brands?.options && (
        <PickerSelect
          label="Birth control brand"
          icon="search"
          items={[NO_BRAND, ...brands.options]}
          placeholder={NO_BRAND.label}
          value={form.brandUsed || null}
          onValueChange={(value) =>
            change({ brandUsed: value, brandLabel: optionOf(brands.options, value)?.label })
          }
        />
      )}
      {form.brandUsed === OTHER_BRAND_VALUE && (
        <TextAnswer
          heading="Tell us the brand/method you used"
          placeholder={RESPONSE_PLACEHOLDER}
          height={SHORT_TEXT_HEIGHT}
          maxLength={100}
          value={form.otherBrandUsed}
          errors={errors.otherBrandUsed}
          onChange={(otherBrandUsed) => change({ otherBrandUsed })}
        />
      )}
      {happiness?.options && (
        <Options
          heading=" Were you happy with this option?"
          options={happiness.options}
          columns={2}
          scrolls
          selected={form.selectedHappyOption}
          onPress={(selectedHappyOption) => change({ selectedHappyOption, medicationsTaking: '' })}
        />
      )}
      {form.selectedHappyOption === NO &&
        complaints.map((prompt) => (
          <TextAnswer
            key={prompt.heading}
            {...prompt}
            value={form.medicationsTaking}
            errors={errors.medicationsTaking}
            onChange={(medicationsTaking) => change({ medicationsTaking })}
          />
        ))}
    </>
  );
}

/** Whether she has used birth control before, which one, and how it suited her. */
export const brandUsed: Question<Form> = {
  hasPaging: true,
  initial: ({ stored }) => ({
    selectedOption: readValue(stored.selectedOption),
    brandUsed: readValue(stored.brandUsed),
    brandLabel: readText(stored.brandLabel),
    otherBrandUsed: readText(stored.otherBrandUsed),
    selectedHappyOption: readValue(stored.selectedHappyOption),
    medicationsTaking: readText(stored.medicationsTaking),
  }),
  isComplete: (form) =>
    form.selectedOption === YES
      ? form.brandUsed !== '' && form.selectedHappyOption !== ''
      : form.selectedOption !== '',
  rules: {
    otherBrandUsed: (_, form) =>
      form.selectedOption === YES && form.brandUsed === OTHER_BRAND_VALUE
        ? freeTextRules()
        : undefined,
    medicationsTaking: (_, form) =>
      form.selectedOption === YES && form.selectedHappyOption === NO ? freeTextRules() : undefined,
  },
  toAnswer: (form, { stored }) => ({ ...stored, ...form }),
  render: (props) => (
    <>
      <Options
        options={props.entry.options}
        columns={2}
        selected={props.form.selectedOption}
        onPress={(selectedOption) => props.change({ selectedOption })}
      />
      {props.form.selectedOption === YES && <BrandDetails {...props} />}
    </>
  ),
};
