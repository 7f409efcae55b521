import { useState } from 'react';
import { Button } from '#/components/elements/Button';
import { CenterText } from '#/components/elements/CenterText';
import { Col } from '#/components/elements/Col';
import { SINGAPORE_COUNTRY_CODE } from '#/constants/countries';
import { MESSAGES } from '#/constants/messages';
import { spacing } from '#/constants/theme';
import { useBusy } from '#/hooks/useBusy';
import { useNotification } from '#/hooks/useNotification';
import { navigate, navigateToServed } from '#/navigation/navigate';
import { showChatDialog } from '#/platform/liveChat';
import { useAppDispatch, useAppSelector } from '#/store';
import type { ActionButton } from '#/store/entities/actionPlans/types';
import type { LogNotice } from '#/store/entities/activityLogs/types';
import { getCurrentUser } from '#/store/entities/users/auth';
import { getIsSingaporeUser } from '#/store/entities/users/users';
import { startMethodChange } from '#/store/tracking/setUp';
import { hideLogModal } from '#/store/ui';
import { LogModal } from './LogModal';

type LogNotificationModalProps = {
  notices: readonly LogNotice[];
  /** Leads back to the log sheet, which is as she left it. */
  onClose: () => void;
  /** Stores the log, and tells whether that went well. */
  onSave: (options?: { isNewPack?: boolean }) => Promise<boolean>;
};

/** What the server says before a log is stored, one notice after another; its buttons decide what becomes of the log. */
export function LogNotificationModal({ notices, onClose, onSave }: LogNotificationModalProps) {
  const dispatch = useAppDispatch();
  const { addMessage } = useNotification();
  const { country } = useAppSelector(getCurrentUser);
  const hasLiveChat = useAppSelector(getIsSingaporeUser);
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
  const follow = ({ route, params }: ActionButton['userAction']) => {
    if (typeof route !== 'object') return;
    const { productKey } = route;
    if (!productKey) navigateToServed(route.route ?? '', Object(params));
    else if (country === SINGAPORE_COUNTRY_CODE)
      navigate('SCREEN_TELEHEALTH_PRODUCT', { productKey });
    else addMessage(MESSAGES.ActionPlan.notAvailableCountry);
  };

  async function act({ value, params, userAction }: ActionButton) {
    if (value === 'EXIT_ANYWAYS') return leave();
    switch (userAction.value) {
      case 'SHOW_CHAT':
        return showChatDialog();
      case 'NAVIGATE_TO':
        leave();
        return follow(userAction);
      case 'CHANGE_METHOD':
        onClose();
        return dispatch(startMethodChange);
      case 'NEXT':
        return showNext();
      case 'FORM_SUBMIT_AND_NEXT':
        return (await onSave()) && showNext();
      case 'FORM_SUBMIT_AND_EXIT':
        return (await onSave(params)) && leave();
      default:
        return onClose();
    }
  }

  const buttons = notice?.actions?.filter(
    ({ userAction }) => hasLiveChat || userAction.value !== 'SHOW_CHAT',
  );
  return (
    <LogModal
      label="Before you log"
      picture="recycle"
      isOpen={notices.length > 0}
      onClose={onClose}
    >
      <CenterText>{notice?.message}</CenterText>
      <Col style={{ gap: spacing[4] }}>
        {buttons?.map((button, index) => (
          <Button
            key={button.label}
            variant={index === 0 ? 'primary' : 'secondary'}
            title={button.label}
            loading={isBusy}
            onPress={() => run(() => act(button))}
          />
        ))}
      </Col>
    </LogModal>
  );
}
