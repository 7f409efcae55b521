/** Photo formats by a file's first bytes. SVG is left out, because it can hold scripts. */
const IMAGE_TYPES = [
  { extension: 'jpg', mime: 'image/jpeg', start: /^\xff\xd8\xff/ },
  { extension: 'png', mime: 'image/png', start: /^\x89PNG\r\n/ },
  { extension: 'gif', mime: 'image/gif', start: /^GIF8[79]a/ },
  { extension: 'webp', mime: 'image/webp', start: /^RIFF.{4}WEBP/s },
  { extension: 'heic', mime: 'image/heic', start: /^.{4}ftyp(hei[cx]|mif1)/s },
  { extension: 'avif', mime: 'image/avif', start: /^.{4}ftypavif/s },
];

export const imageTypeOf = (content: Buffer) =>
  IMAGE_TYPES.find(({ start }) => start.test(content.toString('latin1', 0, 12)));
