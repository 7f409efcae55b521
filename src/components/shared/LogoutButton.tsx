import { type ComponentProps, useState } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { useAppDispatch } from '#/store';
import { logout } from '#/store/entities/users/logout';

export function LogoutButton({ mt }: Pick<ComponentProps<typeof Button>, 'mt'>) {
  const dispatch = useAppDispatch();
  const [isLeaving, setIsLeaving] = useState(false);

  function handleLogout() {
    setIsLeaving(true);
    dispatch(logout());
  }

  return (
    <Button
      mt={mt}
      variant="white"
      border
      title="Logout"
      loading={isLeaving}
      onPress={handleLogout}
    />
  );
}
