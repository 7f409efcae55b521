import { useState } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { BottomSheet } from '#/components/elements/BottomSheet';
import { CloseIcon } from '#/components/elements/CloseIcon';
import { Row } from '#/components/elements/Row';
import { Text } from '#/components/elements/Text';
import { useAppDispatch, useAppSelector } from '#/store';
import { getChosenDay } from '#/store/entities/activityLogs/activityLogs';
import { hideLogModal } from '#/store/ui';
import { formatAs, isToday, today } from '#/utils/dates';
import { ActivityTab } from './ActivityTab';

/** Where she records what happened on a day, over whichever page she is on. */
export function TodayLogModal() {
  const dispatch = useAppDispatch();
  const { isShowingAt } = useAppSelector((state) => state.ui.logModal);
  const day = useAppSelector(getChosenDay) ?? today();
  const [openedAt, setOpenedAt] = useState(isShowingAt);
  if (isShowingAt && isShowingAt !== openedAt) setOpenedAt(isShowingAt);

  const title = `Tell us about ${isToday(day) ? 'today' : formatAs('dddd, DD MMMM', day)}`;
  const close = () => dispatch(hideLogModal());

  // Until she first opens it, it is drawn out of sight: all of its code has run by then, and it stands at once.
  if (!openedAt) {
    return (
      <View style={styles.hidden}>
        <Modal visible={false} />
        <ActivityTab day={day} />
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
      <Row.LR px="screen" mb={3}>
        <Text role="heading" variant="subheading" isAutoWrap>
          {title}
        </Text>
        <CloseIcon onPress={close} />
      </Row.LR>
      {/* Each opening begins anew, and so does a new day. */}
      <ActivityTab key={`${openedAt} ${day}`} day={day} />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ hidden: { display: 'none' } });
