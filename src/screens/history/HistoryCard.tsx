import { type FlatListProps, StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Icon } from '#/components/elements/icons/Icon';
import { BottomSafeAreaView } from '#/components/elements/layout/BottomSafeAreaView';
import { Text } from '#/components/elements/text/Text';
import { AL_ADD_NOTE } from '#/constants/activityLogs';
import type { IconName } from '#/constants/IconName';
import { color } from '#/constants/theme';
import type { Appointment } from '#/records/orders';
import { formatHistoryTime, formatTimeRange, isDate } from '#/utils/dates';
import { SwipeList } from './SwipeList';
import type { SwipeAction } from './SwipeRow';

export type HistoryRow = {
  id: string | number;
  label?: string;
  /** Items logged together; their names replace the label. */
  data?: readonly { name: string }[];
  icon?: IconName;
  metaData?: readonly { key: string; value: string }[];
  activityAt?: string;
  status?: string;
  dateModified?: string;
  appointment?: Appointment;
  /** An activity-log code. */
  value?: string;
};

type HistoryCardProps<Row extends HistoryRow> = Omit<
  FlatListProps<Row>,
  'data' | 'renderItem' | 'keyExtractor'
> & {
  contents?: readonly Row[];
  histVariant?: 'logs' | 'orders';
  onPress?: (row: Row) => void;
  /** Whether a row is pressable; defaults to true. */
  canPress?: (row: Row) => boolean;
  /** The action revealed by swiping a row, if any. */
  getSwipeAction?: (row: Row) => SwipeAction | undefined;
};

const META_KEY_APP_ORDER_ID = 'app-order-id';

function titleOf({ id, label = '', data = [], metaData = [] }: HistoryRow, isOrder: boolean) {
  const names = data.map(({ name }) => name).join(', ');
  const orderId = metaData.find(({ key }) => key === META_KEY_APP_ORDER_ID)?.value;
  const title = isOrder ? `Order #${id}` : names || label;
  return orderId ? `${title} (#${orderId})` : title;
}

function descriptionOf(
  { activityAt = '', status = '', dateModified, appointment }: HistoryRow,
  isOrder: boolean,
) {
  if (isOrder) {
    const word = status.charAt(0).toUpperCase() + status.slice(1);
    const progress = dateModified ? `${word} on: ${formatHistoryTime(dateModified)}` : word;
    return appointment
      ? `${appointment.title}\n${formatTimeRange(appointment)}\n${progress}`
      : progress;
  }
  return isDate(activityAt) ? formatHistoryTime(activityAt) : activityAt;
}

/** A list of logs or orders. */
export function HistoryCard<Row extends HistoryRow>({
  contents = [],
  histVariant,
  onPress,
  canPress = () => true,
  getSwipeAction,
  ...props
}: HistoryCardProps<Row>) {
  const isOrder = histVariant === 'orders';

  const renderRow = (row: Row) => {
    const content = (
      <>
        <Icon
          type="image"
          name={row.icon ?? (isOrder ? 'shopping-bag-white' : 'generic-icon')}
          size={40}
          mr={4}
        />
        <View style={styles.text}>
          <Text weight={600}>{titleOf(row, isOrder)}</Text>
          <Text variant="small" color={color.textSecondary}>
            {descriptionOf(row, isOrder)}
          </Text>
        </View>
        {row.value === AL_ADD_NOTE && <Icon name="right" size={20} />}
      </>
    );
    return onPress && canPress(row) ? (
      <Touchable onPress={() => onPress(row)} style={styles.row}>
        {content}
      </Touchable>
    ) : (
      <View style={styles.row}>{content}</View>
    );
  };

  return (
    <SwipeList
      ListFooterComponent={BottomSafeAreaView}
      {...props}
      data={contents}
      keyExtractor={({ id }) => String(id)}
      renderRow={renderRow}
      labelOf={(row) => `${titleOf(row, isOrder)}, ${descriptionOf(row, isOrder)}`}
      getActions={(row) => {
        const action = getSwipeAction?.(row);
        return action ? [action] : [];
      }}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: 16, paddingVertical: 8 },
  text: { flex: 1 },
});
