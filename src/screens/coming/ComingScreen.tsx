import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/elements/Icon';
import type { IconName } from '#/components/elements/icon/IconName';
import { Screen } from '#/components/elements/Screen';
import { Text } from '#/components/elements/Text';
import { Wallpaper } from '#/components/elements/Wallpaper';
import { color } from '#/constants/theme';
import type { RouteName } from '#/navigation/routes';

type Outlook = { icon: IconName; title: string; text: string };

const OUTLOOKS: Partial<Record<RouteName, Outlook>> = {
  STACK_INSIGHTS: {
    icon: 'look-up',
    title: 'Insights',
    text: 'Short reads that fit your day, your method and your cycle.',
  },
  SCREEN_DOCTOR_CHAT_MAIN: {
    icon: 'dc-purchase-credits',
    title: 'Dr Chat',
    text: 'Ask a doctor in private, and read the answer when it suits you.',
  },
  STACK_COMMUNITY: {
    icon: 'tell-us',
    title: 'Community',
    text: 'Questions, answers and company from women who know what it is like.',
  },
  STACK_TELEHEALTH: {
    icon: 'monitor',
    title: 'Telehealth',
    text: 'A consultation, a prescription or a test, without leaving home.',
  },
  STACK_NFW_GET_CARE: {
    icon: 'commitment',
    title: 'Get Care',
    text: 'The care that comes with your employer, all in one place.',
  },
  SCREEN_APP_NOTIFICATIONS: {
    icon: 'clipart-calendar',
    title: 'Notifications',
    text: 'Your reminders and news will be kept here.',
  },
};
const OTHER: Outlook = {
  icon: 'nolu-flag',
  title: 'Almost there',
  text: 'We are still working on this page.',
};

/** Stands where a part of the app will open in a later version. */
export function ComingScreen() {
  const { name } = useRoute();
  const { icon, title, text } = OUTLOOKS[name as RouteName] ?? OTHER;
  return (
    <View style={styles.page}>
      <Wallpaper />
      <Screen px="screen" style={styles.middle}>
        <Icon type="image" name={icon} size={120} />
        <Text variant="title" mt={6}>
          {title}
        </Text>
        <Text textAlign="center" color={color.textSecondary} style={styles.text}>
          {text}
        </Text>
        <Text variant="small" weight="semiBold" color={color.textLighter} style={styles.soon}>
          Coming soon
        </Text>
      </Screen>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  middle: { alignItems: 'center', justifyContent: 'center' },
  text: { maxWidth: 280, marginTop: 8 },
  soon: {
    marginTop: 24,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: color.secondaryBackground,
  },
});
