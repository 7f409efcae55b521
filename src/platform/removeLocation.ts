const METADATA = 0xffe1;
const PICTURE = 0xffda;

/** Blanks a JPEG's metadata, which can say where a photo was taken. The orientation is part of it. */
export function removeLocation(photo: Uint8Array<ArrayBuffer>) {
  const read = (place: number) => (photo[place] ?? 0) * 256 + (photo[place + 1] ?? 0);
  // Segments of a marker, a length and content precede the picture.
  for (let at = 2; read(at) > 0xff00 && read(at) !== PICTURE; at += 2 + read(at + 2)) {
    if (read(at) === METADATA) photo.fill(0, at + 4, at + 2 + read(at + 2));
  }
  return photo;
}
