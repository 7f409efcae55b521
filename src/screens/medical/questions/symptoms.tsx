import { StyleSheet, View } from 'react-native';
import { ToggleRoundIcon } from '#/components/elements/buttons/ToggleRoundIcon';
import { type IconName, toIconName } from '#/components/elements/icons/IconName';
import { spacing } from '#/constants/theme';
import type { OptionValue } from '#/store/entities/medical/types';
import { freeTextRules, readText, readValue } from '../answers';
import { Options } from '../controls/Options';
import { TextAnswer } from '../controls/TextAnswer';
import type { Question } from './Question';
import { inOptionOrder, restoreSelection, toggle } from './selection';

const NO_SYMPTOMS = 'NO_SYMPTOMS';

const SELECT_SYMTOM_IMAGE_NAME: Partial<Record<string, IconName>> = {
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

type Form = { selected: OptionValue[]; other: OptionValue; description: string };

type Settings = {
  /** The button under the symptoms that asks for her own description. */
  ownValue?: string;
  placeholder?: string;
  maximum?: number;
  /** Sent as the description when she has no symptoms. */
  noSymptomsText?: string;
};

/** Symptoms as picture toggles, with "no symptoms" and her own description under them. */
export const symptoms = ({
  ownValue = 'ENTER_MY_OWN_DESCRIPTION',
  placeholder = 'Describe what you’re experiencing here...',
  maximum,
  noSymptomsText = '',
}: Settings = {}): Question<Form> => ({
  initial({ entry, stored }) {
    const other = readValue(stored.selectedSymptomOther);
    return {
      selected: restoreSelection(stored.selectedOptions, entry.options),
      other,
      description: other === NO_SYMPTOMS ? '' : readText(stored.symptomOther),
    };
  },
  isComplete: ({ selected, other }) => selected.length > 0 || other !== '',
  rules: {
    description: (_, { other }) => (other === ownValue ? freeTextRules(maximum) : undefined),
  },
  toAnswer: ({ selected, other, description }, { entry }) => ({
    selectedOptions: inOptionOrder(selected, entry.options ?? []).map(String),
    symptomOther: other === NO_SYMPTOMS ? noSymptomsText : description.trim(),
    selectedSymptomOther: other,
  }),
  render: ({ entry, form, errors, change }) => (
    <>
      <View style={styles.grid}>
        {entry.options?.map(({ label, value, icon = 'generic-icon' }) => (
          <ToggleRoundIcon
            key={value}
            label={label}
            iconProps={{ name: SELECT_SYMTOM_IMAGE_NAME[icon] ?? toIconName(icon) }}
            isChecked={form.selected.includes(value)}
            onPress={() =>
              change({
                selected: toggle(form.selected, value),
                other: form.other === NO_SYMPTOMS ? '' : form.other,
              })
            }
            containerStyle={styles.symptom}
          />
        ))}
      </View>
      <Options
        options={entry.symptomOther}
        columns={2}
        selected={form.other}
        onPress={(other) =>
          change(other === NO_SYMPTOMS ? { other, selected: [], description: '' } : { other })
        }
      />
      {form.other === ownValue && (
        <TextAnswer
          placeholder={placeholder}
          maxLength={maximum}
          value={form.description}
          errors={errors.description}
          onChange={(description) => change({ description })}
        />
      )}
    </>
  ),
});

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: spacing[5] },
  symptom: { width: '33.3%', paddingHorizontal: spacing[1] },
});
