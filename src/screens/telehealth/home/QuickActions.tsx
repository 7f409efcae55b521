import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Card } from '#/components/elements/cards/Card';
import { Icon } from '#/components/elements/icons/Icon';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { SINGAPORE_COUNTRY_CODE } from '#/constants/countries';
import type { IconName } from '#/constants/IconName';
import {
  CATEGORY_BIRTH_CONTROL_VALUE,
  PH_CONSULTATION_CATEGORY,
  SG_CONSULTATION_CATEGORY,
  SG_SUPPLEMENT_CATEGORY,
} from '#/constants/telehealth';
import { spacing } from '#/constants/theme';
import { showChatDialog } from '#/platform/liveChat';
import { navigate } from '#/routing/navigate';
import { useAppSelector } from '#/store';
import { isDemoUser } from '#/store/config';
import { getCurrentUser } from '#/store/entities/users/auth';

type QuickAction = [icon: IconName, text: string, onPress: () => void];

const list = (selectedCategory: string) => () =>
  navigate('SCREEN_TELEHEALTH_PRODUCTS', { selectedCategory });

const CONSULTATION: QuickAction = [
  'clock-calendar',
  'Book Consultation',
  list(SG_CONSULTATION_CATEGORY),
];
const CARE_TEAM: QuickAction = ['customer-care', 'Speak to Care Team', () => showChatDialog()];

const DEMO: QuickAction[] = [
  ['my-benefits', 'My Benefits', () => navigate('SCREEN_TELEHEALTH_MY_PLAN')],
  CONSULTATION,
  ['home-test', 'Book A Test', list('Tests')],
  CARE_TEAM,
];
const SINGAPORE: QuickAction[] = [
  CONSULTATION,
  ['home-test', ' Book At-Home Test', list('Tests')],
  ['patch-yellow', 'Get Medication', list('Medication')],
  CARE_TEAM,
];
const ELSEWHERE: QuickAction[] = [
  ['clock-calendar', 'Book Consultation', list(PH_CONSULTATION_CATEGORY)],
  ['birth-control', 'Get birth control', list(CATEGORY_BIRTH_CONTROL_VALUE)],
  ['menstrual-health', 'Shop supplements', list(SG_SUPPLEMENT_CATEGORY)],
  CARE_TEAM,
];

export function QuickActions() {
  const user = useAppSelector(getCurrentUser);
  // Large text makes them one to a row.
  const flexBasis = 130 * useFontScale(2);
  const byCountry = user.country === SINGAPORE_COUNTRY_CODE ? SINGAPORE : ELSEWHERE;

  return (
    <View style={styles.grid}>
      {(isDemoUser(user) ? DEMO : byCountry).map(([icon, text, onPress]) => (
        <Touchable key={text} onPress={onPress} style={{ flexBasis, flexGrow: 1 }}>
          <Card containerStyle={styles.card}>
            <Icon type="image" name={icon} size={40} />
            <Text weight="semiBold" textAlign="center" text={text} />
          </Card>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing[4] },
  card: { flexGrow: 1, alignItems: 'center', gap: spacing[2], paddingHorizontal: spacing[1] },
});
