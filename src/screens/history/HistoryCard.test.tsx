import { render, screen } from '@testing-library/react-native';
import { HistoryCard, type HistoryRow } from './HistoryCard';

const AT = '2026-05-02T08:05';

test.each<[string, 'logs' | 'orders', Partial<HistoryRow>, string, string]>([
  ['a log', 'logs', { label: 'Pill taken', activityAt: AT }, 'Pill taken', '02-05-26 08:05 AM'],
  [
    'several things logged together',
    'logs',
    { label: 'Symptoms', data: [{ name: 'Cramps' }, { name: 'Acne' }], activityAt: 'Yesterday' },
    'Cramps, Acne',
    'Yesterday',
  ],
  [
    'an order of the app',
    'orders',
    {
      status: 'Delivered',
      dateModified: AT,
      metaData: [{ key: 'app-order-id', value: '1203' }],
    },
    'Order #57 (#1203)',
    'Delivered on: 02-05-26 08:05 AM',
  ],
  ['an order without a date', 'orders', { status: 'Paid' }, 'Order #57', 'Paid'],
])('%s', (_, variant, row, title, description) => {
  render(<HistoryCard contents={[{ id: 57, ...row }]} histVariant={variant} />);
  expect(screen.getByText(title)).toBeTruthy();
  expect(screen.getByText(description)).toBeTruthy();
});
