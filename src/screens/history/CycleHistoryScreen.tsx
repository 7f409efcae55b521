import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/elements/icons/Icon';
import { Page } from '#/components/elements/layout/Page';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { ConfirmDialog } from '#/components/shared/ConfirmDialog';
import type { IconName } from '#/constants/IconName';
import { MESSAGES } from '#/constants/messages';
import { color, palette, spacing } from '#/constants/theme';
import { useNotification } from '#/hooks/useNotification';
import { useRequestState } from '#/hooks/useRequestState';
import type { Cycle } from '#/records/cycles';
import { navigate } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { fetchCycleHistorys, getCycleHistorys } from '#/store/entities/cycles/cycles';
import { requestOK } from '#/store/results';
import { deleteCycleHistoryMics } from '#/store/tracking/trackingChanges';
import { cycleTitle } from './cycleTitle';
import { SwipeList } from './SwipeList';
import { useHistoryPages } from './useHistoryPages';

type Search = { includeCurrentPeriod: true };

/** Lists all cycles, for editing and deleting. */
export function CycleHistoryScreen() {
  const dispatch = useAppDispatch();
  const { addMessage } = useNotification();
  const history = useAppSelector(getCycleHistorys);
  const { list } = useHistoryPages<Search>(
    fetchCycleHistorys,
    history,
    { includeCurrentPeriod: true },
    MESSAGES.CycleHistory.empty,
  );
  const { loading: isDeleting = false } = useRequestState(deleteCycleHistoryMics);
  const [offered, setOffered] = useState<Cycle>();
  const [isConfirming, setIsConfirming] = useState(false);

  const offer = (cycle: Cycle) => {
    setOffered(cycle);
    setIsConfirming(true);
  };
  const remove = async ({ id, periodStartId }: Cycle) => {
    const removed = await dispatch(deleteCycleHistoryMics({ id, periodStartId }));
    if (!requestOK(removed, deleteCycleHistoryMics)) return;
    addMessage(MESSAGES.CycleHistory.deleted, { type: 'success' });
    setIsConfirming(false);
    list.onRefresh();
  };

  return (
    <Page>
      <SwipeList
        data={history.data}
        keyExtractor={({ periodStartId }) => String(periodStartId)}
        renderRow={(cycle) => <CycleRow cycle={cycle} />}
        labelOf={cycleTitle}
        getActions={(cycle) => [
          {
            title: 'Delete',
            backgroundColor: palette.danger,
            disabled: isDeleting,
            onPress: () => offer(cycle),
          },
          {
            title: 'Edit',
            onPress: () => navigate('SCREEN_EDIT_CYCLE', { cycleId: cycle.id }),
          },
        ]}
        {...list}
        ListFooterComponent={
          <>
            {history.data.length > 0 && (
              <Text variant="small" textAlign="center" color={color.textSecondary} my={5}>
                Swipe to edit / delete
              </Text>
            )}
            {list.ListFooterComponent}
          </>
        }
      />
      {offered && (
        <ConfirmDialog
          title="Delete Cycle History"
          question="Are you sure you want to delete your cycle history permanently?"
          confirmTitle="Delete"
          isVisible={isConfirming}
          loading={isDeleting}
          onConfirm={() => remove(offered)}
          onClose={() => setIsConfirming(false)}
        >
          <Text weight="semiBold" textAlign="center" text={cycleTitle(offered)} />
        </ConfirmDialog>
      )}
    </Page>
  );
}

/** Nothing while a length isn't known yet. */
const Length = ({ label, icon, days }: { label: string; icon: IconName; days: number }) =>
  days > 0 && (
    <Row.L style={styles.length}>
      <Icon type="image" name={icon} aria-label={label} />
      <Text variant="small">{`${days} ${days > 1 ? 'days' : 'day'}`}</Text>
    </Row.L>
  );

const CycleRow = ({ cycle }: { cycle: Cycle }) => (
  <View style={styles.row}>
    <Text weight={600}>{cycleTitle(cycle)}</Text>
    <Row style={styles.lengths}>
      <Length label="Cycle" icon="regular-cycles" days={cycle.cycleLength} />
      <Length label="Period" icon="heavy-breading" days={cycle.periodLength} />
    </Row>
  </View>
);

const styles = StyleSheet.create({
  row: { gap: spacing[2], padding: spacing[5] },
  lengths: { flexWrap: 'wrap', columnGap: spacing[4] },
  length: { minWidth: 90, gap: spacing[2] },
});
