import { Text, type TextProps } from '#/components/elements/text/Text';

export const SectionTitle = (props: TextProps) => (
  <Text role="heading" variant="subheading" weight="semiBold" my={2} {...props} />
);
