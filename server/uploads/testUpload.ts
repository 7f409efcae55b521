import { API_BASES } from '../http/api';
import type { TestServer } from '../testServer';

/** A PNG of one pixel. */
export const PHOTO = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mN0LSv6DwAEQgIun7sSjQAAAABJRU5ErkJggg==',
  'base64',
);

type Options = { content?: Buffer; token?: string; url?: string };

/** Sends a multipart upload as the app does. */
export async function testUpload(
  server: TestServer,
  fields: Record<string, string>,
  { content = PHOTO, token = server.token, url = `${API_BASES.main}/s3/upload` }: Options = {},
): Promise<{ status: number; data: { id: number; name: string; url: string } }> {
  const form = new FormData();
  form.append('file', new Blob([new Uint8Array(content)]), '../photo.png');
  for (const [name, value] of Object.entries(fields)) form.append(name, value);
  const encoded = new Response(form);
  const response = await server.inject({
    method: 'POST',
    url,
    headers: { authorization: `Bearer ${token}`, ...Object.fromEntries(encoded.headers) },
    payload: Buffer.from(await encoded.arrayBuffer()),
  });
  return { ...response.json(), status: response.statusCode };
}
