import { isAvailableAsync, requestReview } from 'expo-store-review';
import { Button } from '#/components/elements/buttons/Button';
import { Icon } from '#/components/elements/icons/Icon';
import { Divider } from '#/components/elements/layout/Divider';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { MESSAGES } from '#/constants/messages';
import { color } from '#/constants/theme';
import { useNotification } from '#/hooks/useNotification';
import { trackEvent } from '#/platform/analytics';
import { goBack, navigate } from '#/routing/navigate';
import { report } from '#/store/report';
import { ClosablePage } from './ClosablePage';

/** Whether the store's rating flow ran. Browsers have none. */
async function askForReview() {
  try {
    if (!(await isAvailableAsync())) return false;
    await requestReview();
    return true;
  } catch (error) {
    report(error, 'The store review failed');
    return false;
  }
}

function suggest() {
  navigate('STACK_SETTINGS', { screen: 'SCREEN_HELP_CENTRE' });
  trackEvent('provide_suggestion');
}

export function GreetingReviewScreen() {
  const { addMessage } = useNotification();

  async function rate() {
    if (await askForReview()) trackEvent('open_rate_app');
    else addMessage(MESSAGES.Common.error);
  }

  return (
    <ClosablePage onClose={goBack}>
      <Text variant="title" weight={600} textAlign="center" mt={9}>
        Greetings from the Nolu team!
      </Text>
      <Text variant="subheading" weight="normal" textAlign="center" mt={6}>
        It has been an absolute honor for us to be part of your wellness journey.
      </Text>
      <Text variant="subheading" weight="normal" textAlign="center" mt={5}>
        If you have enjoyed the app, leaving a review would really help our growth
      </Text>
      <Divider my={9} />
      <Row.C mb={7}>
        <Icon name="heart" size={25} color={color.primary} mr={3} />
        <Text role="heading" variant="title" weight={600} text="Loving Nolu?" />
      </Row.C>
      <Button title="Rate us 5 stars" variant="primary" onPress={rate} />
      <Button title="Leave a suggestion" variant="white" border mt={4} onPress={suggest} />
    </ClosablePage>
  );
}
