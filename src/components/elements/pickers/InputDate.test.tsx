import { render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { InputDate } from './InputDate';

test.each<[string, ComponentProps<typeof InputDate>]>([
  ['3  Years', { type: 'year', defaultValueInMonth: 36 }],
  ['2  Weeks', { type: 'week', defaultValueInMonth: 0.5 }],
  ['___  Months', {}],
  ['0  Days', { type: 'day', defaultValueInMonth: 0 }],
  ['That will last ___ days', { type: 'day', defaultValueInMonth: 0, variant: 'sentence' }],
])('it reads "%s"', (text, props) => {
  render(<InputDate {...props} />);
  expect(screen.getByText(text, { normalizer: String })).toBeTruthy();
});
