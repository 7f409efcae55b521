import { ChoiceCard } from '#/components/elements/cards/ChoiceCard';
import { Pager } from '#/components/elements/lists/Pager';
import { Text } from '#/components/elements/text/Text';
import type { EmergencyBrand, MedicalQuestionnaire, OptionValue } from '#/records/medical';
import { answerOf, readText, readValue } from '../answers';
import { Options } from '../controls/Options';
import { Hint, Paragraphs } from '../controls/texts';
import type { Question, QuestionContext } from './Question';

const LAST_PROTECT_INTERCOURSE: Partial<Record<string, string>> = {
  PAST_12_HOURS: 'in the past 12 hours',
  BT_12_48_HOURS: 'between 12 to 48 hours ago',
  BT_2_4_DAYS: 'between 2 and 4 days ago',
  M_4_DAYS: 'more than 4 days ago',
  DID_NOT: 'I didn’t. I just want to be prepared.',
};

/** After these times only the pill that works for longest is offered. */
const LATE_INTERCOURSE = ['BT_12_48_HOURS', 'BT_2_4_DAYS'];
const LONGEST_WORKING_BRAND = 'Ella';

const intercourseOf = (record: MedicalQuestionnaire) =>
  readText(answerOf(record, 'LAST_UNPROTECTED_INTERCOURSE').selected);

function brandsOf({ entry: { options = [] }, record }: QuestionContext) {
  const isLate = LATE_INTERCOURSE.includes(intercourseOf(record));
  return options
    .filter(({ value }) => !isLate || value === LONGEST_WORKING_BRAND)
    .flatMap(({ label, data }) => (data && !Array.isArray(data) ? { ...data, label } : []));
}

const Brand = ({ name, unit, price, ingredient, content, description }: EmergencyBrand) => (
  <>
    <Text variant="subheading" textAlign="center" text={name} />
    <Text role="none" variant="heading" text={`${unit} ${price}*`} />
    <Text weight="bold" textAlign="center" text={ingredient} />
    {content?.map((line) => (
      <Text key={line} textAlign="center" text={line} />
    ))}
    <Hint text={description} />
  </>
);

export const emergencyBrand: Question<{ productId: OptionValue; productIndex: OptionValue }> = {
  isFooterPinned: true,
  icon: () => 'category',
  initial(context) {
    const { stored } = context;
    const brands = brandsOf(context);
    // A stored brand may no longer suit the time since intercourse.
    const brand = brands.find(({ productId }) => productId === stored.productId) ?? brands[0];
    return { productId: brand?.productId ?? '', productIndex: readValue(stored.productIndex) || 1 };
  },
  isComplete: ({ productId }) => productId !== '',
  Body({ form, change, ...context }) {
    const brands = brandsOf(context);
    const whenDid = LAST_PROTECT_INTERCOURSE[intercourseOf(context.record)] ?? '';
    const lines = context.entry.descriptions?.default;
    return (
      <>
        <Paragraphs lines={lines?.map((line) => line.replace('{whenDid}', whenDid))} />
        <Options
          options={brands.map(({ label, productId }) => ({ label, value: productId }))}
          columns={2}
          selected={form.productId}
          onPress={(productId) => change({ productId })}
        />
        <Pager
          variant="cards"
          label="Brands"
          pageShare={0.8}
          index={brands.findIndex(({ productId }) => productId === form.productId)}
          onIndexChange={(index) => change({ productId: brands[index]?.productId })}
          pages={brands.map((brand) => (
            <ChoiceCard
              key={brand.productId}
              isSelected={brand.productId === form.productId}
              onPress={() => change({ productId: brand.productId })}
            >
              <Brand {...brand} />
            </ChoiceCard>
          ))}
        />
      </>
    );
  },
};
