import { color } from '#/constants/theme';

/** `fontRules` embed the app's own font, so that reading an article contacts no font service. */
export const toArticleDocument = (html: string, fontRules: string) => `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1.0">
<meta name="referrer" content="no-referrer">
<meta http-equiv="Content-Security-Policy" content="script-src 'none'; object-src 'none'; frame-src 'none'; form-action 'none'">
<style>
${fontRules}
html { overflow: hidden }
body { display: flow-root; margin: 0; font: 1rem/1.375rem Inter, system-ui, sans-serif; color: ${color.text}; overflow-wrap: break-word }
h4 { margin: 24px 0 -8px; font-size: 1rem; line-height: 1.1875rem }
ul, ol { padding-left: 24px }
li { margin: 6px 0 }
a { color: ${color.textLighter} }
img { max-width: 100% }
</style>
</head>
<body>${html}</body>
</html>`;
