import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { NarrowHeader } from '#/components/elements/layout/NarrowHeader';
import { Page } from '#/components/elements/layout/Page';
import { ScreenLoading } from '#/components/elements/status/ScreenLoading';
import { TryAgain } from '#/components/elements/status/TryAgain';
import { Text } from '#/components/elements/text/Text';
import { color, spacing } from '#/constants/theme';
import { resetToHomeTab } from '../resetToHomeTab';

const NotAvailable = () => (
  <>
    <Col.C my={5} style={styles.message}>
      <Icon type="image" name="not-available-doctor-chat" size={140} />
      <Text variant="title" text="Oops!" />
      <Text
        textAlign="center"
        color={color.textSecondary}
        text="This item is not yet available in your country. Stay tuned with us to see all of our new product launches soon!"
      />
    </Col.C>
    <Button title="Back To Home" onPress={resetToHomeTab} />
  </>
);

type Props = { loading: boolean; onRetry?: () => void };

function Reason({ loading, onRetry }: Props) {
  if (loading) return <ScreenLoading />;
  if (onRetry) return <TryAgain text="This product could not be loaded." onPress={onRetry} />;
  return <NotAvailable />;
}

/** A product page whose product is being looked up, failed to load, or was not found. */
export const NoProduct = (props: Props) => (
  <Col.X>
    <NarrowHeader pl={2} />
    <Page preset="scroll" hasFooter pb={5}>
      <Reason {...props} />
    </Page>
  </Col.X>
);

const styles = StyleSheet.create({ message: { flexGrow: 1, gap: spacing[4] } });
