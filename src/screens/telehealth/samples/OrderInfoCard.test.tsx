import { render, screen } from '@testing-library/react-native';
import { OrderInfoCard } from './OrderInfoCard';

test('sums have at most two decimals, and amounts of zero have no row', () => {
  const item = { icon: 'pill-bottle', label: 'Probiotic', qty: 3, price: 29.9 } as const;
  render(<OrderInfoCard orderItems={[item]} discount={5} tax={0} shippingFee={7.5} />);
  expect(screen.getByText('$89.7')).toBeTruthy();
  expect(screen.getByText('$92.2')).toBeTruthy();
  expect(screen.queryByText('Estimated Tax')).toBeNull();
});
