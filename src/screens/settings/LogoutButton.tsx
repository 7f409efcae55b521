import { useState } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { useAppDispatch } from '#/store';
import { logout } from '#/store/entities/users/logout';

export function LogoutButton() {
  const dispatch = useAppDispatch();
  const [isLeaving, setIsLeaving] = useState(false);

  function handleLogout() {
    setIsLeaving(true);
    dispatch(logout());
  }

  return (
    <Button
      mt={7}
      variant="white"
      border
      title="Logout"
      loading={isLeaving}
      onPress={handleLogout}
    />
  );
}
