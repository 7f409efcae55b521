import { useState } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { CloseIcon } from '#/components/elements/buttons/CloseIcon';
import { Row } from '#/components/elements/layout/Row';
import { BottomSheet } from '#/components/elements/overlays/BottomSheet';
import { Text } from '#/components/elements/text/Text';
import { useNow } from '#/hooks/useNow';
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
  const currentDay = useNow(today);
  const openedOn = openedAt ? formatDate(new Date(openedAt)) : currentDay;
  const chosen = useAppSelector(getChosenDay) ?? openedOn;
  // After midnight, a sheet about today is about the new day.
  const day = chosen === openedOn ? currentDay : chosen;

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
      {/* The key resets the form on each opening and when she chooses another day, but not at midnight. */}
      <LogTabs key={`${openedAt} ${chosen}`} day={day} initialTab={activeTabKey} />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ hidden: { display: 'none' } });
