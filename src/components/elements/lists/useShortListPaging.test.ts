import { act, renderHook } from '@testing-library/react-native';
import { useShortListPaging } from './useShortListPaging';

test.each([
  ['all rows', [0, 1, 2], 1],
  ['the first rows', [0, 1], 0],
  ['the last rows', [1, 2], 0],
])('with %s of three in view', (_, indexes, calls) => {
  const onEndReached = jest.fn();
  const { result, rerender } = renderHook(() => useShortListPaging({ data: 'abc', onEndReached }));
  const viewableItems = indexes.map((index) => ({ index, item: '', key: '', isViewable: true }));
  act(() => result.current.onViewableItemsChanged({ viewableItems }));
  rerender({});
  expect(onEndReached).toHaveBeenCalledTimes(calls);
});
