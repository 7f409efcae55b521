import { StyleSheet, type TextStyle } from 'react-native';
import { Text, type TextProps } from '#/components/elements/text/Text';
import { color, spacing } from '#/constants/theme';

const BODY: TextProps = { color: color.textSecondary };

/** Text styles, matched against the start of a block. */
const BLOCK_STYLES: readonly [beginning: RegExp, look: TextProps][] = [
  [/^Last Modified: /, { variant: 'subheading' }],
  // Headings are never justified.
  [/^\d+\. /, { variant: 'subheading', role: 'heading', textAlign: 'left' }],
  [/^• /, { ...BODY, ml: 1 }],
  [/^\([a-z]\) /, { ...BODY, ml: 2 }],
  [/^\*\*/, { ...BODY, weight: 'bold' }],
];

const lookOf = (block: string) =>
  BLOCK_STYLES.find(([beginning]) => beginning.test(block))?.[1] ?? BODY;

type LegalTextProps = { text: string; textAlign?: TextStyle['textAlign'] };

/**
 * Renders a legal text. Blocks are separated by blank lines: "1. HEADING", "• item", "(a) item",
 * "**Subheading**" or a plain paragraph.
 */
export const LegalText = ({ text, textAlign }: LegalTextProps) =>
  text
    .trim()
    .split('\n\n')
    .map((block) => (
      <Text key={block} textAlign={textAlign} style={styles.block} {...lookOf(block)}>
        {block.replaceAll('**', '').replaceAll('\n', ' ')}
      </Text>
    ));

const styles = StyleSheet.create({
  block: { marginTop: spacing[6], fontSize: 14, lineHeight: 22 },
});
