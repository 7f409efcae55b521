import type { ComponentProps } from 'react';
import { Wallpaper } from '../pictures/Wallpaper';
import { Col } from './Col';
import { Screen } from './Screen';

type PageProps = ComponentProps<typeof Screen> &
  Pick<ComponentProps<typeof Wallpaper>, 'gradientColors'>;

/** The standard screen: a gradient background under the navigator's header. */
export const Page = ({ gradientColors, ...screen }: PageProps) => (
  <Col.X>
    <Wallpaper gradientColors={gradientColors} />
    <Screen unsafe px="screen" {...screen} />
  </Col.X>
);
