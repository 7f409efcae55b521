import { fireEvent, render, screen } from '@testing-library/react-native';
import { Button } from './Button';

test.each([
  ['ready', {}, 1],
  ['loading', { loading: true }, 0],
  ['disabled', { disabled: true }, 0],
])('a button that is %s keeps its title and takes its press accordingly', (_, state, presses) => {
  const onPress = jest.fn();
  render(<Button title="Save" onPress={onPress} {...state} />);
  fireEvent.press(screen.getByText('Save', { includeHiddenElements: true }));
  expect(onPress).toHaveBeenCalledTimes(presses);
});
