import type AntDesign from '@expo/vector-icons/AntDesign';
import type { Icon } from '@expo/vector-icons/build/createIconSet';
import type Entypo from '@expo/vector-icons/Entypo';
import type Feather from '@expo/vector-icons/Feather';
import type Ionicons from '@expo/vector-icons/Ionicons';
import type MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import type MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { lazy, Suspense } from 'react';
import { loadLater } from '#/platform/laterCode';

type GlyphIn<Font extends { glyphMap: object }> = Extract<keyof Font['glyphMap'], string>;

/** Names that icons had in earlier releases of their fonts. */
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
/** A family is a font of its own, loaded when one of its icons is first shown. */
const family = <Name extends string>(load: () => Promise<{ default: Icon<Name, string> }>) =>
  lazy(async () => {
    const { default: Glyph } = await loadLater(load);
    const isGlyph = (name: string): name is Name => name in Glyph.glyphMap;
    return {
      default: ({ name, ...look }: Look & { name: string }) =>
        isGlyph(name) ? <Glyph {...look} name={name} /> : null,
    };
  });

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

export function GlyphIcon({ type = 'ionicon', name, size, color }: Glyph & Look) {
  const Family = FAMILIES[type];
  return (
    <Suspense fallback={null}>
      <Family name={newNames[name] ?? name} size={size} color={color} />
    </Suspense>
  );
}
