import { useNavigation } from '@react-navigation/native';
import { METHOD_KEY_NAVIGATE, type MethodKey } from '#/constants/medicalServices';
import { useAppForeground } from '#/hooks/useAppForeground';
import { isOutdated } from '#/store/entities/medical/medicalQuestionnaires';
import { showDialog } from '#/utils/dialogs';
import { useMedicalStack } from './useMedicalStack';
import { useServiceRecord } from './useServiceRecord';

/**
 * Sends her back to the start if she goes on with a questionnaire that she began long ago.
 * Returns a function that checks this, and says whether it did so.
 */
export function useRestart(methodKey: MethodKey | undefined) {
  const { isFocused } = useNavigation();
  const { resetTo } = useMedicalStack();
  const record = useServiceRecord(methodKey);

  function restartIfOutdated() {
    const mustRestart = isOutdated(record);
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
