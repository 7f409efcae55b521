// Has the browser load what the first page needs together with the start-up script, not after it.
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const TEXT_FONT = 'inter-latin-wght-normal';
/**
 * The scripts of a signed-in user's first page. With the font and the page's own scripts these are six
 * files: over HTTP/1 a browser loads no more at once, and the start-up script would have to wait.
 */
const TODAY_SCRIPTS = ['__shared', 'MainNavigator', 'TodayScreen'];

/** Adds the preloads to a web export's page. */
export function addPreloads(folder) {
  const files = readdirSync(folder, { recursive: true }).map((file) => file.replaceAll('\\', '/'));
  const find = (name) => {
    const found = files.find((file) => /^[.-][0-9a-f]{32}/.test(file.split(`/${name}`)[1] ?? ''));
    if (!found) throw new Error(`The build has no file named ${name}`);
    return `/${found}`;
  };
  const page = join(folder, 'index.html');
  const tags = `<link rel="preload" href="${find(TEXT_FONT)}" as="font" type="font/woff2" crossorigin />
    <script>
      if (localStorage.getItem('ACCESS_TOKEN')) {
        for (const href of ${JSON.stringify(TODAY_SCRIPTS.map(find))}) {
          document.head.append(Object.assign(document.createElement('link'), { rel: 'preload', as: 'script', href }));
        }
      }
    </script>
  </head>`;
  const html = readFileSync(page, 'utf8').replace('</head>', tags);
  // Otherwise the browser would hold back the second of the page's own scripts until it has read the page.
  writeFileSync(page, html.replaceAll('" defer', '" defer fetchpriority="high"'));
}
