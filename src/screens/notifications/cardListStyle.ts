import { screenPadding, spacing } from '#/constants/theme';

export const cardListStyle = {
  flexGrow: 1,
  gap: spacing[4],
  paddingHorizontal: screenPadding,
  paddingVertical: spacing[2],
};
