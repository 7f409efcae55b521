/** In `public/index.html`: browsers speak only what changes in a region that was there before. */
export const announce = (text: string) =>
  document.getElementById('announcement')?.replaceChildren(text);
