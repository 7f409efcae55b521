import { useState } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { PickerSelect } from '#/components/elements/pickers/PickerSelect';
import { Text } from '#/components/elements/text/Text';
import { SINGAPORE_COUNTRY_CODE } from '#/constants/countries';
import { COUNTRY_OPTIONS } from '#/constants/countryOptions';
import { useBusy } from '#/hooks/useBusy';
import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';
import { SettingsSheet } from '../SettingsSheet';

const TITLE = 'Select your country';

type SelectCountryModalProps = {
  isOpen: boolean;
  onClose: () => void;
  /** Preselected in place of the user's country. */
  countryCodeValue?: string;
  onChangeCountry: (code: string) => Promise<void>;
};

export function SelectCountryModal({
  isOpen,
  onClose,
  countryCodeValue,
  onChangeCountry,
}: SelectCountryModalProps) {
  const { country } = useAppSelector(getCurrentUser);
  const [selected, setSelected] = useState(countryCodeValue || country || SINGAPORE_COUNTRY_CODE);
  const { isBusy, run } = useBusy();

  async function handleChange() {
    await onChangeCountry(selected);
    onClose();
  }

  return (
    <SettingsSheet label={TITLE} isOpen={isOpen} onClose={onClose}>
      <Text variant="heading" textAlign="center" text={TITLE} />
      <PickerSelect
        my={6}
        label="Country"
        placeholder="Open Selection"
        items={COUNTRY_OPTIONS}
        value={selected}
        onValueChange={setSelected}
      />
      <Button
        variant="white"
        border
        title="Change country"
        disabled={selected === country}
        loading={isBusy}
        onPress={() => run(handleChange)}
      />
      <Button mt={3} variant="primary" title="Return to settings" onPress={onClose} />
    </SettingsSheet>
  );
}
