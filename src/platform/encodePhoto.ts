/** In pixels. */
const MAX_SIDE = 2048;
/** JPEG has no transparency. */
const KEPT_TYPES = ['image/png', 'image/webp'];

async function encode(uri: string, type: string, quality: number) {
  const image = new Image();
  image.src = uri;
  await image.decode();
  const { naturalWidth: width, naturalHeight: height } = image;
  const scale = Math.min(1, MAX_SIDE / Math.max(width, height));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(width * scale);
  canvas.height = Math.round(height * scale);
  canvas.getContext('2d')?.drawImage(image, 0, 0, canvas.width, canvas.height);
  return new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, type, quality));
}

/** In a browser, scales a photo down and removes where it was taken. Returns its new address. */
export async function encodePhoto(uri: string, type: string, quality: number) {
  // An animation would stand still.
  if (type === 'image/gif') return uri;
  const newType = KEPT_TYPES.includes(type) ? type : 'image/jpeg';
  const encoded = await encode(uri, newType, quality).catch(() => null);
  if (encoded) return URL.createObjectURL(encoded);
  throw new Error('This browser can’t open the photo. Please choose a JPEG or PNG file');
}
