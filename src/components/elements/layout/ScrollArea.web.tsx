import { useId, useState } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

const CONTROLS = '[tabindex="0"], input, select, textarea';

const overflows = (area: Element) =>
  area.scrollHeight > area.clientHeight || area.scrollWidth > area.clientWidth;

/** A scroll view that is a tab stop while it overflows and holds no control, so that keys can scroll it. */
export function ScrollArea({ onContentSizeChange, style, ...props }: ScrollViewProps) {
  const id = useId();
  const [isTabStop, setIsTabStop] = useState(false);

  const measure = (width: number, height: number) => {
    const area = document.getElementById(id);
    if (area) setIsTabStop(overflows(area) && !area.querySelector(CONTROLS));
    onContentSizeChange?.(width, height);
  };
  return (
    <ScrollView
      tabIndex={isTabStop ? 0 : undefined}
      {...props}
      id={id}
      onContentSizeChange={measure}
      style={[{ outlineOffset: -2 }, style]}
    />
  );
}
