import { Text, type TextStyle } from 'react-native';
import type { MentionPart } from '#/utils/mentions';
import { getMentionStyle } from './mentionStyles';

type MentionRunsProps = { parts: MentionPart[]; boldStyle: TextStyle };

/** The text of a mention field, with its mentions styled. */
export const MentionRuns = ({ parts, boldStyle }: MentionRunsProps) => (
  <Text>
    {parts.map(({ text, data, position }) =>
      data ? (
        <Text key={`${position.start}${data.original}`} style={[getMentionStyle(data), boldStyle]}>
          {text}
        </Text>
      ) : (
        text
      ),
    )}
  </Text>
);
