import { useState } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { CloseIcon } from '#/components/elements/buttons/CloseIcon';
import { Row } from '#/components/elements/layout/Row';
import { BottomSheet } from '#/components/elements/overlays/BottomSheet';
import { Text } from '#/components/elements/text/Text';
import { useAppDispatch, useAppSelector } from '#/store';
import { getChosenDay } from '#/store/entities/activityLogs/activityLogs';
import { hideLogModal } from '#/store/ui';
import { formatAs, formatDate, isToday, today } from '#/utils/dates';
import { LogTabs } from './LogTabs';

/** The log sheet, which opens over the current screen. */
export function TodayLogModal() {
  const dispatch = useAppDispatch();
  const { isShowingAt, activeTabKey } = useAppSelector((state) => state.ui.logModal);
  const [openedAt, setOpenedAt] = useState(isShowingAt);
  if (isShowingAt && isShowingAt !== openedAt) setOpenedAt(isShowingAt);
  // An open sheet keeps its day at midnight.
  const openedOn = openedAt ? formatDate(new Date(openedAt)) : today();
  const day = useAppSelector(getChosenDay) ?? openedOn;

  const title = `Tell us about ${isToday(day) ? 'today' : formatAs('dddd, DD MMMM', day)}`;
  const close = () => dispatch(hideLogModal());

  // Pre-render it hidden until the first opening, so that it opens without delay.
  if (!openedAt) {
    return (
      <View style={styles.hidden}>
        <Modal visible={false} />
        <LogTabs day={day} initialTab="log" />
      </View>
    );
  }
  return (
    <BottomSheet
      label={title}
      height="80%"
      isOpen={isShowingAt > 0}
      onClose={close}
      isDraggable={false}
      isScrollable={false}
    >
      <Row.LR px="screen" mb={1}>
        <Text role="heading" variant="subheading" isAutoWrap>
          {title}
        </Text>
        <CloseIcon onPress={close} />
      </Row.LR>
      {/* The key resets the form on each opening and when the day changes. */}
      <LogTabs key={`${openedAt} ${day}`} day={day} initialTab={activeTabKey} />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ hidden: { display: 'none' } });
