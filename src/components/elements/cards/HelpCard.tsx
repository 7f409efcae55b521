import { StyleSheet } from 'react-native';
import { color, spacing } from '#/constants/theme';
import { Touchable } from '../buttons/Touchable';
import { Text } from '../text/Text';
import { Card, type CardProps } from './Card';

type Question = { id: string | number; question: string };

type HelpCardProps<Item extends Question> = CardProps & {
  questionAnswerList: readonly Item[];
  onPress?: (item: Item) => void;
};

/** A list of questions that link to their answers. */
export const HelpCard = <Item extends Question>({
  questionAnswerList,
  onPress,
  ...card
}: HelpCardProps<Item>) => (
  <Card py={0} {...card}>
    {questionAnswerList.map((item, index) => (
      <Touchable
        key={item.id}
        onPress={() => onPress?.(item)}
        style={[styles.row, index > 0 && styles.divided]}
      >
        <Text weight={500}>{item.question}</Text>
      </Touchable>
    ))}
  </Card>
);

const styles = StyleSheet.create({
  row: { minHeight: 48, justifyContent: 'center', paddingVertical: spacing[3] },
  divided: { borderTopWidth: 1, borderColor: color.line },
});
