import { useNavigation } from '@react-navigation/native';
import { METHOD_KEY_NAVIGATE } from '#/constants/medicalServices';
import { useAppForeground } from '#/hooks/useAppForeground';
import { showDialog } from '#/utils/dialogs';
import type { Service } from './services/Service';
import { useMedicalStack } from './useMedicalStack';
import { useServiceRecord } from './useServiceRecord';

/** Answers about her health and recent past are not true for longer. */
const MAX_AGE_MS = 12 * 60 * 60_000;

/**
 * Sends her back to the start if she goes on with a questionnaire that she began long ago.
 * Returns a function that checks this, and says whether it did so.
 */
export function useRestart({ methodKey }: Service) {
  const { isFocused } = useNavigation();
  const { resetTo } = useMedicalStack();
  const { startedAt = Infinity } = useServiceRecord(methodKey);

  function restartIfOutdated() {
    const isOutdated = Date.now() - startedAt > MAX_AGE_MS;
    if (isOutdated && isFocused()) {
      showDialog(
        'Please start again',
        'You began some time ago, and your health may have changed since.',
        [{ text: 'Start again', onPress: () => resetTo(METHOD_KEY_NAVIGATE[methodKey]) }],
      );
    }
    return isOutdated;
  }

  useAppForeground(restartIfOutdated);
  return restartIfOutdated;
}
