import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { SearchBar } from '#/components/elements/fields/SearchBar';
import { Icon } from '#/components/elements/icons/Icon';
import { StatusNote } from '#/components/elements/status/StatusNote';
import { Text } from '#/components/elements/text/Text';
import { color, screenPadding, spacing } from '#/constants/theme';
import { useDebounce } from '#/hooks/useDebounce';
import { useFetch } from '#/hooks/useFetch';
import { useAppSelector } from '#/store';
import { fetchMedications, getSearchMedications } from '#/store/entities/medications/medications';
import { TabViewLayout } from '../TabViewLayout';
import { MedicationChips } from './MedicationChips';
import { type ChosenMedication, includes, isEmergencyPill, toggle } from './medicationChoice';

export const SEARCH_PLACEHOLDER = 'Search for a medication or supplement...';
const DEBOUNCE_MS = 300;

/** What the search page holds until "Apply". */
export type SearchDraft = { search: string; picks: readonly ChosenMedication[] };

type MedicationSearchPageProps = {
  draft: SearchDraft;
  onChange: (draft: SearchDraft) => void;
  onBack: () => void;
  onApply: () => void;
  /** Chooses the log of an emergency pill; absent if her log sheet has none. */
  onEmergencyPill?: (() => void) | undefined;
};

export function MedicationSearchPage({
  draft: { search, picks },
  onChange,
  onBack,
  onApply,
  onEmergencyPill,
}: MedicationSearchPageProps) {
  const query = useDebounce(search, DEBOUNCE_MS);
  const { data: results } = useAppSelector(getSearchMedications);
  const { isLoading, hasFailed, retry } = useFetch(fetchMedications, {
    q: query.trim(),
    source: 'SEARCH',
  });

  const togglePick = (entry: ChosenMedication) => onChange({ search, picks: toggle(picks, entry) });

  return (
    <>
      <View style={styles.header}>
        <SearchBar
          autoFocus
          autoCorrect={false}
          maxLength={100}
          showLoading={isLoading}
          placeholder={SEARCH_PLACEHOLDER}
          value={search}
          onChangeText={(text) => onChange({ search: text, picks })}
          onSearch={retry}
          leftIcon={<Icon name="chevron-back" size={22} aria-label="Back" onPress={onBack} />}
        />
      </View>
      <TabViewLayout
        footer={
          <View style={styles.footer}>
            {/* Below the list, so that a pick does not move the rows. */}
            <ScrollView keyboardShouldPersistTaps="handled" style={styles.picks}>
              <MedicationChips choice={picks} onRemove={togglePick} />
            </ScrollView>
            <Button
              variant="primary"
              title="Apply"
              disabled={picks.length === 0}
              onPress={onApply}
            />
          </View>
        }
      >
        {hasFailed && <StatusNote text="We couldn't search the medications." onRetry={retry} />}
        {onEmergencyPill && isEmergencyPill(search) ? (
          <>
            <Text textAlign="center">
              An emergency pill has a log of its own, so that Today can tell you what to do next.
            </Text>
            <Button variant="secondary" title="Log an emergency pill" onPress={onEmergencyPill} />
          </>
        ) : results.length > 0 ? (
          <View aria-busy={isLoading} style={isLoading && styles.stale}>
            {results.map((medication) => (
              <Touchable
                key={medication.id}
                role="checkbox"
                aria-checked={includes(picks, medication)}
                onPress={() => togglePick(medication)}
                style={styles.result}
              >
                <Text isAutoWrap text={medication.name} />
                {includes(picks, medication) && <Icon name="checkmark" size={20} />}
              </Touchable>
            ))}
          </View>
        ) : (
          <>
            {!isLoading && !hasFailed && (
              <Text textAlign="center" color={color.textSecondary}>
                We don't have that name in our list.
              </Text>
            )}
            <Button
              variant="secondary"
              title="Enter my own"
              disabled={!query.trim() || !search.trim()}
              onPress={() => togglePick(search)}
            />
          </>
        )}
      </TabViewLayout>
    </>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: screenPadding, paddingTop: spacing[1], paddingBottom: spacing[4] },
  footer: { gap: spacing[2] },
  picks: { maxHeight: 100 },
  stale: { opacity: 0.5 },
  result: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    borderBottomWidth: 1,
    borderColor: color.shadow,
  },
});
