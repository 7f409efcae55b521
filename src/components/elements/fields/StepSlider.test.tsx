import { fireEvent, render, screen } from '@testing-library/react-native';
import { StepSlider } from './StepSlider';

test.each([
  ['increment', 2, 3],
  ['increment', 4, 4],
  ['decrement', 0, 0],
])('a screen reader moves the slider: %s from %i to %i', (actionName, from, to) => {
  const onChange = jest.fn();
  render(<StepSlider label="Price" maximum={4} value={from} onChange={onChange} />);
  const slider = screen.getByRole('adjustable', { name: 'Price' });
  fireEvent(slider, 'accessibilityAction', { nativeEvent: { actionName } });
  expect(onChange).toHaveBeenCalledWith(to);
});
