import { useState } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { Col } from '#/components/elements/layout/Col';
import { CenterText } from '#/components/elements/text/CenterText';
import { spacing } from '#/constants/theme';
import { useBusy } from '#/hooks/useBusy';
import { opensBelowSheets, showChatDialog } from '#/platform/liveChat';
import type { ActionButton } from '#/records/actionPlans';
import type { LogNotice } from '#/records/activityLogs';
import { navigateToServed } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  type ActionHandlers,
  getButtonFilter,
  openProduct,
  runAction,
} from '#/store/actionButtons';
import { startMethodChange, startUsageChange } from '#/store/tracking/setUp';
import { hideLogModal } from '#/store/ui';
import { LogModal } from './LogModal';

type LogNotificationModalProps = {
  notices: readonly LogNotice[];
  /** Returns to the log sheet, which keeps its state. */
  onClose: () => void;
  /** Saves the log; resolves to whether it succeeded. */
  onSave: (answers?: ActionButton['params']) => Promise<boolean>;
  /** Closes the log sheet, unless another tab is still to be submitted. */
  onSaved: () => void;
};

/** Steps through the server's notices before a log is saved; their buttons save or cancel it. */
export function LogNotificationModal({
  notices,
  onClose,
  onSave,
  onSaved,
}: LogNotificationModalProps) {
  const dispatch = useAppDispatch();
  const isOffered = useAppSelector(getButtonFilter);
  const { isBusy, run } = useBusy();
  const [reached, setReached] = useState({ notices, place: 0 });
  // Each new list starts at its first notice.
  const place = reached.notices === notices ? reached.place : 0;
  const notice = notices[place];

  const showNext = () => {
    if (place + 1 < notices.length) setReached({ notices, place: place + 1 });
    else onClose();
  };
  const leave = () => {
    onClose();
    dispatch(hideLogModal());
  };
  const finish = () => {
    onClose();
    onSaved();
  };

  const handlers: ActionHandlers = {
    SHOW_CHAT() {
      if (opensBelowSheets) leave();
      showChatDialog();
    },
    NAVIGATE_TO({ route, params }) {
      leave();
      if (!route || typeof route === 'string') return;
      if (route.productKey) dispatch(openProduct(route.productKey));
      else navigateToServed(route.route ?? '', Object(params));
    },
    CHANGE_METHOD() {
      onClose();
      dispatch(startMethodChange());
    },
    CHANGE_USAGE() {
      leave();
      dispatch(startUsageChange());
    },
    NEXT: showNext,
    FORM_SUBMIT_AND_NEXT: async () => (await onSave()) && showNext(),
    FORM_SUBMIT_AND_EXIT: async (_, { params }) => (await onSave(params)) && finish(),
    EXIT: onClose,
    otherwise: onClose,
  };
  const press = async (button: ActionButton) =>
    button.value === 'EXIT_ANYWAYS' ? finish() : runAction(button, handlers);

  const answers = notice?.actions?.filter(({ value }) => value === 'FORM_SUBMIT_AND_EXIT') ?? [];
  const buttons = notice?.actions?.filter(isOffered).map((button, index) => (
    <Button
      // A new notice has new buttons, so that the focus moves to its text.
      key={`${place} ${button.label}`}
      // Of several answers, none is suggested.
      variant={index === 0 && answers.length < 2 ? 'primary' : 'secondary'}
      title={button.label}
      loading={isBusy}
      onPress={() => run(() => press(button))}
    />
  ));

  return (
    <LogModal
      label="Before you log"
      picture="recycle"
      isOpen={notices.length > 0}
      onClose={onClose}
      footer={buttons?.at(-1)}
    >
      {notice?.message.split('\n').map((step) => (
        <CenterText key={step}>{step}</CenterText>
      ))}
      <Col style={{ gap: spacing[4] }}>{buttons?.slice(0, -1)}</Col>
    </LogModal>
  );
}
