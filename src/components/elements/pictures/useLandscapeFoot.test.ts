import { act, renderHook } from '@testing-library/react-native';
import type { LayoutChangeEvent } from 'react-native';
import { useLandscapeFoot } from './useLandscapeFoot';

test.each([
  ['a page without free space has none', 40, undefined],
  ['its hills end below the content', 110, 250],
  ['a nearly empty page has a full one', 500, 300],
])('%s', (_, free, height) => {
  const { result } = renderHook(() => useLandscapeFoot({ height: 300, below: 70 }));
  act(() =>
    result.current.room.onLayout({
      nativeEvent: { layout: { width: 390, height: free } },
    } as LayoutChangeEvent),
  );
  const { landscape } = result.current;
  expect(landscape ? landscape.props.height : undefined).toBe(height);
});
