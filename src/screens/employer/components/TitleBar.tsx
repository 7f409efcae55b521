import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeaderBackIcon } from '#/components/elements/buttons/HeaderBackIcon';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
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
        <Text role="heading" aria-level={1} variant="subheading" numberOfLines={1} text={title} />
        {subtitle ? (
          <Text variant="small" color={color.textSecondary} numberOfLines={1} text={subtitle} />
        ) : null}
      </Col.C.X>
      <View style={styles.spacer} />
    </Row.LR>
  );
}

const styles = StyleSheet.create({ spacer: { width: BACK_ICON_SIZE } });
