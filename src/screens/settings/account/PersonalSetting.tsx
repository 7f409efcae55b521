import { useState } from 'react';
import { LegalTextModal } from '#/components/shared/legal/LegalTextModal';
import { countryName } from '#/constants/countryOptions';
import { useParams } from '#/hooks/useParams';
import { navigate } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';
import { Menu } from '../Menu';
import { SettingsPage } from '../SettingsPage';
import { deleteAccountAndLogout, saveCountry } from './accountFlows';
import { DeleteAccountModal } from './DeleteAccountModal';
import { SelectCountryModal } from './SelectCountryModal';

const loadLicences = async () => (await import('./licences')).licences;

/** Password, account deletion, country and the licences of others' work. */
export function PersonalSetting() {
  const dispatch = useAppDispatch();
  const { isFromDoctorChat = false } = useParams<'SCREEN_PERSONAL_SETTING'>() ?? {};
  const { country } = useAppSelector(getCurrentUser);
  const [openSheet, setOpenSheet] = useState<'country' | 'delete' | 'licences'>();
  const close = () => setOpenSheet(undefined);
  const label = countryName(country) ?? 'Singapore';

  return (
    <SettingsPage>
      <Menu
        items={[
          {
            name: 'Change password',
            open: true,
            onPress: () => navigate('SCREEN_CHANGE_PASSWORD'),
          },
          { name: 'Delete Account', open: true, onPress: () => setOpenSheet('delete') },
        ]}
      />
      <Menu
        items={[
          { name: 'Country', value: label, open: true, onPress: () => setOpenSheet('country') },
          { name: 'Licences', open: true, onPress: () => setOpenSheet('licences') },
        ]}
      />
      <LegalTextModal
        title="Licences"
        load={loadLicences}
        isOpen={openSheet === 'licences'}
        onClose={close}
      />
      <SelectCountryModal
        isOpen={openSheet === 'country'}
        onClose={close}
        onChangeCountry={(code) => dispatch(saveCountry(code, isFromDoctorChat))}
      />
      <DeleteAccountModal
        isOpen={openSheet === 'delete'}
        onClose={close}
        onDelete={() => dispatch(deleteAccountAndLogout)}
      />
    </SettingsPage>
  );
}
