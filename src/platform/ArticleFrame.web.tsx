import { useEffect, useEffectEvent, useState } from 'react';
import type { ArticleFrameProps } from './ArticleFrame.types';
import { toArticleDocument } from './articleDocument';
import { toFontRules } from './fontRules';

const FONT_RULES = toFontRules('Inter', '100 900');

/** An article in a frame as tall as its content. The sandbox runs no script, so the app measures it. */
export function ArticleFrame({ html, onLink }: ArticleFrameProps) {
  const [body, setBody] = useState<HTMLElement>();
  const [height, setHeight] = useState(0);
  const openLink = useEffectEvent(onLink);

  useEffect(() => {
    if (!body) return;
    const observer = new ResizeObserver(() => setHeight(body.scrollHeight));
    observer.observe(body);
    const listening = new AbortController();
    for (const link of Array.from<HTMLElement>(body.ownerDocument.links)) {
      const open = (event: MouseEvent) => {
        event.preventDefault();
        // The second half of a double click is for what opened the article, or the link itself.
        if (event.detail < 2) openLink(link.getAttribute('href') ?? '');
      };
      link.addEventListener('click', open, { signal: listening.signal });
    }
    return () => {
      observer.disconnect();
      listening.abort();
    };
  }, [body]);

  return (
    <iframe
      title="Article"
      srcDoc={toArticleDocument(html, FONT_RULES)}
      sandbox="allow-same-origin"
      onLoad={({ currentTarget }) => setBody(currentTarget.contentDocument?.body)}
      style={{ width: '100%', height, border: 0 }}
    />
  );
}
