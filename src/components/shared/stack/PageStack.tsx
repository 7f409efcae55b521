import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { RouteName } from '#/routing/routes';
import { getScreenOptions } from './getScreenOptions';
import { screenLayout } from './screenLayout';

type StackPage = {
  component: ComponentType;
  options?: NativeStackNavigationOptions;
  layout?: typeof screenLayout;
};
export type StackPages = Partial<Record<RouteName, StackPage>>;

/** For a navigator that also holds screens of other features: `navigation/screens.ts` passes them in. */
export type GuestPagesProps = { guestPages: StackPages };

export const withoutHeader = { headerShown: false };
/** An empty title would be a heading without a text. */
export const withoutTitle = { title: '', headerTitle: () => null };
/** For a questionnaire: only a question's content moves, the header and the landscape stand still. */
export const questionnaireOptions = { ...withoutHeader, contentStyle: undefined };

const Stack = createNativeStackNavigator();

type Props = { pages: StackPages; screenOptions?: NativeStackNavigationOptions };

/** A stack with the app's default header. It opens on the first of its pages. */
export const PageStack = ({ pages, screenOptions }: Props) => (
  <Stack.Navigator screenOptions={getScreenOptions(screenOptions)} screenLayout={screenLayout}>
    {Object.entries(pages).map(([name, page]) => (
      <Stack.Screen key={name} name={name} {...page} />
    ))}
  </Stack.Navigator>
);
