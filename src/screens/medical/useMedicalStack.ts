import { CommonActions, useNavigation } from '@react-navigation/native';
import type { MethodKey } from '#/constants/medicalServices';
import type { RouteName } from '#/routing/routes';

/** Changes to the questionnaires stack that the global `navigate` can't make. */
export function useMedicalStack() {
  const navigation = useNavigation();
  const resetTo = (name: RouteName, params?: object) =>
    navigation.dispatch(CommonActions.reset({ routes: [{ name, params }] }));

  return {
    resetTo,
    openCheckout: (url: string) => resetTo('SCREEN_MDQ_WEBVIEW', { url }),
    /** Opens on top, even if another service's sorry screen is further down the stack. */
    openSorry: (methodKey: MethodKey) =>
      navigation.dispatch(CommonActions.navigate('SCREEN_MDQ_SORRY', { methodKey })),
  };
}
