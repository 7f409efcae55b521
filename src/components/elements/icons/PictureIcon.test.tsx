import { render } from '@testing-library/react-native';
import type { IconName } from '#/constants/IconName';
import { PictureIcon } from './PictureIcon';

const draw = (name: IconName) =>
  render(<PictureIcon name={name} width={24} height={24} />).toJSON();

test('an unknown name renders the generic picture', () => {
  const { icon }: { icon: IconName } = JSON.parse('{ "icon": "of-a-newer-version" }');
  expect(draw(icon)).toEqual(draw('generic-icon'));
  expect(draw('home')).not.toEqual(draw('generic-icon'));
});
