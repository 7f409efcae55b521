import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';
import { useNow } from '#/hooks/useNow';
import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';
import { getGreetingMessage } from '#/utils/dates';

/** The user's name, and a greeting for the time of day. */
export function Greeting() {
  const { $displayName } = useAppSelector(getCurrentUser);
  const greeting = useNow(getGreetingMessage);

  return (
    <>
      <Text variant="subheading" mb={1} numberOfLines={1} text={`Hi ${$displayName}`} />
      <Text variant="title" color={color.textLighter} maxFontSizeMultiplier={1.5} text={greeting} />
    </>
  );
}
