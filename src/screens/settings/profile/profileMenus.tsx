import { navigate } from '#/routing/navigate';
import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';
import { Menu, type MenuItem } from '../Menu';
import { SettingsPage } from '../SettingsPage';
import { UserHeader } from '../UserHeader';

function ProfileMenu({ items }: { items: MenuItem[] }) {
  const { id, name, email, phoneNumber, $displayName } = useAppSelector(getCurrentUser);
  const account = [
    { name: 'Time Zone', value: 'GMT +8' },
    { name: 'Account Email', value: email },
    { name: 'Phone Number', value: phoneNumber },
    { name: 'Language', value: 'English' },
  ];

  return (
    <SettingsPage>
      <UserHeader subtitle={name === $displayName ? email : name} />
      <Menu items={items} />
      {id ? <Menu items={account} /> : null}
    </SettingsPage>
  );
}

export const ProfileScreen = () => (
  <ProfileMenu
    items={[
      { name: 'My Details', onPress: () => navigate('SCREEN_DETAILS') },
      { name: 'Manage Birth Control', onPress: () => navigate('SCREEN_BIRTH_CONTROL') },
      { name: 'Payment Methods' },
      { name: 'Addresses' },
    ]}
  />
);

export const DetailsScreen = () => (
  <ProfileMenu
    items={[
      { name: 'Personal Info', onPress: () => navigate('SCREEN_PERSONAL_INFO') },
      { name: 'Weight' },
      { name: 'Age' },
      { name: 'Race' },
    ]}
  />
);
