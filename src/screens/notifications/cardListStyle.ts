import { screenPadding, spacing } from '#/constants/theme';

export const cardListStyle = {
  gap: spacing[4],
  paddingHorizontal: screenPadding,
  paddingVertical: spacing[2],
};
