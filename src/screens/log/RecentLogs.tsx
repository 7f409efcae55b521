import { startTransition, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonLink } from '#/components/elements/buttons/ButtonLink';
import { HintCard } from '#/components/elements/cards/HintCard';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { FetchStatus } from '#/components/shared/FetchStatus';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { color, spacing } from '#/constants/theme';
import { useFetch } from '#/hooks/useFetch';
import { openLogHistory } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  fetchRecentActivityLogs,
  get3RecentActivityLogs,
} from '#/store/entities/activityLogs/activityLogs';
import { isLoading } from '#/store/isLoading';
import { addUserActivityLogMisc } from '#/store/tracking/trackingChanges';
import { hideLogModal } from '#/store/ui';

/** The latest logs, with a link to the full history. */
export function RecentLogs() {
  const dispatch = useAppDispatch();
  const saved = useAppSelector(get3RecentActivityLogs);
  const isSaving = useAppSelector((state) => isLoading(state, addUserActivityLogMisc));
  const [logs, setLogs] = useState(saved);
  // After a save, the status ring updates first, and the sheet closes.
  useEffect(() => {
    if (!isSaving) startTransition(() => setLogs(saved));
  }, [isSaving, saved]);
  const [wasEmpty] = useState(logs.length === 0);
  const fetch = useFetch(fetchRecentActivityLogs, wasEmpty && {});

  const showAll = () => {
    dispatch(hideLogModal());
    openLogHistory();
  };

  return (
    <View style={styles.logs}>
      <Row.LR>
        <SectionTitle>Recent Logs</SectionTitle>
        <ButtonLink title="See more" onPress={showAll} />
      </Row.LR>
      {saved.length === 0 && (
        <FetchStatus fetch={fetch} failedText="We couldn't load your recent logs.">
          <Text color={color.textSecondary}>Your logs will appear here.</Text>
        </FetchStatus>
      )}
      {logs.map(({ id, label, icon, $activityAtText }) => (
        <HintCard
          key={id}
          title={label}
          description={$activityAtText}
          iconProps={{ type: 'image', name: icon }}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ logs: { gap: spacing[2] } });
