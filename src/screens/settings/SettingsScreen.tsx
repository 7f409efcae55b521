import { useState } from 'react';
import { Avatar } from '#/components/elements/Avatar';
import { BottomSafeAreaView } from '#/components/elements/BottomSafeAreaView';
import { Button } from '#/components/elements/Button';
import { Col } from '#/components/elements/Col';
import { Screen } from '#/components/elements/Screen';
import { Text } from '#/components/elements/Text';
import { Wallpaper } from '#/components/elements/Wallpaper';
import { AppVersion } from '#/components/shared/AppVersion';
import { color } from '#/constants/theme';
import { useAppDispatch, useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';
import { logout } from '#/store/entities/users/logout';

/** Who is signed in, and the way out. */
export function SettingsScreen() {
  const dispatch = useAppDispatch();
  const user = useAppSelector(getCurrentUser);
  const [isLeaving, setIsLeaving] = useState(false);

  function handleLogout() {
    setIsLeaving(true);
    dispatch(logout());
  }

  return (
    <Col.X>
      <Wallpaper />
      <Screen preset="scroll" unsafe hasFooter px="screen" pb={7}>
        <Col.C style={{ flexGrow: 1 }}>
          <Avatar size={70} uri={user.profilePictureUrl} title={user.$avatarPlaceholder} />
          <Text variant="subheading" text={user.$displayName} />
          <Text mt={1} color={color.textSecondary} text={user.email} />
        </Col.C>
        <Button
          mt={7}
          variant="white"
          border
          title="Logout"
          loading={isLeaving}
          onPress={handleLogout}
        />
        <AppVersion />
        <BottomSafeAreaView />
      </Screen>
    </Col.X>
  );
}
