import type { Icon } from '@expo/vector-icons/build/createIconSet';
import { Suspense, use } from 'react';
import { loadChunk } from '#/platform/loadChunk';

/** Icon names from earlier versions of the fonts. */
const RENAMED: Partial<Record<string, string>> = {
  'ios-chevron-back': 'chevron-back',
  'md-close-circle': 'close-circle',
  exclamationcircle: 'exclamation-circle',
  checkcircle: 'check-circle',
  eyeo: 'eye',
  camerao: 'camera',
};

type Look = { size: number; color: string };

/** An icon font, loaded on first use. */
function font<Name extends string>(load: () => Promise<{ default: Icon<Name, string> }>) {
  let Glyph: Icon<Name, string> | undefined;
  let loading: Promise<void> | undefined;
  const isGlyph = (name: string): name is Name => Glyph !== undefined && name in Glyph.glyphMap;

  async function find() {
    try {
      const { default: Found } = await loadChunk(load);
      await Found.loadFont();
      Glyph = Found;
    } catch {
      // Offline, the page renders without the icon.
    }
  }

  // biome-ignore lint/correctness/noComponentHookFactories: created once per font, at module load.
  return function Font({ name, ...look }: Look & { name: string }) {
    // Only suspend if not loaded: React shows a Suspense fallback for at least 300 ms.
    if (!Glyph) {
      loading ??= find();
      use(loading);
    }
    return Glyph && isGlyph(name) ? <Glyph {...look} name={name} /> : null;
  };
}

const ionicon = font(() => import('@expo/vector-icons/Ionicons'));
const antdesign = font(() => import('@expo/vector-icons/AntDesign'));
const FONTS = { ionicon, ionicons: ionicon, antdesign, 'ant-design': antdesign };

export type FontName = keyof typeof FONTS;

export const isFontName = (type: string): type is FontName => Object.hasOwn(FONTS, type);

/** An icon that the API names. The app's own icons are drawn without a font: see `GlyphIcon`. */
export function FontIcon({ type, name, ...look }: Look & { type: FontName; name: string }) {
  const Font = FONTS[type];
  return (
    <Suspense fallback={null}>
      <Font {...look} name={RENAMED[name] ?? name} />
    </Suspense>
  );
}
