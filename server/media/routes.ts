import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import serveFolder from '@fastify/static';
import { initWasm, Resvg } from '@resvg/resvg-wasm';
import type { FastifyInstance } from 'fastify';
import { drawPaymentCard, drawPicture, drawPortrait } from './drawings';
import { NAMED_PICTURES } from './namedPictures';
import { FORMATS, type Format } from './picturePath';

const MAX_CACHED = 500;

const isFormat = (name = ''): name is Format => Object.hasOwn(FORMATS, name);

function findSvg(path: string) {
  const named = Object.hasOwn(NAMED_PICTURES, path) && NAMED_PICTURES[path];
  if (named) return drawPicture(...named);
  if (path === 'mobile/telehealth/variant-green.png') return drawPaymentCard();

  const person = path.match(/^portraits\/(\d+)\.png$/)?.[1];
  if (person) return drawPortrait(Number(person));

  const [, format, row = ''] = path.match(/^drawn\/(\w+)\/([\w:,-]+)\.png$/) ?? [];
  const [drawing = '', tone = '', first, second] = row.split(',');
  if (!isFormat(format)) return undefined;
  try {
    return drawPicture(format, [drawing, tone, first && second ? [first, second] : first]);
  } catch {
    return undefined; // The path names a drawing that does not exist.
  }
}

let renderer: Promise<void> | undefined;

/** Phones can't show SVG in an `Image`. */
async function toPng(svg: string) {
  renderer ??= initWasm(readFile(require.resolve('@resvg/resvg-wasm/index_bg.wasm')));
  await renderer;
  const resvg = new Resvg(svg);
  const image = resvg.render();
  const png = Buffer.from(image.asPng());
  image.free();
  resvg.free();
  return png;
}

const cache = new Map<string, Promise<Buffer>>();

function findPng(path: string) {
  const svg = cache.has(path) ? undefined : findSvg(path);
  if (svg) {
    if (cache.size >= MAX_CACHED) cache.clear();
    cache.set(path, toPng(svg));
  }
  return cache.get(path);
}

/** Stands in for the media hosts: every picture is drawn when it is first requested. */
export async function mediaRoutes(server: FastifyInstance) {
  // One route for each file, with the range requests that video players need.
  await server.register(serveFolder, {
    root: join(__dirname, 'videos'),
    prefix: '/media/storage/turtorials/',
    wildcard: false,
    decorateReply: false,
  });
  server.get<{ Params: { '*': string } }>('/media/*', async (request, reply) => {
    const png = await findPng(request.params['*']);
    if (!png) return reply.status(404).send({ message: 'There is no such picture' });
    return reply.type('image/png').header('cache-control', 'public, max-age=86400').send(png);
  });
}
