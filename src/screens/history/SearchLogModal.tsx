import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { ButtonLink } from '#/components/elements/buttons/ButtonLink';
import { ToggleButton } from '#/components/elements/buttons/ToggleButton';
import { Overlay } from '#/components/elements/overlays/Overlay';
import { spacing } from '#/constants/theme';
import type { ActivityIcon } from '#/records/users';
import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';
import { toggleItem } from '#/utils/lists';

type SearchLogModalProps = {
  isVisible: boolean;
  onClose: () => void;
  /** Called with the log types to filter by; empty means all. */
  onPressSearchOption: (kinds: readonly ActivityIcon[]) => void;
};

/** Filters the history by the current method's log types. */
export function SearchLogModal({ isVisible, onClose, onPressSearchOption }: SearchLogModalProps) {
  const { userAnswer } = useAppSelector(getCurrentUser);
  const kinds = Object.values(userAnswer?.contraceptiveMethod?.searchActivities ?? {});
  const [chosen, setChosen] = useState<readonly string[]>([]);

  const toggle = (value: string) => setChosen(toggleItem(chosen, value));

  return (
    <Overlay label="Kinds of logs" isVisible={isVisible} onBackdropPress={onClose}>
      <ButtonLink title="Clear all" containerStyle={styles.clear} onPress={() => setChosen([])} />
      <ScrollView contentContainerStyle={styles.kinds}>
        {kinds.map(({ value, label }) => (
          <ToggleButton
            key={value}
            size="normal"
            title={label}
            selected={chosen.includes(value)}
            onPress={() => toggle(value)}
          />
        ))}
      </ScrollView>
      <Button
        title="Search"
        mt={5}
        onPress={() => onPressSearchOption(kinds.filter(({ value }) => chosen.includes(value)))}
      />
    </Overlay>
  );
}

const styles = StyleSheet.create({
  clear: { alignSelf: 'flex-end', marginTop: -spacing[4], marginRight: -spacing[2] },
  kinds: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing[2] },
});
