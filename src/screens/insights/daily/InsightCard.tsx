import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Card } from '#/components/elements/cards/Card';
import { Icon } from '#/components/elements/icons/Icon';
import { toIconName } from '#/components/elements/icons/IconName';
import { ScrollArea } from '#/components/elements/layout/ScrollArea';
import { CenterText } from '#/components/elements/text/CenterText';
import { Text } from '#/components/elements/text/Text';
import { color, spacing } from '#/constants/theme';
import { useAppDispatch } from '#/store';
import type { DailyInsight } from '#/store/entities/insights/types';
import { showLogModal } from '#/store/ui';

/** One insight. The card without an id opens the log sheet on its Symptoms tab. */
export function InsightCard({ insight: { id, icon, name, content } }: { insight: DailyInsight }) {
  const dispatch = useAppDispatch();
  const heading = (
    <>
      <Icon type="image" name={id === null ? 'log-more-symptom' : toIconName(icon)} size={100} />
      <Text variant="subtitle" weight="bold" textAlign="center" text={name} />
    </>
  );

  return (
    <Card pa={0} containerStyle={styles.card}>
      <ScrollArea showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {id === null || id === undefined ? (
          <Touchable
            onPress={() => dispatch(showLogModal({ activeTabKey: 'symptoms' }))}
            style={styles.heading}
          >
            {heading}
          </Touchable>
        ) : (
          <View style={styles.heading}>{heading}</View>
        )}
        <CenterText color={color.textSecondary} text={content} />
      </ScrollArea>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: {
    flex: 1,
    marginHorizontal: spacing[2],
    marginTop: spacing[2],
    marginBottom: spacing[6],
    boxShadow: `0 2px 10px ${color.shadow}`,
  },
  content: { flexGrow: 1, justifyContent: 'center', gap: spacing[4], padding: spacing[5] },
  heading: { alignItems: 'center', gap: spacing[4] },
});
