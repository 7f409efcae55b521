import { useDeferredValue, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonLink } from '#/components/elements/buttons/ButtonLink';
import { HintCard } from '#/components/elements/cards/HintCard';
import { toIconName } from '#/components/elements/icons/IconName';
import { Row } from '#/components/elements/layout/Row';
import { Loading } from '#/components/elements/status/Loading';
import { TryAgain } from '#/components/elements/status/TryAgain';
import { Text } from '#/components/elements/text/Text';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { color, spacing } from '#/constants/theme';
import { useRequestState } from '#/hooks/useRequestState';
import { openLogHistory } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  fetchRecentActivityLogs,
  get3RecentActivityLogs,
} from '#/store/entities/activityLogs/activityLogs';
import { hideLogModal } from '#/store/ui';

/** The latest logs, with a link to the full history. */
export function RecentLogs() {
  const dispatch = useAppDispatch();
  // After a save, the status ring updates first.
  const logs = useDeferredValue(useAppSelector(get3RecentActivityLogs));
  const [wasEmpty] = useState(logs.length === 0);

  useEffect(() => {
    if (wasEmpty) dispatch(fetchRecentActivityLogs());
  }, [dispatch, wasEmpty]);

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
      {logs.length === 0 && <NoLogs />}
      {logs.map(({ id, label, icon, $activityAtText }) => (
        <HintCard
          key={id}
          title={label}
          description={$activityAtText}
          iconProps={{ type: 'image', name: toIconName(icon) }}
        />
      ))}
    </View>
  );
}

function NoLogs() {
  const dispatch = useAppDispatch();
  const { loading, error } = useRequestState(fetchRecentActivityLogs);
  if (loading) return <Loading my={4} />;
  if (error) {
    const retry = () => dispatch(fetchRecentActivityLogs());
    return <TryAgain text="We couldn't load your recent logs." onPress={retry} />;
  }
  return <Text color={color.textSecondary}>Your logs will appear here.</Text>;
}

const styles = StyleSheet.create({ logs: { gap: spacing[2] } });
