import { useNavigation } from '@react-navigation/native';
import { METHOD_KEY_NAVIGATE, type MethodKey } from '#/constants/medicalServices';
import { useAppForeground } from '#/hooks/useAppForeground';
import { isOutdated, type ServiceRecord } from '#/store/entities/medical/medicalQuestionnaires';
import { showDialog } from '#/utils/dialogs';
import { useMedicalStack } from './useMedicalStack';
import { useServiceRecord } from './useServiceRecord';

type Options = {
  /** When she gave the answer on the page. */
  shown?: ServiceRecord['answeredAt'];
  /** The answers have been sent, and are only to be booked. */
  isSent?: boolean;
};

/**
 * Sends her back to the start if one of her answers may no longer be true.
 * Returns a function that checks this, and says whether it did so.
 */
export function useRestart(methodKey: MethodKey | undefined, { shown, isSent }: Options) {
  const { isFocused } = useNavigation();
  const { resetTo } = useMedicalStack();
  const record = useServiceRecord(methodKey);

  function restartIfOutdated() {
    const mustRestart = isOutdated({ ...record.answeredAt, ...shown }, isSent);
    if (methodKey && mustRestart && isFocused()) {
      showDialog(
        'Please start again',
        'You began some time ago, and your health may have changed since.',
        [{ text: 'Start again', onPress: () => resetTo(METHOD_KEY_NAVIGATE[methodKey]) }],
      );
    }
    return mustRestart;
  }

  useAppForeground(restartIfOutdated);
  return restartIfOutdated;
}
