import { use } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ChoiceCard } from '#/components/elements/cards/ChoiceCard';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { screenPadding, spacing } from '#/constants/theme';
import type { MedicationProduct, OptionValue } from '#/records/medical';
import { optionOf, readValue } from '../answers';
import { Options } from '../controls/Options';
import { ScrollRefContext } from '../controls/ScrollRefContext';
import { Hint, Subheading } from '../controls/texts';
import { BIRTH_CONTROL_PATCH, findProduct, groupsOf } from './catalogue';
import type { BodyProps, Question } from './Question';

const CARD_WIDTH = 160;

type Form = { selectedOption: OptionValue; selectedMedication: OptionValue };

const Product = ({ name, subName, icon, unit, price, description }: MedicationProduct) => (
  <>
    <Text weight="bold" textAlign="center" text={name} />
    <Hint text={subName} />
    <Icon type="image" name={icon} size={icon === 'bc-leading-pill' ? 55 : 45} />
    <Text variant="small">
      from <Text role="none" variant="heading" text={`${unit ?? ''}${price}*`} /> / pack
    </Text>
    {description?.map((line) => (
      <Hint key={line} text={line} />
    ))}
  </>
);

function MedicationBody({ entry, form, change }: BodyProps<Form>) {
  const scrollRef = use(ScrollRefContext);
  const cardWidth = CARD_WIDTH * useFontScale(1.7);
  const select = (selectedMedication: OptionValue) => {
    change({ selectedMedication });
    scrollRef?.current?.scrollToEnd({ animated: true });
  };

  return (
    <>
      <Options
        options={entry.options}
        columns={2}
        selected={form.selectedOption}
        onPress={(selectedOption) => change({ selectedOption, selectedMedication: '' })}
      />
      {entry.descriptions?.default?.map((line) => (
        <Hint key={line} text={line} />
      ))}
      {groupsOf(optionOf(entry.options, form.selectedOption)).map(({ title, products }) => (
        <Col key={products[0]?.value} role="radiogroup" aria-label={title}>
          <Subheading text={title} />
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            style={styles.scroller}
            contentContainerStyle={styles.row}
          >
            {products.map((product) => (
              <ChoiceCard
                key={product.value}
                isSelected={product.value === form.selectedMedication}
                onPress={() => select(product.value)}
                style={[styles.card, { width: cardWidth }]}
              >
                <Product {...product} />
              </ChoiceCard>
            ))}
          </ScrollView>
        </Col>
      ))}
    </>
  );
}

/** A pill or patch out of the catalogue; `defaultKind` is selected when no answer is stored. */
export const chooseMedication = (defaultKind = ''): Question<Form> => ({
  icon: ({ selectedOption }) =>
    selectedOption === BIRTH_CONTROL_PATCH ? 'patch-top-icon' : undefined,
  initial: ({ stored }) => ({
    selectedOption: readValue(stored.selectedOption) || defaultKind,
    selectedMedication: readValue(stored.selectedMedication),
  }),
  isComplete: (form, { entry }) => findProduct(entry.options, form) !== undefined,
  Body: MedicationBody,
});

const styles = StyleSheet.create({
  scroller: { marginHorizontal: -screenPadding },
  row: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: spacing[2],
    paddingHorizontal: screenPadding,
    paddingVertical: spacing[2],
  },
  card: { flexGrow: 0 },
});
