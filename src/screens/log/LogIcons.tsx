import type { ReactNode, Ref } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { ToggleRoundIcon } from '#/components/elements/buttons/ToggleRoundIcon';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { color, spacing } from '#/constants/theme';
import type { ActivityIcon } from '#/records/users';

type LogIconsProps = {
  icons: readonly ActivityIcon[];
  selected: readonly string[];
  selectedRef?: Ref<ViewInstance>;
  /** Called with the selected icon's code, or undefined when it is deselected. */
  onChoose: (code: string | undefined) => void;
  /** Takes half of the first row, or in large text a row of its own. */
  question?: ReactNode;
};

/** The loggable activities; a press selects one. */
export const LogIcons = ({ icons, selected, selectedRef, onChoose, question }: LogIconsProps) => {
  // With four per row, "Unprotected" fits only in normal text.
  const width = useFontScale(2) > 1 ? '33%' : '25%';
  const cells = icons.map(({ label, value, icon }) => (
    <ToggleRoundIcon
      key={value}
      ref={selected.includes(value) ? selectedRef : undefined}
      label={label}
      iconProps={{ name: icon }}
      isChecked={selected.includes(value)}
      onPress={(isChecked) => onChoose(isChecked ? value : undefined)}
      containerStyle={[styles.cell, { width }]}
    />
  ));
  return (
    <View style={styles.grid}>
      {question ? cells.slice(0, 2) : cells}
      {question && <View style={styles.question}>{question}</View>}
      {question && cells.slice(2)}
    </View>
  );
};

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing[5] },
  cell: { paddingHorizontal: spacing[1] },
  question: {
    flexGrow: 1,
    flexBasis: '40%',
    justifyContent: 'center',
    marginLeft: spacing[2],
    paddingHorizontal: spacing[2],
    borderRadius: 10,
    backgroundColor: color.secondaryBackground,
  },
});
