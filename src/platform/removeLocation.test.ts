import { removeLocation } from './removeLocation';

const PLACE = 'Exif GPS 1.3, 103.8';

test("a JPEG's metadata is blanked, and its picture kept", () => {
  const segment = (marker: number, content: string) =>
    Buffer.concat([Buffer.from([0xff, marker, 0, content.length + 2]), Buffer.from(content)]);
  const jpeg = (metadata: string) =>
    Buffer.concat([
      Buffer.from([0xff, 0xd8]),
      segment(0xe0, 'JFIF'),
      segment(0xe1, metadata),
      segment(0xda, 'scan'),
      segment(0xe1, 'pixels that look like a segment'),
    ]);
  expect(removeLocation(jpeg(PLACE))).toEqual(jpeg('\0'.repeat(PLACE.length)));
});

test.each([
  ['a PNG', Buffer.from('\x89PNG\r\n\x1a\n', 'latin1')],
  ['a JPEG that ends early', Buffer.from([0xff, 0xd8, 0xff, 0xe1])],
])('%s stays as it is', (_, file) => {
  expect(removeLocation(Buffer.from(file))).toEqual(file);
});
