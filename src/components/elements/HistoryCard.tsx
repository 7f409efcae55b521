import dayjs from 'dayjs';
import { useRef, useState } from 'react';
import {
  FlatList,
  type FlatListProps,
  type ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { AL_ADD_NOTE } from '#/constants/activityLogs';
import { color, palette } from '#/constants/theme';
import { DATE_TIME_HISTORY_ACTIVITIES_LOG, formatAs } from '#/utils/dates';
import { BottomSafeAreaView } from './BottomSafeAreaView';
import { Icon } from './Icon';
import { servedIcon } from './icon/IconName';
import { type SwipeAction, SwipeRow, slideRow } from './SwipeRow';
import { Text } from './Text';
import { Touchable } from './Touchable';

export type HistoryRow = {
  id: string | number;
  label?: string;
  /** What was logged together; its names stand for the label. */
  data?: readonly { name: string }[];
  icon?: string;
  metaData?: readonly { key: string; value: string }[];
  activityAt?: string;
  status?: string;
  dateModified?: string;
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
  /** Rows that open nothing are no buttons; all are unless it says otherwise. */
  canPress?: (row: Row) => boolean;
  /** What swiping a row uncovers; some rows may offer nothing. */
  getSwipeAction?: (row: Row) => SwipeAction | undefined;
};

const META_KEY_APP_ORDER_ID = 'app-order-id';
const formatTime = (time?: string) => formatAs(DATE_TIME_HISTORY_ACTIVITIES_LOG, time);

function titleOf({ id, label = '', data = [], metaData = [] }: HistoryRow, isOrder: boolean) {
  const names = data.map(({ name }) => name).join(', ');
  const orderId = metaData.find(({ key }) => key === META_KEY_APP_ORDER_ID)?.value;
  const title = isOrder ? `Order #${id}` : names || label;
  return orderId ? `${title} (#${orderId})` : title;
}

function descriptionOf({ activityAt, status = '', dateModified }: HistoryRow, isOrder: boolean) {
  if (isOrder) return dateModified ? `${status} on: ${formatTime(dateModified)}` : status;
  return dayjs(activityAt).isValid() ? formatTime(activityAt) : activityAt;
}

/** What she logged or ordered, line by line. */
export function HistoryCard<Row extends HistoryRow>({
  contents = [],
  histVariant,
  onPress,
  canPress = () => true,
  getSwipeAction,
  ...props
}: HistoryCardProps<Row>) {
  const [width, setWidth] = useState(useWindowDimensions().width);
  const openRow = useRef<ScrollView>(null);
  const isOrder = histVariant === 'orders';

  return (
    <FlatList
      data={contents}
      keyExtractor={({ id }) => String(id)}
      showsVerticalScrollIndicator={false}
      initialNumToRender={15}
      maxToRenderPerBatch={30}
      ItemSeparatorComponent={Line}
      ListFooterComponent={BottomSafeAreaView}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onScrollBeginDrag={() => slideRow(openRow.current)}
      {...props}
      renderItem={({ item, index }) => {
        const corners = [index === 0 && styles.first, index === contents.length - 1 && styles.last];
        const action = getSwipeAction?.(item);
        const title = titleOf(item, isOrder);
        const description = descriptionOf(item, isOrder);
        const content = (
          <>
            <Icon
              type="image"
              name={servedIcon(item.icon || (isOrder ? 'shopping-bag-white' : ''))}
              size={40}
              mr={4}
            />
            <View style={styles.text}>
              <Text weight={600}>{title}</Text>
              <Text variant="small" color={color.textSecondary}>
                {description}
              </Text>
            </View>
            {item.value === AL_ADD_NOTE && <Icon type="antdesign" name="right" size={20} />}
          </>
        );
        const row =
          onPress && canPress(item) ? (
            <Touchable onPress={() => onPress(item)} style={styles.row}>
              {content}
            </Touchable>
          ) : (
            <View style={styles.row}>{content}</View>
          );
        return (
          <View style={[styles.line, corners]}>
            {action ? (
              <SwipeRow
                actions={[action]}
                label={`${title}, ${description}`}
                width={width}
                openRow={openRow}
              >
                {row}
              </SwipeRow>
            ) : (
              row
            )}
          </View>
        );
      }}
    />
  );
}

const Line = () => <View style={styles.divider} />;

const styles = StyleSheet.create({
  line: { overflow: 'hidden', backgroundColor: palette.white },
  row: { flexDirection: 'row', alignItems: 'center', padding: 16, paddingVertical: 8 },
  text: { flex: 1 },
  first: { borderTopLeftRadius: 10, borderTopRightRadius: 10 },
  last: { borderBottomLeftRadius: 10, borderBottomRightRadius: 10 },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: color.primary },
});
