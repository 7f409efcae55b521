import { StyleSheet } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Icon } from '#/components/elements/icons/Icon';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import type { IconName } from '#/constants/IconName';
import { color, palette, spacing } from '#/constants/theme';
import { trackEvent } from '#/platform/analytics';
import { navigate } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import { openShop } from '../openShop';

const openReminders = () => navigate('SCREEN_APP_NOTIFICATIONS', { selectedCategory: 'Settings' });
const history = (selectedCategory: string) => () =>
  navigate('SCREEN_TELEHEALTH_HISTORY', { selectedCategory });

type ShortcutProps = { label: string; icon: IconName; onPress: () => void };

function Shortcut({ label, icon, onPress }: ShortcutProps) {
  const width = 76 * useFontScale(2);
  return (
    <Touchable onPress={onPress} style={[styles.shortcut, { width }]}>
      <Icon type="image" name={icon} size={32} containerStyle={styles.circle} />
      <Text variant="small" weight={500} text={label} />
    </Touchable>
  );
}

/** The row of round buttons at the end of the home. */
export function Shortcuts() {
  const dispatch = useAppDispatch();

  function enterCart() {
    trackEvent('click_telehealth_cart');
    dispatch(openShop());
  }

  return (
    <Row style={styles.row}>
      <Shortcut label="Reminders" icon="clipart-calendar" onPress={openReminders} />
      <Shortcut label="Orders" icon="clipboard" onPress={history('Orders')} />
      <Shortcut label="Cart" icon="shopping-bag" onPress={enterCart} />
      <Shortcut label="History" icon="text-file" onPress={history('Logs')} />
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { flexWrap: 'wrap', justifyContent: 'space-around', rowGap: spacing[4] },
  shortcut: { alignItems: 'center', gap: spacing[2] },
  circle: {
    padding: 14,
    borderRadius: 30,
    backgroundColor: palette.white,
    boxShadow: `0 2px 8px ${color.shadow}`,
  },
});
