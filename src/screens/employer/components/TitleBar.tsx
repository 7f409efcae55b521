import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Col } from '#/components/elements/Col';
import { HeaderBackIcon } from '#/components/elements/HeaderBackIcon';
import { Row } from '#/components/elements/Row';
import { Text } from '#/components/elements/Text';
import { color } from '#/constants/theme';
import { headerHeight } from '#/platform/device';

const BACK_ICON_SIZE = 35;

type TitleBarProps = { title: string; subtitle?: string; backgroundColor?: string };

/** A header like the stack's, for a page whose title changes. */
export function TitleBar({ title, subtitle, backgroundColor }: TitleBarProps) {
  const { top } = useSafeAreaInsets();
  return (
    <Row.LR style={{ paddingTop: top, minHeight: top + headerHeight, backgroundColor }}>
      <HeaderBackIcon size={BACK_ICON_SIZE} />
      <Col.C.X>
        <Text role="heading" variant="subheading" numberOfLines={1} text={title} />
        {subtitle ? (
          <Text variant="small" color={color.textSecondary} numberOfLines={1} text={subtitle} />
        ) : null}
      </Col.C.X>
      <View style={styles.spacer} />
    </Row.LR>
  );
}

const styles = StyleSheet.create({ spacer: { width: BACK_ICON_SIZE } });
