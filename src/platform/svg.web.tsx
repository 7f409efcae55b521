import { type ComponentProps, type ReactNode, useState } from 'react';

/** Browsers render SVG natively. */
export const Circle = 'circle';
export const G = 'g';
export const Path = 'path';

export const Svg = (props: ComponentProps<'svg'>) => <svg aria-hidden {...props} />;

type SvgUriProps = { uri: string; width: string; height: string; fallback: ReactNode };

export function SvgUri({ uri, fallback, ...size }: SvgUriProps) {
  const [failed, setFailed] = useState<string>();
  if (failed === uri) return fallback;
  return <img src={uri} alt="" {...size} onError={() => setFailed(uri)} />;
}
