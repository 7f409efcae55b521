import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { CenterText } from '#/components/elements/text/CenterText';
import { Text } from '#/components/elements/text/Text';
import { spacing } from '#/constants/theme';
import { LogModal } from '../LogModal';
import { TrackingOnlyNote } from '../TrackingOnlyNote';
import { MedicationChips } from './MedicationChips';
import { type ChosenMedication, isListed, isOwnEntry } from './medicationChoice';

const BLOCKS = [
  {
    applies: (entry: ChosenMedication) => isListed(entry) && entry.isAffectBirthControlHormonal,
    heading:
      'Please note that the following medications can interfere with the effectivess of hormonal birth control',
    texts: [
      'If you have’t taken these yet, consider speaking to a doctor or health professional who can assess your situation and recommend alternatives (if appropriate). Speak to our care team to learn more.',
      'If you have already taken these, click “submit” and access the “Medication Affecting Birth Control” action plan in your homepage for next steps.',
    ],
  },
  {
    applies: (entry: ChosenMedication) => isListed(entry) && !entry.isAffectBirthControlHormonal,
    heading:
      'The following are NOT known to interfere with the effectiveness of hormonal birth control.',
    texts: [
      'You may continue taking them while on hormonal birth control; they will not affect your protection levels.',
    ],
  },
  {
    applies: isOwnEntry,
    heading: 'You have entered these on your own',
    texts: [
      'As these are not selected from our database, we cannot provide information on whether they interfere with the effectiveness of hormonal birth control.',
      'Consider speaking to a health professional if you are concerned about this. Speak to our care team to learn more.',
    ],
  },
];

type InterferenceNoticeModalProps = {
  choice: readonly ChosenMedication[];
  isOpen: boolean;
  onClose: () => void;
  onSubmit: () => void;
};

/** Says before every medication log which of the chosen ones weaken hormonal birth control. */
export const InterferenceNoticeModal = ({
  choice,
  onSubmit,
  ...sheet
}: InterferenceNoticeModalProps) => (
  <LogModal label="Medications and birth control" picture="pill-warning" {...sheet}>
    {BLOCKS.filter(({ applies }) => choice.some(applies)).map(({ applies, heading, texts }) => (
      <View key={heading} style={styles.block}>
        <CenterText role="heading" weight="semiBold" text={heading} />
        <MedicationChips choice={choice.filter(applies)} />
        {texts.map((text) => (
          <Text key={text} variant="small" textAlign="center" text={text} />
        ))}
      </View>
    ))}
    <View style={styles.block}>
      <Button variant="primary" title="Submit" onPress={onSubmit} />
      <Button variant="secondary" title="Exit Without Submitting" onPress={sheet.onClose} />
    </View>
    <TrackingOnlyNote />
  </LogModal>
);

const styles = StyleSheet.create({ block: { gap: spacing[3] } });
