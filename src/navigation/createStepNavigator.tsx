import {
  createNavigatorFactory,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { screenLayout } from '#/components/shared/stack/screenLayout';
import { color } from '#/constants/theme';

/** Renders only the focused route, with no header or transition. */
function StepNavigator({ children }: PropsWithChildren) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, {
    children,
    // A link to a later step is handled once the current step is done.
    UNSTABLE_routeNamesChangeBehavior: 'lastUnhandled',
  });
  const key = state.routes[state.index]?.key ?? '';
  return render(
    <View key={key} style={styles.step}>
      {screenLayout({ children: descriptors[key]?.render() })}
    </View>,
  );
}

export const createStepNavigator = createNavigatorFactory(StepNavigator);

const styles = StyleSheet.create({ step: { flex: 1, backgroundColor: color.pageBackground } });
