import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { DoublePressCover } from '#/components/elements/overlays/DoublePressCover';
import { Text } from '#/components/elements/text/Text';
import { color, screenPadding, spacing } from '#/constants/theme';
import { useAppDispatch } from '#/store';
import { hideLogModal, type LogTab } from '#/store/ui';
import { ActivityTab } from './ActivityTab';
import { ItemsTab } from './items/ItemsTab';
import { BENEFITS, SYMPTOMS } from './items/itemKinds';
import type { LogTabProps } from './LogTabProps';
import { rememberLogSheet } from './rememberLogSheet';

const TABS = [
  { key: 'log', title: 'Activity', kind: undefined },
  { key: 'symptoms', title: 'Symptoms', kind: SYMPTOMS },
  { key: 'benefits', title: 'Benefits', kind: BENEFITS },
] as const;

/** The log sheet's tabs. A tab mounts on its first visit and then keeps its state. */
export function LogTabs({ day, initialTab }: { day: string; initialTab: LogTab }) {
  const dispatch = useAppDispatch();
  const [isSheetOpen] = useState(rememberLogSheet);
  const [active, setActive] = useState(initialTab);
  const [visited, setVisited] = useState([initialTab]);
  if (!visited.includes(active)) setVisited([...visited, active]);
  const [unsent] = useState(() => new Set<LogTab>());
  const [savedTabs, setSavedTabs] = useState(0);

  const getProps = (tab: LogTab): LogTabProps => ({
    day,
    markUnsent() {
      unsent.add(tab);
      return () => unsent.delete(tab);
    },
    onSaved() {
      if (!isSheetOpen()) return false;
      const next = [...unsent].find((other) => other !== tab);
      if (!next) {
        dispatch(hideLogModal());
        return true;
      }
      // The saved tab starts afresh.
      setVisited((tabs) => tabs.filter((other) => other !== tab));
      setActive((current) => (current !== tab && unsent.has(current) ? current : next));
      setSavedTabs((count) => count + 1);
      return false;
    },
  });

  return (
    <>
      <View role="tablist" style={styles.bar}>
        {TABS.map(({ key, title }) => (
          <Touchable
            key={key}
            role="tab"
            aria-selected={key === active}
            onPress={() => {
              setActive(key);
              setSavedTabs(0);
            }}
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
      <View aria-live="polite">
        {savedTabs > 0 && (
          <Text px="screen" pt={3} text="What you have chosen here is not submitted yet." />
        )}
      </View>
      {TABS.filter(({ key }) => visited.includes(key)).map(({ key, kind }) => (
        <View key={key} style={key === active ? styles.panel : styles.hidden}>
          {kind ? <ItemsTab kind={kind} {...getProps(key)} /> : <ActivityTab {...getProps(key)} />}
        </View>
      ))}
      {/* The next submit button appears where she has just pressed. */}
      {savedTabs > 0 && <DoublePressCover key={savedTabs} />}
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
