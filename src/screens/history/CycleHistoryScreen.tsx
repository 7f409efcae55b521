import { useRef, useState } from 'react';
import { FlatList, type ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Icon } from '#/components/elements/Icon';
import { Row } from '#/components/elements/Row';
import { Screen } from '#/components/elements/Screen';
import { SwipeRow, slideRow } from '#/components/elements/SwipeRow';
import { Text } from '#/components/elements/Text';
import { Wallpaper } from '#/components/elements/Wallpaper';
import { MESSAGES } from '#/constants/messages';
import { color, palette, screenPadding, spacing } from '#/constants/theme';
import { useNotification } from '#/hooks/useNotification';
import { useRequestState } from '#/hooks/useRequestState';
import { navigate } from '#/navigation/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { fetchCycleHistorys, getCycleHistorys } from '#/store/entities/cycles/cycles';
import type { Cycle } from '#/store/entities/cycles/types';
import { requestOK } from '#/store/results';
import { deleteCycleHistoryMics } from '#/store/tracking/trackingChanges';
import { ConfirmDeleteCycleModal } from './ConfirmDeleteCycleModal';
import { cycleTitle } from './cycleTitle';
import { useHistoryPages } from './useHistoryPages';

type Search = { includeCurrentPeriod: true };

/** All her cycles, to correct and to delete. */
export function CycleHistoryScreen() {
  const dispatch = useAppDispatch();
  const { addMessage } = useNotification();
  const { data, paginator } = useAppSelector(getCycleHistorys);
  const { reload, list } = useHistoryPages<Search>(
    fetchCycleHistorys,
    paginator,
    { includeCurrentPeriod: true },
    MESSAGES.CycleHistory.empty,
  );
  const { loading: isDeleting = false } = useRequestState(deleteCycleHistoryMics);
  const [offered, setOffered] = useState<Cycle>();
  const [isConfirming, setIsConfirming] = useState(false);
  const openRow = useRef<ScrollView>(null);
  const width = useWindowDimensions().width - 2 * screenPadding;

  const offer = (cycle: Cycle) => {
    setOffered(cycle);
    setIsConfirming(true);
  };
  const remove = async ({ id, periodStartId }: Cycle) => {
    const removed = await dispatch(deleteCycleHistoryMics({ id, periodStartId }));
    if (!requestOK(removed, deleteCycleHistoryMics)) return;
    addMessage(MESSAGES.CycleHistory.deleted, { type: 'success' });
    setIsConfirming(false);
    reload();
  };

  return (
    <View style={styles.page}>
      <Wallpaper />
      <Screen unsafe px="screen">
        <FlatList
          data={data}
          keyExtractor={({ periodStartId }) => String(periodStartId)}
          showsVerticalScrollIndicator={false}
          onScrollBeginDrag={() => slideRow(openRow.current)}
          ItemSeparatorComponent={Line}
          ListFooterComponent={
            data.length > 0 ? (
              <Text variant="small" textAlign="center" color={palette.faded} my={5}>
                Swipe to edit / delete
              </Text>
            ) : null
          }
          {...list}
          renderItem={({ item, index }) => (
            <View
              style={[
                styles.line,
                index === 0 && styles.first,
                index === data.length - 1 && styles.last,
              ]}
            >
              <SwipeRow
                label={cycleTitle(item)}
                width={width}
                openRow={openRow}
                actions={[
                  {
                    title: 'Delete',
                    backgroundColor: palette.danger,
                    disabled: isDeleting,
                    onPress: () => offer(item),
                  },
                  {
                    title: 'Edit',
                    onPress: () => navigate('SCREEN_EDIT_CYCLE', { cycleId: item.id }),
                  },
                ]}
              >
                <CycleRow cycle={item} />
              </SwipeRow>
            </View>
          )}
        />
      </Screen>
      {offered && (
        <ConfirmDeleteCycleModal
          cycle={offered}
          isVisible={isConfirming}
          onClose={() => setIsConfirming(false)}
          onDelete={remove}
          loading={isDeleting}
        />
      )}
    </View>
  );
}

const days = (count: number) => (count ? `${count} days` : '');

const CycleRow = ({ cycle }: { cycle: Cycle }) => (
  <View style={styles.row}>
    <Text weight={600}>{cycleTitle(cycle)}</Text>
    <Row style={styles.lengths}>
      <Row.L style={styles.length}>
        <Icon type="image" name="regular-cycles" aria-label="Cycle" />
        <Text variant="small">{days(cycle.cycleLength)}</Text>
      </Row.L>
      <Row.L style={styles.length}>
        <Icon type="image" name="heavy-breading" aria-label="Period" />
        <Text variant="small">{days(cycle.periodLength)}</Text>
      </Row.L>
    </Row>
  </View>
);

const Line = () => <View style={styles.divider} />;

const styles = StyleSheet.create({
  page: { flex: 1 },
  line: { overflow: 'hidden', backgroundColor: palette.white },
  first: { borderTopLeftRadius: 10, borderTopRightRadius: 10 },
  last: { borderBottomLeftRadius: 10, borderBottomRightRadius: 10 },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: color.primary },
  row: { gap: spacing[2], padding: spacing[5] },
  lengths: { gap: spacing[7] },
  length: { gap: spacing[2] },
});
