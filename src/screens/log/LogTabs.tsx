import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Text } from '#/components/elements/text/Text';
import { color, screenPadding, spacing } from '#/constants/theme';
import type { LogTab } from '#/store/ui';
import { ActivityTab } from './ActivityTab';
import { ItemsTab } from './items/ItemsTab';
import { BENEFITS, SYMPTOMS } from './items/itemKinds';

const TABS = [
  { key: 'log', title: 'Activity', kind: undefined },
  { key: 'symptoms', title: 'Symptoms', kind: SYMPTOMS },
  { key: 'benefits', title: 'Benefits', kind: BENEFITS },
] as const;

/** The log sheet's tabs. A tab mounts on its first visit and then keeps its state. */
export function LogTabs({ day, initialTab }: { day: string; initialTab: LogTab }) {
  const [active, setActive] = useState(initialTab);
  const [visited, setVisited] = useState([initialTab]);
  if (!visited.includes(active)) setVisited([...visited, active]);

  return (
    <>
      <View role="tablist" style={styles.bar}>
        {TABS.map(({ key, title }) => (
          <Touchable
            key={key}
            role="tab"
            aria-selected={key === active}
            onPress={() => setActive(key)}
            style={[styles.tab, key === active && styles.activeTab]}
          >
            <Text
              weight={500}
              color={key === active ? color.textLighter : color.textSecondary}
              maxFontSizeMultiplier={1.4}
              text={title}
            />
          </Touchable>
        ))}
      </View>
      {TABS.filter(({ key }) => visited.includes(key)).map(({ key, kind }) => (
        <View key={key} style={key === active ? styles.panel : styles.hidden}>
          {kind ? <ItemsTab kind={kind} day={day} /> : <ActivityTab day={day} />}
        </View>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', marginHorizontal: screenPadding },
  tab: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderColor: color.shadow,
  },
  activeTab: { borderColor: color.primaryBackground },
  panel: { flex: 1, paddingTop: spacing[2] },
  hidden: { display: 'none' },
});
