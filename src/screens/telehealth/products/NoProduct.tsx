import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/Button';
import { Col } from '#/components/elements/Col';
import { Icon } from '#/components/elements/Icon';
import { NarrowHeader } from '#/components/elements/NarrowHeader';
import { Page } from '#/components/elements/Page';
import { ScreenLoading } from '#/components/elements/ScreenLoading';
import { Text } from '#/components/elements/Text';
import { color, spacing } from '#/constants/theme';
import { resetToHomeTab } from '../resetToHomeTab';

/** A product page whose product is still being looked up, or was not found. */
export const NoProduct = ({ loading }: { loading: boolean }) => (
  <Col.X>
    <NarrowHeader pl={2} />
    <Page pb={5}>
      {loading ? (
        <ScreenLoading />
      ) : (
        <>
          <Col.C.X style={styles.message}>
            <Icon type="image" name="not-available-doctor-chat" size={140} />
            <Text variant="title" text="Oops!" />
            <Text
              textAlign="center"
              color={color.textSecondary}
              text="This item is not yet available in your country. Stay tuned with us to see all of our new product launches soon!"
            />
          </Col.C.X>
          <Button title="Back To Home" onPress={resetToHomeTab} />
        </>
      )}
    </Page>
  </Col.X>
);

const styles = StyleSheet.create({ message: { gap: spacing[4] } });
