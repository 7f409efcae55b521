import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';

export const TrackingOnlyNote = () => (
  <Text variant="mini" color={color.textSecondary}>
    NOTE: This feature is for tracking purposes only. If you’re concerned about possible drug
    interactions, speak to our care team or your medical provider
  </Text>
);
