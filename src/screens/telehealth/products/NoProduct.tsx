import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { LandscapePage } from '#/components/elements/layout/LandscapePage';
import { NarrowHeader } from '#/components/elements/layout/NarrowHeader';
import { Page } from '#/components/elements/layout/Page';
import { Text } from '#/components/elements/text/Text';
import { FetchStatus } from '#/components/shared/FetchStatus';
import { color, spacing } from '#/constants/theme';
import type { Fetch } from '#/hooks/useFetch';
import { resetToHomeTab } from '../resetToHomeTab';

const NotAvailable = () => (
  <LandscapePage isCentred footer={<Button title="Back To Home" onPress={resetToHomeTab} />}>
    <Col.C my={5} style={styles.message}>
      <Icon type="image" name="not-available-doctor-chat" size={140} />
      <Text variant="title" text="Oops!" />
      <Text
        textAlign="center"
        color={color.textSecondary}
        text="This item is not yet available in your country. Stay tuned with us to see all of our new product launches soon!"
      />
    </Col.C>
  </LandscapePage>
);

/** A product page whose product is being looked up, failed to load, or was not found. */
export const NoProduct = ({ fetch }: { fetch: Fetch }) => (
  <Col.X>
    <NarrowHeader pl={2} />
    {fetch.isLoading || fetch.hasFailed ? (
      <Page preset="scroll" hasFooter>
        <FetchStatus fetch={fetch} failedText="We couldn't load this product." />
      </Page>
    ) : (
      <NotAvailable />
    )}
  </Col.X>
);

const styles = StyleSheet.create({ message: { gap: spacing[4] } });
