import { Text } from '#/components/elements/text/Text';
import { COUNTRY_FLAG_SYMBOL } from '#/constants/countries';

export const Flag = ({ country }: { country: string }) => (
  <Text aria-hidden style={{ fontSize: 24 }} text={COUNTRY_FLAG_SYMBOL[country]} />
);
