import {
  createNavigatorFactory,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { screenLayout } from '#/components/shared/stack/screenLayout';
import { color } from '#/constants/theme';

/** Shows the step in front and nothing around it. */
function StepNavigator({ children }: PropsWithChildren) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, {
    children,
    // A link to what lies behind a step waits until she is through it.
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
