import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import serveFolder from '@fastify/static';
import type { FastifyInstance, FastifyReply } from 'fastify';

class Html {
  constructor(readonly markup: string) {}
}

export type { Html };

type Value = Html | string | number | false | null | undefined | Value[];

function render(value: Value): string {
  if (value instanceof Html) return value.markup;
  if (Array.isArray(value)) return value.map(render).join('');
  if (value === false) return '';
  return String(value ?? '').replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);
}

/** Template tag that escapes every value, except the results of other `html` templates. */
export const html = (strings: TemplateStringsArray, ...values: Value[]) =>
  new Html(strings.map((part, index) => part + render(values[index])).join(''));

/** A form's error message, if there is one. */
export const formError = (message?: string) => message && html`<p role="alert">${message}</p>`;

const LAYOUT = readFileSync(join(__dirname, 'page.html'), 'utf8');

/** Sends a small page in the app's look. */
export const sendPage = (reply: FastifyReply, title: string, content: Html) =>
  reply
    .type('text/html')
    .header('cache-control', 'no-store')
    .send(
      LAYOUT.replace(/{{(title|content)}}/g, (_, slot) =>
        render(slot === 'title' ? title : content),
      ),
    );

export async function servePageFonts(server: FastifyInstance) {
  server.register(serveFolder, {
    root: join(require.resolve('@fontsource-variable/inter/package.json'), '../files'),
    prefix: '/account/fonts/',
    decorateReply: false,
  });
}
