import type AntDesign from '@expo/vector-icons/AntDesign';
import type { Icon } from '@expo/vector-icons/build/createIconSet';
import type Entypo from '@expo/vector-icons/Entypo';
import type Feather from '@expo/vector-icons/Feather';
import type Ionicons from '@expo/vector-icons/Ionicons';
import type MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import type MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { Suspense, use } from 'react';
import { loadChunk } from '#/platform/loadChunk';

type GlyphIn<Font extends { glyphMap: object }> = Extract<keyof Font['glyphMap'], string>;

/** Icon names from earlier versions of the fonts. */
const RENAMED = {
  ionicon: { 'ios-chevron-back': 'chevron-back', 'md-close-circle': 'close-circle' },
  antdesign: {
    exclamationcircle: 'exclamation-circle',
    checkcircle: 'check-circle',
    eyeo: 'eye',
    camerao: 'camera',
  },
} as const satisfies {
  ionicon: Record<string, GlyphIn<typeof Ionicons>>;
  antdesign: Record<string, GlyphIn<typeof AntDesign>>;
};
const newNames: Partial<Record<string, string>> = { ...RENAMED.ionicon, ...RENAMED.antdesign };

type Look = { size?: number; color?: string };

/** Each icon family is a separate font, loaded on first use or by `preload`. */
function family<Name extends string>(load: () => Promise<{ default: Icon<Name, string> }>) {
  let Glyph: Icon<Name, string> | undefined;
  let loading: Promise<void> | undefined;
  const isGlyph = (name: string): name is Name => Glyph !== undefined && name in Glyph.glyphMap;

  async function find() {
    try {
      const { default: Found } = await loadChunk(load);
      await Found.loadFont();
      Glyph = Found;
    } catch {
      // Offline, the page renders without icons.
    }
  }
  const preload = () => {
    loading ??= find();
    return loading;
  };

  // biome-ignore lint/correctness/noComponentHookFactories: created once per family, at module load.
  function Family({ name, ...look }: Look & { name: string }) {
    // Only suspend if not loaded: React shows a Suspense fallback for at least 300 ms.
    if (!Glyph) use(preload());
    return Glyph && isGlyph(name) ? <Glyph {...look} name={name} /> : null;
  }
  return Object.assign(Family, { preload });
}

const ionicon = family(() => import('@expo/vector-icons/Ionicons'));
const antdesign = family(() => import('@expo/vector-icons/AntDesign'));

const FAMILIES = {
  ionicon,
  ionicons: ionicon,
  antdesign,
  'ant-design': antdesign,
  feather: family(() => import('@expo/vector-icons/Feather')),
  'material-community': family(() => import('@expo/vector-icons/MaterialCommunityIcons')),
  entypo: family(() => import('@expo/vector-icons/Entypo')),
  material: family(() => import('@expo/vector-icons/MaterialIcons')),
};

export type IoniconName = GlyphIn<typeof Ionicons> | keyof typeof RENAMED.ionicon;

export type Glyph =
  | { type?: 'ionicon' | 'ionicons'; name: IoniconName }
  | {
      type: 'antdesign' | 'ant-design';
      name: GlyphIn<typeof AntDesign> | keyof typeof RENAMED.antdesign;
    }
  | { type: 'feather'; name: GlyphIn<typeof Feather> }
  | { type: 'material-community'; name: GlyphIn<typeof MaterialCommunityIcons> }
  | { type: 'entypo'; name: GlyphIn<typeof Entypo> }
  | { type: 'material'; name: GlyphIn<typeof MaterialIcons> };

/** An icon that the API names, if its type is one of the fonts. An unknown name renders nothing. */
export const toGlyph = (type: string | undefined, name: string) =>
  type && Object.hasOwn(FAMILIES, type) ? ({ type, name } as Glyph) : undefined;

/** The family used by nearly every icon. */
export const preloadIonicons = ionicon.preload;

export function GlyphIcon({ type = 'ionicon', name, size, color }: Glyph & Look) {
  const Family = FAMILIES[type];
  return (
    <Suspense fallback={null}>
      <Family name={newNames[name] ?? name} size={size} color={color} />
    </Suspense>
  );
}
