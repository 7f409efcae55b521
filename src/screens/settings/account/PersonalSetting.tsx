import { useState } from 'react';
import { LegalTextModal } from '#/components/shared/legal/LegalTextModal';
import { PrivacyPolicyModal } from '#/components/shared/legal/PrivacyPolicyModal';
import { TermsModal } from '#/components/shared/legal/TermsModal';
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

/** Password, account deletion, country and the legal texts. */
export function PersonalSetting() {
  const dispatch = useAppDispatch();
  const { isFromDoctorChat = false } = useParams<'SCREEN_PERSONAL_SETTING'>() ?? {};
  const { country } = useAppSelector(getCurrentUser);
  const [openSheet, setOpenSheet] = useState<
    'country' | 'delete' | 'privacy' | 'terms' | 'licences'
  >();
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
          { name: 'Privacy Policy', open: true, onPress: () => setOpenSheet('privacy') },
          { name: 'Terms of Use', open: true, onPress: () => setOpenSheet('terms') },
          { name: 'Licences', open: true, onPress: () => setOpenSheet('licences') },
        ]}
      />
      <PrivacyPolicyModal isOpen={openSheet === 'privacy'} onClose={close} />
      <TermsModal isOpen={openSheet === 'terms'} onClose={close} />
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
