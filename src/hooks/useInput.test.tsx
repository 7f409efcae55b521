import { act, renderHook as render } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { createStore } from '#/store';
import { notify } from '#/store/ui';
import { useInput } from './useInput';

const store = createStore();
const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
const renderHook = <Result,>(hook: () => Result) => render(hook, { wrapper });

test('a change resets the page to 1 unless it sets the page', () => {
  const { result } = renderHook(() => useInput({ q: '' }));

  act(() => result.current.setInputs({ page: 3 }));
  expect(result.current.inputs).toEqual({ q: '', page: 3 });
  act(() => result.current.setInputs({ q: 'pill' }));
  expect(result.current.inputs).toEqual({ q: 'pill', page: 1, limit: 100 });
});

test('validates on demand, or on every change', () => {
  const form = { hasPagination: false, rules: { email: { email: true } } };
  const { result } = renderHook(() => useInput({ email: '' }, form));

  act(() => result.current.setInputs({ email: 'ann' }));
  expect(result.current.validation.errors).toBeUndefined();
  act(() => {
    expect(result.current.validation.getErrors()).toHaveProperty('email');
  });
  expect(result.current.validation.errors?.email).toEqual(['Email is not a valid email']);

  const live = renderHook(() => useInput({ email: '' }, { ...form, realtimeCheckError: true }));
  act(() => live.result.current.setInputs({ email: 'ann' }));
  expect(live.result.current.validation.errors).toHaveProperty('email');
  act(() => live.result.current.setInputs({ email: 'ann@nolu.test' }));
  expect(live.result.current.validation.errors).toBeUndefined();
});

test('a correction removes its own message, and the last one the notification too', () => {
  const rules = { email: { email: true }, name: { presence: true } };
  const { result } = renderHook(() => useInput({ email: 'ann', name: '' }, { rules }));

  act(() => {
    result.current.validation.getErrors();
    store.dispatch(notify({ message: 'Email is not a valid email', type: 'danger' }));
  });
  act(() => result.current.setInputs({ email: 'ann@nolu.test' }));
  expect(Object.keys(result.current.validation.errors ?? {})).toEqual(['name']);
  expect(store.getState().ui.messageBag.message).not.toBe('');
  act(() => result.current.setInputs({ name: 'Ann' }));
  expect(result.current.validation.errors).toBeUndefined();
  expect(store.getState().ui.messageBag.message).toBe('');
  act(() => result.current.setInputs({ name: '' }));
  expect(result.current.validation.errors).toBeUndefined();
});
