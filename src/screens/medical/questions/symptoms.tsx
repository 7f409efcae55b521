import { StyleSheet, View } from 'react-native';
import { ToggleRoundIcon } from '#/components/elements/buttons/ToggleRoundIcon';
import type { IconName } from '#/constants/IconName';
import { spacing } from '#/constants/theme';
import type { OptionValue } from '#/records/medical';
import { readText, readValue } from '../answers';
import { Options } from '../controls/Options';
import { restoreSelection, toggle } from './choices';
import { checkedOnNext, combine, when } from './combine';
import { ownWords } from './ownWords';
import type { Question } from './Question';

const NO_SYMPTOMS = 'NO_SYMPTOMS';

const PICTURES: Partial<Record<string, IconName>> = {
  'urinating-more-than-usual': 'urinate',
  'bleeding-that-disrupts-daily-life': 'urinate',
  'blood-in-your-urine': 'urine',
  'light-bleeding-after-sex': 'urine',
  'burning-feeling-during-urination': 'urine',
  'light-bleeding-between-periods': 'urine',
  'swelling-around-the-vagina': 'waist',
  'pain-radiating-down-the-legs': 'waist',
  'soreness-redness-around-vagina': 'waist',
  'severe-lower-back-pain': 'waist',
  'vaginal-itching': 'waist',
  'severe-cramps-in-lower-abdomen': 'waist',
  'abnormal-vaginal-discharge': 'waist',
  'dizziness-or-fainting': 'waist',
  'foul-smelling-vaginal-odor': 'waist',
  'lacking-energy-or-weakness': 'waist',
  'pain-during-sex': 'lighting',
  'nausea-or-vomiting': 'lighting',
};

type Form = {
  selectedOptions: OptionValue[];
  selectedSymptomOther: OptionValue;
};

const pictures: Question<Form> = {
  initial: ({ entry, stored }) => ({
    selectedOptions: restoreSelection(stored.selectedOptions, entry.options),
    selectedSymptomOther: readValue(stored.selectedSymptomOther),
  }),
  isComplete: ({ selectedOptions, selectedSymptomOther }) =>
    selectedOptions.length > 0 || selectedSymptomOther !== '',
  Body: ({ entry, form: { selectedOptions, selectedSymptomOther: other }, change }) => (
    <>
      <View style={styles.grid}>
        {entry.options?.map(({ label, value, icon = 'generic-icon' }) => (
          <ToggleRoundIcon
            key={value}
            label={label}
            iconProps={{ name: PICTURES[icon] ?? icon }}
            isChecked={selectedOptions.includes(value)}
            onPress={() =>
              change({
                selectedOptions: toggle(selectedOptions, value),
                selectedSymptomOther: other === NO_SYMPTOMS ? '' : other,
              })
            }
            containerStyle={styles.symptom}
          />
        ))}
      </View>
      <Options
        options={entry.symptomOther}
        columns={2}
        selected={other}
        onPress={(value) =>
          change({
            selectedSymptomOther: value,
            ...(value === NO_SYMPTOMS && { selectedOptions: [] }),
          })
        }
      />
    </>
  ),
};

type Settings = {
  /** The button under the symptoms that asks for her own description. */
  ownValue?: string;
  placeholder?: string;
  maximum?: number;
};

/** The text that a service sends for "no symptoms" isn't her own. */
const ownText: Question['initial'] = ({ stored }) => ({
  symptomOther: stored.selectedSymptomOther === NO_SYMPTOMS ? '' : readText(stored.symptomOther),
});

/** Symptoms as picture toggles, with "no symptoms" and her own description under them. */
export const symptoms = ({
  ownValue = 'ENTER_MY_OWN_DESCRIPTION',
  placeholder = 'Describe what you’re experiencing here...',
  maximum,
}: Settings = {}) =>
  combine(
    pictures,
    when('selectedSymptomOther', ownValue, {
      ...checkedOnNext(
        ownWords('symptomOther', {
          prompts: () => [{ placeholder }],
          maximum,
          maxLength: maximum,
        }),
      ),
      initial: ownText,
    }),
  );

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: spacing[5] },
  symptom: { width: '33.3%', paddingHorizontal: spacing[1] },
});
