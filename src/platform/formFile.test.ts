import { appendFile } from './formFile';

// A file's content is its own address, which shows what was opened.
jest.mock('expo-file-system', () => ({
  File: jest.fn((uri: string) => ({ bytes: async () => uri })),
}));

test.each([
  ['/private/x.jpg', 'file:///private/x.jpg'],
  ['file:///data/my%20photo.jpg', 'file:///data/my%20photo.jpg'],
])('the picked path %s is read from %s', async (uri, opened) => {
  const form = new FormData();
  const append = jest.spyOn(form, 'append').mockImplementation();
  await appendFile(form, 'file', { uri, name: 'x.jpg' });
  const [, part] = append.mock.calls[0] ?? [];
  expect(await part?.bytes()).toBe(opened);
});
