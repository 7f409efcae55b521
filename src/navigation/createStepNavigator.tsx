import {
  createNavigatorFactory,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { Fragment, type PropsWithChildren } from 'react';
import { screenLayout } from './screenLayout';

/** Shows the step in front and nothing around it. */
function StepNavigator({ children }: PropsWithChildren) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, { children });
  const key = state.routes[state.index]?.key ?? '';
  return render(
    <Fragment key={key}>{screenLayout({ children: descriptors[key]?.render() })}</Fragment>,
  );
}

export const createStepNavigator = createNavigatorFactory(StepNavigator);
