import { StyleSheet, type TextStyle } from 'react-native';
import { Text, type TextProps } from '#/components/elements/Text';
import { color, spacing } from '#/constants/theme';

const BODY: TextProps = { color: color.textSecondary };

/** What a block looks like, by how it begins. */
const LOOKS: readonly [beginning: RegExp, look: TextProps][] = [
  [/^Last Modified: /, { variant: 'subheading' }],
  // A heading is never stretched to the edges.
  [/^\d+\. /, { variant: 'subheading', role: 'heading', textAlign: 'left' }],
  [/^• /, { ...BODY, ml: 1 }],
  [/^\([a-z]\) /, { ...BODY, ml: 2 }],
  [/^\*\*/, { ...BODY, weight: 'bold' }],
];

const lookOf = (block: string) => LOOKS.find(([beginning]) => beginning.test(block))?.[1] ?? BODY;

type LegalTextProps = { text: string; textAlign?: TextStyle['textAlign'] };

/**
 * Draws a legal text. It is written with a blank line between its blocks: "1. HEADING", "• item", "(a) item",
 * a short line that names the items below it as "**Line**", and plain paragraphs.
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
