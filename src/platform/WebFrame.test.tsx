import { render, screen } from '@testing-library/react-native';
import type { ShouldStartLoadRequest } from 'react-native-webview/lib/WebViewTypes';
import { WebFrame } from './WebFrame';

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

/** What a phone asks before it loads an address, and whether the app allows it. */
function ask(request: Partial<ShouldStartLoadRequest>) {
  const onLink = jest.fn(() => false);
  render(
    <WebFrame uri="https://shop.example" onLink={onLink} onLoad={jest.fn()} onError={jest.fn()} />,
  );
  const isAllowed = screen.root.props.onShouldStartLoadWithRequest(request);
  return { isAllowed, isLink: onLink.mock.calls.length > 0 };
}

test.each([
  ['the frame of a card field', { url: 'https://bank.example', isTopFrame: false }, false],
  ['a frame that the page writes', { url: 'about:srcdoc', isTopFrame: false }, false],
  ['a link in a frame to a bank’s app', { url: 'bank://pay/1', isTopFrame: false }, true],
  ['a link on an iPhone', { url: 'https://shop.example/cart', isTopFrame: true }, true],
  ['a link on Android', { url: 'https://shop.example/cart' }, true],
])('%s', (_, request, isLink) => {
  expect(ask(request)).toEqual({ isAllowed: !isLink, isLink });
});
