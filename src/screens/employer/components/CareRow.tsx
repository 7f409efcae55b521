import { StyleSheet } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Text } from '#/components/elements/text/Text';
import { color, spacing } from '#/constants/theme';

type CareRowProps = { title: string; subTitle?: string; onPress: () => void };

/** A health need or a service in a list. */
export const CareRow = ({ title, subTitle, onPress }: CareRowProps) => (
  <Touchable onPress={onPress} style={styles.row}>
    <Col.X>
      <Text variant="subheading" color={color.textLighter} text={title} />
      {subTitle ? <Text variant="small" color={color.textSecondary} text={subTitle} /> : null}
    </Col.X>
    <Icon name="chevron-forward" size={24} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing[2], paddingVertical: spacing[4] },
});
