import { useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { Icon } from '#/components/elements/Icon';
import type { IconName } from '#/components/elements/icon/IconName';
import { Page } from '#/components/elements/Page';
import { Text } from '#/components/elements/Text';
import { LogoutButton } from '#/components/shared/LogoutButton';
import { color, palette } from '#/constants/theme';
import { NAVIGATORS, type RouteName } from '#/navigation/routes';

type Outlook = { picture: IconName; title: string; text: string };

const OUTLOOKS: Partial<Record<RouteName, Outlook>> = {
};
const OTHER: Outlook = {
  picture: 'way-direction',
  title: 'Almost there',
  text: 'We are still working on this page.',
};

const rootSteps: readonly string[] = NAVIGATORS.STACK_ROOT;

/** Placeholder for a feature that is not available yet. */
export function ComingScreen() {
  const { name } = useRoute();
  const { picture, title, text } = OUTLOOKS[name as RouteName] ?? OTHER;
  return (
    <Page unsafe={false} style={styles.middle}>
      <Icon type="image" name={picture} size={140} />
      <Text variant="title" mt={6}>
        {title}
      </Text>
      <Text textAlign="center" color={color.textSecondary} style={styles.text}>
        {text}
      </Text>
      <Text variant="small" weight="semiBold" style={styles.soon}>
        Coming soon
      </Text>
      {/* Root steps have no tabs, so offer a way to sign out. */}
      {rootSteps.includes(name) && <LogoutButton />}
    </Page>
  );
}

const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center' },
  text: { maxWidth: 280, marginTop: 8 },
  soon: {
    marginTop: 24,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: palette.karry,
  },
});
