import { type ComponentProps, type CSSProperties, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet } from 'react-native';

/** Browsers render SVG natively. */
export const Circle = 'circle';
export const G = 'g';
export const Path = 'path';

type SvgProps = Omit<ComponentProps<'svg'>, 'style'> & { style?: StyleProp<CSSProperties> };

export const Svg = ({ style, ...props }: SvgProps) => (
  <svg aria-hidden {...props} style={StyleSheet.flatten(style)} />
);

type SvgUriProps = { uri: string; width: string; height: string; fallback: ReactNode };

export function SvgUri({ uri, fallback, ...size }: SvgUriProps) {
  const [failed, setFailed] = useState<string>();
  if (failed === uri) return fallback;
  return <img src={uri} alt="" {...size} onError={() => setFailed(uri)} />;
}
